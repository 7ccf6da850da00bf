#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"
#include "message/MsgChongZhi.h"
#include "message/MsgShop.h"

// The shop: partners are recruited, things bought by number, and a pack waits for each VIP level. The jewels have no
// tab of their own: they are shown when the server offers them. `FirstTab` chooses.
class UI_shop : public FullScreen
{
public:
	void create() override;

private:
	void choose(int tab);
	void showOnly(std::string_view page);
	void showPacks(const std::vector<VipPackRow> &offered);

	Tabs tabs;
	Ref<Widget> recruiting; // once it was looked at
	Rows<ItemShopRow> goods;
	Rows<JewelShopRow> jewels;
	Rows<VipPackRow> packs;
};
