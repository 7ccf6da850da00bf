#pragma once

#include "platform/scene/Geometry.h"

#include <string>

// How the rows of a ranking look: three grounds and medals for the first three, a mark for the player's own row, and
// the number for all others.
struct RankStyle
{
	enum Ranking
	{
		common,
		arena,
		tower
	};

	// `own`: the row is the player's.
	explicit RankStyle(int rank, bool own = false, Ranking ranking = common);

	std::string board;
	std::string medal; // "" in the arena's rows without one
	Color color;	   // of the rank's number
	bool numbered;	   // the number is written out
};
