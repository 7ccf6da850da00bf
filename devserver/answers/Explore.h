#pragma once

#include "Account.h"

namespace devserver {
// Somebody strong who was met on the way. He waits until he is beaten or left, as weak as the last fight has left him.
struct Bully
{
	int card = 0, strength = 0; // 0 to 3
	int life = 100;				// percent

	KEPT(Bully, card, strength, life)
};

// How a player's walk stands.
struct Exploration
{
	Meter steps{stepsHeld, stepsHeld, secondsPerStep};
	Bully bully;
	int rival = 0; // another player who was met, 0 nobody
	int walked = 0;
	std::vector<int> claimed; // numbers of steps whose reward he has

	KEPT(Exploration, steps, bully, rival, walked, claimed)
};
}
