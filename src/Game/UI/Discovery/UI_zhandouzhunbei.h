#pragma once

#include "Game/UI/Boards/PopUp.h"

// Before the fight with a boss of the exploration: what is left of them, what they are worth, what they may drop.
// Opened with an `ExploreBossFight`.
class UI_zhandouzhunbei : public PopUp
{
public:
	void create() override;
};
