#pragma once

#include "Game/UI/Boards/UnfoldingBoard.h"

// The key that the board unfolds from, and the district that is searched.
struct StallSearch
{
	Ref<Widget> targetWidget;
	int search_area = 1;
};

// The three grades that a district has: a tap lets the server find a free stall of that grade. Opened with a
// `StallSearch`; the street closes it when it has something new to show.
class UI_fight_beach_search : public UnfoldingBoard
{
public:
	void create() override;
};
