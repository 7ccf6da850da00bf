#include "Game/UI/ChongZhi/UI_bgfjj.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/ClaimButton.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Gifts/BenefitMenu.h"
#include "platform/widget/ListView.h"

static void updateListItem(Widget &row, const FundPayment &payment)
{
	std::string level = std::to_string(payment.needLevel);
	setText(row, "title_text", "百工坊" + level + "级基金");
	setText(row, "desc", "达到" + level + "级即可领取" + std::to_string(payment.item_num) + "金币");
	fillObject(row, createObj(payment.item_type, 0, payment.item_num), {.icon = "item", .count = "itemNum"});
	setClaimButton(widget(row, "bt_chongzhi"), payment.get_state < 0	? ClaimState::claimed
											   : payment.get_state == 1 ? ClaimState::claimable
																		: ClaimState::notYet);
	onTap(row, "bt_chongzhi", [id = payment.id] { request(SEND_CHONGZHI, C_FUND_GET).i(id).send(); });
}

void UI_bgfjj::create()
{
	constexpr int benefit = 4;
	FullScreen::create();
	show("ui_jijin", Above::nothing);
	createMenuList(*this, benefit);
	widget<ListView>("scroll").setItemModel("ui_jijin_item");
	setMarkup("text2", tables().chongZhi.bgfjj_desc);
	onTap("bt_chongzhi", requestRecharge);
	onTap("bt_buy", [] { request(SEND_CHONGZHI, C_FUND_BUY).send(); });
	on<FundOffer>([this](const FundOffer &news) { refreshForm(news); });
	refreshForm(given<FundOffer>());
}

void UI_bgfjj::refreshForm(const FundOffer &fund)
{
	bool allowed = player().m_vipLevel >= fund.needVipLevel, bought = fund.buyNeedMoney <= 0;
	setVisible("tips", !allowed);
	setText("tips", "VIP2玩家及以上可购买");
	setText("bt_buy", allowed && bought ? "已购买" : "购买");
	setEnabled("bt_buy", allowed && !bought);
	setVisible("goldPic", allowed && !bought);
	setText("gold_text", allowed && !bought ? std::to_string(fund.buyNeedMoney) : "");

	auto &list = widget<ListView>("scroll");
	bool first = list.count() == 0;
	for (size_t i = 0; i < fund.data.size(); i++)
		if (Widget *row = first ? &list.appendModel() : list.item(int(i)))
			updateListItem(*row, fund.data[i]);
}
