/*
 * Offers the pill that refills stamina or energy, to be used from the bag or bought. The meter
 * handed over at opening picks one entry of `pills`, and everything shown later goes by that
 * choice. A purchase count updates the price, and a change of items updates the number owned.
 */
#include "Game/UI/Shop/UI_BuyBoard.h"

#include "engine/SoundManager.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/ids/Shop.h"
#include "message/MsgShop.h"
#include "message/Request.h"
#include "message/UIMessage.h"

namespace {
struct Pill
{
	int item, ladder;
	const char *gain, *missing, *advice;
};
}
// Indexed by the flag `energy`: stamina must stay first and energy second.
static const Pill pills[] = {
	{staminaPill, 5, "体力+25", "主人您的体力不足啦", "快使用体力丹来恢复体力吧"},
	{energyPill, 6, "精力+10", "主人您的精力不足啦", "快使用精力丹来恢复精力吧"},
};

static void use(int pill)
{
	auto owned = player().getItemByDataId(pill);
	if (!owned)
		return;
	// The request names the owned item by its m_guid, not by the kind of pill, and uses one.
	request(SEND_EQUIP, C_ITEM_USE).i(owned->m_guid).i(1).send();
	SoundManager::playEffect("sound/uiEffect/common_used_success.mp3");
}

void UI_BuyBoard::create()
{
	PopUp::create();
	show("ui_buzu_tilidan");
	auto [meter, bought] = given<MeterPurchase>();
	// Set before updateForm runs, which picks the ladder and the item by it.
	energy = meter == TYPE_ENY;
	const Pill &pill = pills[energy];
	fillObject(*layer, createObj(TYPE_ITEM, pill.item), {.icon = "item"});
	setText("itemdesc", pill.gain);
	setText("descWords1", pill.missing);
	setText("descWords2", pill.advice);
	// The reference may be kept, because the table is static.
	onTap("btn_use", [&pill] { use(pill.item); });
	onTap("btn_buy", [&pill] { request(SEND_SHOP, C_ITEMSHOP_CLICK_BUY_BUZU).i(TYPE_ITEM).i(pill.item).i(1).send(); });
	on<PurchasesToday>([this](const PurchasesToday &today) { updateForm(today.curBuyNum); });
	on<ItemsChanged>([this] { updateNum(); });
	keepCurrent([this] { closeForm(); }); // nobody tells it what the next pill costs now
	updateForm(bought);
}

// Each pill of a day costs more than the one before, until the price stays.
void UI_BuyBoard::updateForm(int boughtToday)
{
	const ShopCfg *ladder = getShopCfg(pills[energy].ladder);
	// The number already bought selects the price of the next pill. Without a ladder 0 is shown.
	setNumber("jinbiNum", ladder ? ladderPrice(*ladder, boughtToday) : 0);
	updateNum();
}

void UI_BuyBoard::updateNum()
{
	int owned = player().getItemNum(pills[energy].item);
	setText("yongyou", "当前拥有 : " + std::to_string(owned));
	setEnabled("btn_use", owned > 0);
}
