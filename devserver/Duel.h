#pragma once

#include "Battle.h"

namespace devserver {
// Somebody who stands in a player's way: another player with his line-up, or whoever an answer makes up.
struct Rival
{
	std::string name;
	int power = 0;
	Side side;
};
std::optional<Rival> rival(World &world, int player);

enum class DuelKind
{
	snatch = 1,
	arena = 2,
	onTheWay = 3 // of an exploration
};

// What a duel was about, and what it brings to a winner beside the card that he turns over.
struct Duel
{
	DuelKind kind = DuelKind::arena;
	Rewards gains;
	bool gotFragment = false; // in a snatch
	std::string comfort = "回去喝碗热汤，练练再来";
	bool shown = true; // else the client shows the end alone
};

// Shows a battle against a rival with its end. The winner gets his gains.
void tellDuel(Guest &guest, const Battle &battle, const Rival &rival, const Duel &duel);

// The cards to turn over after a victory. The first is the player's.
Rewards drawCards();
}
