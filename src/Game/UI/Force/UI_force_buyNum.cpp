/*
 * Lets the player pick a number of extra battles, shows the price as the number changes, and sends
 * the order. The same picker serves the buttons and sure, so what is ordered is what was chosen.
 */
#include "Game/UI/Force/UI_force_buyNum.h"

#include "message/ids/Decisive.h"
#include "message/Request.h"

void UI_force_buyNum::create()
{
	PopUp::create();
	show("ui_fight1_buy");
	auto purchase = given<PeakPurchase>();
	setText("label_can_buy_count", "今天还可以购买" + std::to_string(purchase.itemNum) + "次");
	picker = CountPicker(purchase.itemNum);
	pickCount(*layer, picker,
			  [this, price = purchase.priceId](int count) {
				  // UI_force passes no price, so the default of 10 holds and 3 battles show 30.
				  setMarkup("label_all_value", "总价：[i icon_jinbi.png]" + std::to_string(price * count));
			  },
			  {"btn_ten_add", "btn_ten_del", "btn_one_add", "btn_one_del"});
	onTap("btn_ok", [this] { sure(); });
	onTap("btn_cancel", [this] { closeForm(); });
}

void UI_force_buyNum::sure()
{
	// A refusal is shown and the form stays open, with nothing sent.
	if (std::string refusal = picker.refusal(); !refusal.empty())
		return front().toast(refusal);
	request(SEND_DECISIVE, C_DECISIVE_BUY_TIMES).i(picker.count).send();
	closeForm();
}
