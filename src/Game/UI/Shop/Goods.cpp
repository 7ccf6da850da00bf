/*
 * Fills the rows of the shop's three shelves and decides what their buy keys do. Each fill
 * function writes a record into the row's widgets and gives the key a copy of that record, so a
 * tap works with the values the row was filled with. Goods and jewels then open a board where a
 * number is picked, which gets its price and its purchase as callbacks, while packs go to
 * offerVipPack.
 */
#include "Game/UI/Shop/Goods.h"

#include "Game/objs/Objects.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/Boards/OfferRecharge.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/Shop/VipPackBoard.h"
#include "message/ids/Charge.h"
#include "message/ids/Shop.h"
#include "message/Request.h"

// Some things cost more with each one that is bought on a day.
static int64_t priceOf(const ItemShopRow &good, int count)
{
	const ShopCfg *ladder = getShopCfg(good.costId);
	// Without a usable ladder the price is flat: 3 pieces at 50 make 150. The cast comes before
	// the multiplication so that large counts don't overflow an int.
	if (good.curBuyNum < 0 || !ladder || ladder->price.empty())
		return int64_t(good.priceId) * count;
	return ladderTotal(*ladder, good.curBuyNum, count);
}

static void buy(const ItemShopRow &good)
{
	// Only 0 means sold out for today. A negative number passes, and fillGood shows no remaining
	// count for it.
	if (good.leftTimes == 0)
		return offerRecharge("主人,今天兑换次数已经用完了");
	Quantity quantity{.object = createObj(good.itemType, good.itemId), .picker = CountPicker(good.leftTimes)};
	// The callbacks hold copies, as the board uses them after this function has returned.
	quantity.price = [good](int count) { return priceOf(good, count); };
	quantity.buy = [good](int count) {
		request(SEND_SHOP, C_ITEMSHOP_CLICK_OK).i(good.itemType).i(good.itemId).i(count).send();
	};
	quantity.owned = "共拥有" + std::to_string(good.itemNum) + "个";
	const ShopCfg *ladder = getShopCfg(good.costId);
	// A ladder with a single price never climbs, so it doesn't count as rising.
	quantity.rises = ladder && ladder->price.size() > 1;
	open("UI_shop_buyNum", quantity);
}

static const ObjectWidgets goodsWidgets{.icon = "icon", .name = "itemName", .text = "itemDescrib"};

void fillGood(Widget &row, const ItemShopRow &good)
{
	fillObject(row, createObj(good.itemType, good.itemId), goodsWidgets);
	setText(row, "leftNum", good.leftTimes < 0 ? "" : "今日还可购买" + std::to_string(good.leftTimes) + "个");
	setNumber(row, "itemPrice", good.priceId);
	onTap(row, "btn_buy", [good] { buy(good); });
}

static void buy(const JewelShopRow &jewel)
{
	// Here leftTimes is no count: -1 opens the board, and other values are refused with a word
	// about the VIP level, which fillJewel prints from the same field.
	if (jewel.leftTimes != -1)
		return offerRecharge("主人,您的VIP等级不足,不能购买");
	Quantity quantity{.object = createObj(TYPE_JEW, jewel.itemId), .picker = CountPicker()};
	quantity.price = [jewel](int count) { return int64_t(jewel.priceId) * count; };
	quantity.buy = [jewel](int count) {
		request(SEND_SHOP, C_ITEMSHOP_CLICK_OK_BAOSHI).i(jewel.itemId).i(count).send();
	};
	open("UI_shop_baoshi_buyNum", quantity);
}

void fillJewel(Widget &row, const JewelShopRow &jewel)
{
	fillObject(row, createObj(TYPE_JEW, jewel.itemId), goodsWidgets);
	setText(row, "leftNum", jewel.leftTimes < 0 ? "" : "VIP" + std::to_string(jewel.leftTimes) + "才可以购买");
	setNumber(row, "itemPrice", jewel.priceId);
	onTap(row, "btn_buy", [jewel] { buy(jewel); });
}

void fillPack(Widget &row, const VipPackRow &pack, int vipLevel)
{
	std::string name = "VIP" + std::to_string(vipLevel) + "尊享礼包";
	// A negative item type means that there is no object to show, and createObj isn't asked.
	fillObject(row, pack.buy_itemtype < 0 ? nullptr : createObj(pack.buy_itemtype, pack.buy_itemid), {.icon = "icon"});
	setText(row, "itemTitle", name);
	setText(row, "giftInfo", name + "，到达VIP" + std::to_string(vipLevel) + "即可购买~");
	setNumber(row, "price0", pack.buy_yuan);
	setNumber(row, "price1", pack.buy_xian);
	setText(row, "btn_buy", pack.buy_state < 0 ? "已购买" : "购买");
	// Only state 1 can be bought. State 0 still reads as buyable but is disabled, and a negative
	// one reads as already bought.
	setEnabled(row, "btn_buy", pack.buy_state == 1);
	onTap(row, "icon", lead("UI_shop_giftView", PackContents{vipLevel, pack.items}));
	onTap(row, "btn_buy", [pack, vipLevel] { offerVipPack(vipLevel, pack, C_VIPGIFT_GET); });
}
