/*
 * Asks for a count and hands it to the caller's `buy`. The picker reports a count to showPrice,
 * which writes the total; the confirming key leads to sure, which checks the picker, buys and
 * closes.
 */
#include "Game/UI/Boards/QuantityBoard.h"

#include "Game/UI/Art/IconItem.h"
#include "message/Front.h"

void QuantityBoard::create()
{
	PopUp::create();
	show("ui_shop_buyNum");
	// Kept in a member, because showPrice and sure read it after create has returned.
	quantity = given<Quantity>();
	if (!quantity.title.empty())
		setText("bigTitle", quantity.title);
	fillObject(*layer, quantity.object, {.icon = "icon", .name = "itemName"});
	setText("ownNum", quantity.owned);
	setVisible("tips", quantity.rises);
	if (!quantity.currency.empty()) {
		setMarkup("zongjia", quantity.currency);
		// The text moves by the width of the coin picture that is hidden next.
		widget("zongjia").at.x += widget("goldPic").size.width;
		setVisible("goldPic", false);
	}
	pickCount(*layer, quantity.picker, [this](int count) { showPrice(count); });
	onTap("btn_yes", [this] { sure(); });
	keepCurrent([this] { closeForm(); }); // what is bought again costs more, until the next day
}

void QuantityBoard::showPrice(int count) { setNumber("totelPrice", quantity.price ? quantity.price(count) : 0); }

void QuantityBoard::sure()
{
	// After a refusal the board stays open, so that the player can choose another count.
	if (std::string refusal = quantity.picker.refusal(); !refusal.empty())
		return front().toast(refusal);
	if (quantity.buy)
		quantity.buy(quantity.picker.count);
	closeForm();
}
