/*
 * Works out places and scales on the battle field from slot numbers and the window. Own cards are
 * measured from the lower edge and enemies from the upper one; a wide window gets lower own rows,
 * higher enemy rows and smaller cards.
 */
#include "Game/Fight/Field.h"

#include "platform/scene/Stage.h"

#include <algorithm>

static bool wideWindow() { return getSceenProportion() <= SceenProportion_PAD; }

std::optional<Point> Field::placeOf(int slot)
{
	if (!isSlot(slot))
		return std::nullopt;
	struct Rows
	{
		float ownFront, ownBack, enemyFront, enemyBack; // the enemy's from above
	};
	static constexpr Rows tall{340, 140, 320, 120}, wide{314, 134, 280, 100}; // the bars stay above the controls
	const Rows &rows = wideWindow() ? wide : tall;
	// Slot 104 gives place 4, which is column 1 of the back row: x is 320, and y is 1 below its
	// neighbours.
	int place = slot % enemySlots, column = place % 3;
	bool front = place < 3;
	float x = 140 + 180 * float(column);
	if (isOwn(slot))
		return Point{x, front ? rows.ownFront : rows.ownBack};
	float middle = column == 1 ? 1 : 0;
	return Point{x, VogGetWinSize().height - (front ? rows.enemyFront : rows.enemyBack) - middle};
}

Point Field::teamCenter(bool own) { return {320, own ? 240 : VogGetWinSize().height - 240}; }

Point Field::center() { return {VogWinCenterX(), VogWinCenterY()}; }

// Three steps cover what the window leaves of the 2400 high ground: 480 each for a height of 960.
float Field::mapStep() { return (2400 - VogGetWinSize().height) / 3; }

float Field::cardScale(int bossKind)
{
	constexpr float scales[] = {0.63f, 0.85f, 1.5f};
	return scales[std::clamp(bossKind, 0, 2)] * (wideWindow() ? 0.9f : 1);
}
