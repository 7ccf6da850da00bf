#pragma once

#include "Game/UI/OpenWith.h"

#include <vector>

// What the player has chosen for the kiln and confirmed: the list hands it to `UI_resolve`, which melts it down.
struct KilnOffer
{
	KilnChoice choice;
	std::vector<int> guids; // of a rebirth only the first counts
};
