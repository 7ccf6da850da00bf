/*
 * Builds the recruiting page once and fills it again whenever something it shows has changed.
 * Silver and gold share their code through a table of widget names, while bronze and the ten draws
 * are handled on their own. Prices and scrolls are read anew from the account and the player at
 * each refresh, so the page keeps no state itself.
 */
#include "Game/UI/Shop/RecruitPage.h"

#include "Game/UI/Art/Countdown.h"
#include "Game/UI/BaseForm.h"
#include "Game/UI/Shop/Recruiting.h"
#include "message/Account.h"
#include "message/ids/Gacha.h"
#include "platform/widget/MyGui.h"

namespace {
// The widgets of a group that has free draws: its key shows one of three panels.
struct GroupWidgets
{
	// The request that draws from the group, which also picks the group in RecruitGroup.
	int command;
	std::string button, freePanel, scrollPanel, goldPanel, owned, price, time;
};
}
static const GroupWidgets silver{C_GACHA_YINZU, "enlist2", "info4",		 "info2_1",
								 "info2",		"ownNum2", "needMoney2", "leftTime2"};
static const GroupWidgets gold{C_GACHA_JINZU, "enlist3", "info5",	   "info3_1",
							   "info3",		  "ownNum3", "needMoney3", "leftTime3"};

static void showGroup(Node &page, const GroupWidgets &widgets)
{
	RecruitGroup group(widgets.command);
	// payment gives one of three answers, so just one panel is visible.
	EnlistType payment = group.payment(true);
	setVisible(page, widgets.freePanel, payment == ENLIST_TYPE_FREE);
	setVisible(page, widgets.scrollPanel, payment == ENLIST_TYPE_ITEM);
	setVisible(page, widgets.goldPanel, payment == ENLIST_TYPE_GOLD);
	setText(page, widgets.owned, "当前拥有：" + std::to_string(group.scrolls));
	setNumber(page, widgets.price, group.price);
	// When the time is up, the refresh finds untilFree at 0 or less and changes to the free panel.
	countDown(widget(page, widgets.time), double(group.untilFree), {.done = [&page] { refreshRecruitPage(page); }});
}

static std::string promise(int drawsBefore)
{
	// With 0 the very next draw brings the S partner; with 3, three more draws come before it.
	if (drawsBefore <= 0)
		return "[c 0x00ffff]金组招募必获得 [c 0xff00ff]S级伙伴";
	return "[c 0x00ffff]金组招募再招[c 0xffffff]" + std::to_string(drawsBefore) +
		   "[c 0x00ffff]次后，下次招募伙伴必得[c 0xff00ff]S级伙伴";
}

void refreshRecruitPage(Node &page)
{
	const GachaState &state = account<MsgGacha>().state;
	RecruitGroup bronze(C_GACHA_TONGZU);
	setText(page, "needItem1", bronze.oneScroll);
	setText(page, "ownNum1", "当前拥有：" + std::to_string(bronze.scrolls));
	showGroup(page, silver);
	showGroup(page, gold);
	setNumber(page, "needMoney4", state.jin10Money);
	setMarkup(page, "firstEnlist", state.isFirst ? "[c 0xFFFF00]金币首抽必得[c 0xFF00FF]S级伙伴" : "");
	setMarkup(page, "textState", promise(state.leftNum));
}

Widget &buildRecruitPage(Widget &place)
{
	auto page = MyGui::createGui("ui_shop_enlist");
	page->setBox({0, 0, place.size.width, place.size.height});
	place.add(page);
	onTap(*page, "btn_enlistView", lead("UI_shop_enlistView"));
	// Bronze has neither a gold price nor a free draw, so its payment is fixed.
	onTap(*page, "enlist1", [] { recruit(C_GACHA_TONGZU, ENLIST_TYPE_ITEM); });
	for (const GroupWidgets *group : {&silver, &gold})
		onTap(*page, group->button,
			  [command = group->command] { recruit(command, RecruitGroup(command).payment(true)); });
	onTap(*page, "enlist4", [] { recruit(C_GACHA_JINZU10, ENLIST_TYPE_GOLD); });
	refreshRecruitPage(*page);
	return *page;
}
