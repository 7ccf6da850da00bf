#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgDecisive.h"

// What each rank of the peak battle brings.
class UI_force_rewardList : public PopUp
{
public:
	void create() override;

private:
	Rows<PeakRewards::Tier> tiers;
};
