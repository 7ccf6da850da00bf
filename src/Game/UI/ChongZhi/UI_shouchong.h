#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Boards/PopUp.h"

// What comes with the first recharge.
class UI_shouchong : public PopUp
{
public:
	void create() override;
};

// Shows the gift on a screen or page of that layout, with the girl who brings it.
void showFirstRechargeGift(Node &page, const Rewards &gift);
