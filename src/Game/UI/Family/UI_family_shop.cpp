/*
 * Lists the goods of a FamilyShop and leads from a row to the board where a quantity is chosen.
 * Every FamilyShop message redraws the coins, the countdown and all rows through refreshForm.
 * Buying only sends the id and the count; the figures on this screen change with the next message.
 */
#include "Game/UI/Family/UI_family_shop.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "message/ids/Family.h"
#include "message/Request.h"

static std::shared_ptr<GameData> objectOf(const FamilyShop::Item &item)
{
	return createObj(item.goods.type, item.goods.id, item.goods.num);
}

static void exchange(const FamilyShop::Item &item)
{
	// Only an exact 0 is refused. A negative number stands for no limit, which is also why fill
	// leaves its label empty then.
	if (item.leftTimes == 0)
		return front().toast("主人,今天兑换次数已经用完了");
	Quantity quantity{.object = objectOf(item), .picker = CountPicker(item.leftTimes)};
	// Widened before multiplying, since 50000 coins times 50000 pieces is 2500000000 and does not
	// fit a 32-bit int.
	quantity.price = [price = item.need_jiazubi](int count) { return int64_t(price) * count; };
	quantity.buy = [id = item.id](int count) { request(SEND_FAMILY, C_GUILD_BUYITEMS).i(id).i(count).send(); };
	quantity.title = "兑换道具";
	quantity.owned = "共拥有" + std::to_string(item.packItemNum) + "个";
	quantity.currency = "需要家族币[i icon_jiazu.png]:";
	open("UI_family_shop_choose", quantity);
}

static void fill(Widget &row, const FamilyShop::Item &item)
{
	row.name = std::to_string(item.id);
	fillObject(row, objectOf(item), {.icon = "icon", .name = "itemName", .text = "itemDescrib", .details = true});
	setNumber(row, "itemname", item.goods.num);
	setMarkup(row, "text0", "家族币[i icon_jiazu.png]：" + std::to_string(item.need_jiazubi));
	setText(row, "leftNum", item.leftTimes < 0 ? "" : "今日还可兑换" + std::to_string(item.leftTimes) + "个");
	// A value above 0 is the family level still needed: 5 disables the button and shows the tip
	// naming level 5.
	bool locked = item.duihuan > 0;
	setEnabled(row, "btn_buy", !locked);
	setVisible(row, "tips", locked);
	setMarkup(row, "tips", "家族[c 0xff0000]" + std::to_string(item.duihuan) + "[c 0xffff00]级可兑换");
	// The handler keeps its own copy of the item, so it does not depend on the record that fill
	// was given.
	onTap(row, "btn_buy", [item] { exchange(item); });
}

void UI_family_shop::create()
{
	FullScreen::create();
	show("UI_Family_shop", Above::purse, Below::nothing);
	goods = Rows<FamilyShop::Item>(*this, "showLayer", "ui_Family_shop_item", fill);
	goods.whenEmpty("货都换完了，掌柜在扫地");
	keepCurrent([] { request(SEND_FAMILY, C_GUILD_LIST).send(); });
	on<FamilyShop>([this](const FamilyShop &shop) { refreshForm(shop); });
}

void UI_family_shop::refreshForm(const FamilyShop &shop)
{
	setMarkup("text_jiazubi", "当前家族币[i icon_jiazu.png] : " + std::to_string(shop.coins));
	countDown(widget("text_daojishi"), shop.resetTime, {.before = "距离重置时间:"});
	goods.show(shop.items);
}
