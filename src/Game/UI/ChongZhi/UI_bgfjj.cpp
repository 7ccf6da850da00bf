/*
 * Shows a fund that the player buys once and the payments it makes at each level. create fills the
 * screen from the data it was opened with, and each FundOffer that arrives later goes through the
 * same refreshForm.
 */
#include "Game/UI/ChongZhi/UI_bgfjj.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/UI/Gifts/BenefitMenu.h"
#include "message/ids/Charge.h"

void UI_bgfjj::create()
{
	constexpr int benefit = 4;
	FullScreen::create();
	show("ui_jijin", Above::nothing);
	createMenuList(*this, benefit);
	// Set before refreshForm, since showPayments makes its rows from it.
	widget<ListView>("scroll").setItemModel("ui_jijin_item");
	setMarkup("text2", tables().chongZhi.bgfjj_desc);
	onTap("bt_chongzhi", requestRecharge);
	onTap("bt_buy", [] { request(SEND_CHONGZHI, C_FUND_BUY).send(); });
	on<FundOffer>([this](const FundOffer &news) { refreshForm(news); });
	refreshForm(given<FundOffer>());
}

void UI_bgfjj::refreshForm(const FundOffer &fund)
{
	// A price of 0 or less means bought. At VIP 1 with 2 needed, the key is disabled and the price
	// hidden, whatever the price is.
	bool allowed = player().m_vipLevel >= fund.needVipLevel, bought = fund.buyNeedMoney <= 0;
	setVisible("tips", !allowed);
	setText("tips", "VIP2玩家及以上可购买");
	setText("bt_buy", allowed && bought ? "已购买" : "购买");
	setEnabled("bt_buy", allowed && !bought);
	setVisible("goldPic", allowed && !bought);
	setText("gold_text", allowed && !bought ? std::to_string(fund.buyNeedMoney) : "");

	showPayments(widget<ListView>("scroll"), fund.data, {"百工坊", "级基金"},
				 [](int id) { request(SEND_CHONGZHI, C_FUND_GET).i(id).send(); });
}
