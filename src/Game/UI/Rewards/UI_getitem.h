#pragma once

#include "Game/UI/Boards/PopUp.h"

// Rewards that were just received; opened with a `RewardList`.
class UI_getitem : public PopUp
{
public:
	void create() override;
};
