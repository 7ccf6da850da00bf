#pragma once

#include "Game/UI/Boards/PopUp.h"

// All three arts of a partner have reached this stage.
struct ArtsRose
{
	int level = 1;
};

// Names the three stages that were reached.
class UI_team_spitLevelUp : public PopUp
{
public:
	void create() override;
};
