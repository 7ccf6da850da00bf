#pragma once

#include "Guest.h"

namespace devserver {
// Asks the client for the next guide of its tutorial, when the player has come that far; looked at behind every answer.
void askForGuide(Guest &guest);

// The guides to what is there only once.
enum OnlyOnce
{
	LevelGiftGuide = 200008,
	FreeDrawGuide = 200009,
	FirstSnatchGuide = 200019,
	SpoilsGuide = 200020,
};

// The guide to the elite stages ends where the first preparation opens: many lose there for days.
constexpr int EliteGuide = 200025;

// Whoever does what such a guide shows, and leaves before its end, isn't led there again when he comes back.
void didWhatIsShown(Guest &guest, int guide);
}
