#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgChongZhi.h"

// What can be bought for money: the month card and gold. Above it stands what comes with the first purchase, as long as
// there was none.
class UI_chongzhi : public PopUp
{
public:
	void create() override;

private:
	void addProducts(const ChargeShop &shop);
	void hideGift();
};
