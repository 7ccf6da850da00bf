#pragma once

#include "Game/UI/Bars/FullScreen.h"

// The bonds of a card with other partners. A tap on one of them shows where his soul stones are found.
class UI_team_cooView : public FullScreen
{
public:
	void create() override;
};
