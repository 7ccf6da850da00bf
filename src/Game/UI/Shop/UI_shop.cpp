/*
 * Holds the shop's pages in one screen and shows one at a time. Choosing a tab shows the
 * recruiting page directly, but for goods and packs it only sends a request, and the handler of
 * the answer fills the rows and changes the page. Handlers are therefore registered before the
 * first tab is selected. Changes of items or draws refresh the recruiting page if it has been
 * built.
 */
#include "Game/UI/Shop/UI_shop.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/CenterRow.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Shop/Goods.h"
#include "Game/UI/Shop/RecruitPage.h"
#include "message/Changes.h"
#include "message/ids/Charge.h"
#include "message/ids/Shop.h"
#include "message/MsgGacha.h"

// The values are positions in the list of tabs given to `Tabs`, so both must keep the same order.
enum ShopTab
{
	Partners,
	Items,
	Packs,
};

void UI_shop::create()
{
	FullScreen::create();
	show("ui_shop_main", Above::purse);
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	goods = Rows<ItemShopRow>(*this, "goodsLayer", "ui_shop_PropItem", fillGood);
	jewels = Rows<JewelShopRow>(*this, "jewelsLayer", "ui_shop_PropItem", fillJewel);
	packs = Rows<VipPackRow>(*this, "packsLayer", "ui_shop_GiftItem", fillPack);
	packs.whenEmpty("每一级的礼包您都搬空了");
	onTap("btn_chongzhi", requestRecharge);
	findAs("bt_vip0", [this] { return packs.inFirstRow("icon"); });

	on<ItemShop>([this](const ItemShop &shop) {
		goods.show(shop.resTable);
		showOnly("goodsLayer");
	});
	on<JewelShop>([this](const JewelShop &shop) {
		jewels.show(shop.resTable);
		showOnly("jewelsLayer");
	});
	on<VipPacks>([this](const VipPacks &offered) {
		// An answer that comes after the player has moved to another tab is dropped, or it would
		// pull him back to the packs.
		if (tabs.chosen() == Packs)
			showPacks(offered.vipGiftData);
	});
	auto refresh = [this] {
		if (recruiting)
			refreshRecruitPage(*recruiting);
	};
	on<GachaChanged>(refresh);
	on<ItemsChanged>(refresh);

	// The closure remembers the last VIP level. PlayerChanged may come for other reasons, and only
	// a new level loads the tab again.
	on<PlayerChanged>([this, vip = std::make_shared<int>(player().m_vipLevel)] {
		if (std::exchange(*vip, player().m_vipLevel) != player().m_vipLevel)
			choose(tabs.chosen());
	});
	tabs = Tabs(*layer, {"chBox_pub", "chBox_item", "chBox_gift", "chBox_baoshi"}, [this](int tab) { choose(tab); });
	tabs.select(given<FirstTab>().tab);
	keepCurrent([this] { choose(tabs.chosen()); });
}

// Goods and packs come with the server's answer; what was there stays until then.
void UI_shop::choose(int tab)
{
	if (tab == Partners) {
		// Built at the first visit and kept; later visits just make it visible.
		if (!recruiting)
			recruiting = Ref(buildRecruitPage(widget("recruitLayer")));
		showOnly("recruitLayer");
	} else if (tab == Items) {
		request(SEND_SHOP, C_ITEMSHOP_REQ_FORM).send();
	} else if (tab == Packs) {
		request(SEND_CHONGZHI, C_VIPGIFT_UI).send();
	}
}

void UI_shop::showOnly(std::string_view page)
{
	for (const char *each : {"recruitLayer", "goodsLayer", "jewelsLayer", "packsLayer"})
		setVisible(each, each == page);
}

// The first time it opens at the pack that the player can buy, or else at the next one.
void UI_shop::showPacks(const std::vector<VipPackRow> &offered)
{
	// Asked before show fills the rows, or it would never be true.
	bool first = packs.records().empty();
	packs.show(offered);
	showOnly("packsLayer");
	// State 1 is sought first, then 0. With states -1, -1, 1, 0 the third pack is centred; if
	// neither is found, the list stays where it is.
	for (int state : {1, 0}) {
		auto found = std::ranges::find(offered, state, &VipPackRow::buy_state);
		if (first && found != offered.end())
			return centerRow(packs.list(), int(found - offered.begin()));
	}
}
