/*
 * Works out from the account, the player's items and the clock what a draw costs, and sends the
 * request for it. A RecruitGroup is a snapshot, so build a new one whenever current numbers are
 * needed.
 */
#include "Game/UI/Shop/Recruiting.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "message/Account.h"
#include "message/ids/Gacha.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/widget/Lookup.h"

RecruitGroup::RecruitGroup(int command)
{
	const MsgGacha &gacha = account<MsgGacha>();
	auto takes = [this](int ticket, int scroll) {
		scrolls = player().getItemNum(ticket);
		oneScroll = recordOrEmpty<ItemCfg>(scroll).name + "x1";
	};
	if (command == C_GACHA_TONGZU) {
		// Bronze keeps the defaults: price 0, and untilFree 1, which never counts as free.
		takes(gacha.state.freeTongId, bronzeScroll);
	} else if (command == C_GACHA_YINZU) {
		takes(gacha.state.freeYinId, silverScroll);
		price = gacha.state.yinMoney;
		// A free draw due at second 1000 gives 60 at second 940, and 0 or less from 1000 on.
		untilFree = gacha.yinOverTime - Clock::wallSeconds();
	} else {
		takes(gacha.state.freeJinId, goldScroll);
		price = gacha.state.jinMoney;
		untilFree = gacha.jinOverTime - Clock::wallSeconds();
	}
}

EnlistType RecruitGroup::payment(bool freeCounts) const
{
	if (freeCounts && untilFree <= 0)
		return ENLIST_TYPE_FREE;
	// A price of 0 gives the scroll even if none is owned.
	return scrolls > 0 || price == 0 ? ENLIST_TYPE_ITEM : ENLIST_TYPE_GOLD;
}

void recruit(int command, EnlistType payment)
{
	request(SEND_GACHA, command).i(payment).send();
	// Ten draws are noted as gold, so the grade names a group.
	account<MsgGacha>().grade = command == C_GACHA_JINZU10 ? C_GACHA_JINZU : command;
}

void showCost(Node &screen, const RecruitGroup &group, const CostWidgets &widgets)
{
	bool scroll = group.payment(false) == ENLIST_TYPE_ITEM;
	setVisible(screen, widgets.scrollPanel, scroll);
	setVisible(screen, widgets.goldPanel, !scroll);
	setText(screen, widgets.owned, "当前拥有:" + std::to_string(group.scrolls));
	setNumber(screen, widgets.price, group.price);
}
