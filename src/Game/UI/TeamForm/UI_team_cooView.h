#pragma once

#include "Game/UI/Boards/PopUp.h"

// The bonds of a card with other partners. A tap on one of them shows where his soul stones are found.
class UI_team_cooView : public PopUp
{
public:
	void create() override;
};
