#pragma once

#include "Game/tables/Tables.h"

// A treasure that the player can win piece by piece from others, with how many of its pieces are there already.
struct GrabTarget
{
	const TreasureCfg *treasure = nullptr;
	int getNum = 0;

	// Whether every piece is there.
	bool isCanCombine() const { return getNum >= int(treasure->pieceId.size()); }
};

// The best first, and among equals those that can be combined: tells whether `a` belongs after `b`.
inline bool sortGrabItem(const GrabTarget &a, const GrabTarget &b)
{
	if (a.treasure->quality != b.treasure->quality)
		return a.treasure->quality < b.treasure->quality;
	return !a.isCanCombine() && b.isCanCombine();
}
