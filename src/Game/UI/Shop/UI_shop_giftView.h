#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "Game/UI/Shop/VipPackBoard.h"

// What is in a pack: `PackContents`.
class UI_shop_giftView : public PopUp
{
public:
	void create() override;

private:
	Rows<RewardTriple> contents;
};
