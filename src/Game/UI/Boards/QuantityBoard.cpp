#include "Game/UI/Boards/QuantityBoard.h"

#include "Game/UI/Art/IconItem.h"
#include "message/Front.h"

void QuantityBoard::create()
{
	PopUp::create();
	show("ui_shop_buyNum");
	if (auto *quantity = ifGiven<Quantity>())
		asked = *quantity;
	if (!asked.title.empty())
		setText("bigTitle", asked.title);
	fillObject(*layer, asked.object, {.icon = "icon", .name = "itemName"});
	setText("ownNum", asked.owned);
	setVisible("tips", asked.rises);
	if (!asked.currency.empty()) {
		setMarkup("zongjia", asked.currency);
		widget("zongjia").at.x += widget("goldPic").size.width;
		setVisible("goldPic", false);
	}
	pickCount(*layer, asked.picker, [this](int count) { showPrice(count); });
	onTap("btn_yes", [this] { sure(); });
}

void QuantityBoard::showPrice(int count) { setNumber("totelPrice", asked.price ? asked.price(count) : 0); }

void QuantityBoard::sure()
{
	if (std::string refusal = asked.picker.refusal(); !refusal.empty())
		return front().toast(refusal);
	if (asked.buy)
		asked.buy(asked.picker.count);
	closeForm();
}
