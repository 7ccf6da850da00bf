#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgMysteryShop.h"

// The guide's own shop: ten things that change every few hours, or at once for gold. Most are paid with what the kiln
// gives.
class UI_tevani_main : public FullScreen
{
public:
	void create() override;

private:
	void refresh(const MysteryShopFilled &news);
	void showPurse();
	void leanIn();

	Rows<MysteryGoods> goods;
	bool firstRefresh = true;
};
