/*
 * Lists the awards kept in the account's `UIMessage` and sends the requests to fetch one or all. A
 * tap changes nothing here; the rows are drawn anew from the account when `AwardsChanged` arrives.
 */
#include "Game/UI/Gifts/UI_activity_awardList.h"

#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "message/Account.h"
#include "message/ids/Ui.h"
#include "message/Request.h"
#include "platform/widget/ListView.h"

static void fill(Widget &row, const Award &award, int place)
{
	setText(row, "title", award.title);
	setText(row, "text1", award.text);
	setText(row, "sendTime", award.time);
	fillRewardStrip(widget<ListView>(row, "awardList"), createObjs(award.awardList), "ui_activity_awardIcon",
					{.icon = "icon", .name = "name", .count = "num", .details = true});
	// The request names the award by its place, not by an id, so the rows must keep the order of
	// `awardForm`.
	onTap(row, "btn_get", [place] { request(SEND_UI, C_MATCH_GET_AWARD).i(place).send(); });
}

void UI_activity_awardList::create()
{
	FullScreen::create();
	show("ui_activity_awardList", Above::nothing);
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	list = Rows<Award>(*this, "showLayer", "ui_activity_awardItem", fill);
	list.whenEmpty("没有没领的奖，睡个踏实觉");
	onTap("btn_getAll", [] { request(SEND_UI, C_MATCH_GET_ALL_AWARD).send(); });
	on<AwardsChanged>([this] { refreshList(); });
	refreshList();
	// Plays at opening only; later refreshes go through `refreshList` without it.
	ListEffect(list.list());
}

void UI_activity_awardList::refreshList()
{
	const std::vector<Award> &awards = account<UIMessage>().awardForm;
	setText("curNum", "当前奖励数：" + std::to_string(awards.size()));
	list.show(awards);
}
