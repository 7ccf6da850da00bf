#pragma once

#include "platform/armature/Armature.h"

class Widget;

// The ribbon over a result, with its word; the numbers are those of the armature's movements.
enum class ResultTitle
{
	victory = 0,
	defeat = 1,
	sweep = 2,
	levelUp = 3,
	dungeon = 4,
};

// Puts the ribbon on the upper edge of a board, that many points above it. On wide windows it is smaller.
Armature &addResultTitle(Widget &board, ResultTitle title, float above = 0);
