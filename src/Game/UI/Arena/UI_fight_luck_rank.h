#pragma once

#include "Game/UI/Boards/PopUp.h"

// The arena's lucky ranks: who held one when the last were drawn, and which ones count now.
class UI_fight_luck_rank : public PopUp
{
public:
	void create() override;
};
