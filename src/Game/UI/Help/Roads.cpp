/*
 * Turns a signpost into a move to another screen. follow() obeys the record of a help page, either
 * opening a form or sending the request whose answer opens one; goToTask() looks a daily task's
 * key up in a fixed table. Some places have request functions of their own, which are used in
 * place of the plain family and command.
 */
#include "Game/UI/Help/Roads.h"

#include "Game/Cons/Requests.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/OpenWith.h"
#include "message/Account.h"
#include "message/ids/ActDun.h"
#include "message/ids/Activity.h"
#include "message/ids/Decisive.h"
#include "message/ids/Explore.h"
#include "message/ids/Family.h"
#include "message/ids/Gift.h"
#include "message/ids/Player.h"
#include "message/ids/Prayer.h"
#include "message/ids/Tower.h"
#include "message/MsgChongZhi.h"

// Sends the request whose answer opens the place.
static void ask(const HelpGo &go)
{
	bool serverGifts = go.family == SEND_GIFT && go.command == C_GIFT_OPENSERVER_SENDUI;
	// The order counts. A finished gift series gets its own words before the gate is asked, and
	// the gate is asked before anything is sent. For the last two families go.command plays no
	// part.
	if (serverGifts && !account<MsgChongZhi>().isShowServerBtn)
		front().toast("您的30天开服奖励已领完！");
	else if (GameUIManager::tooEarly(go.gate))
		return;
	else if (go.family == SEND_WORLD_BOSS)
		requestWorldBoss();
	else if (go.family == SEND_HELP)
		requestTrainingArts();
	else
		request(go.family, go.command).send();
}

static Payload firstShown(const HelpGo &go)
{
	// A negative tab means that the page asks for none, so the form opens as it likes.
	if (go.tab < 0)
		return Nothing{};
	// This form takes its choice as a KilnChoice and wouldn't be served by a FirstTab.
	if (go.open == "UI_resolve_list")
		return KilnChoice{KilnGoods(go.tab)};
	return FirstTab{go.tab};
}

void follow(const HelpGo &go)
{
	// `unless` names a form that makes the trip needless while it is open.
	if (GameUIManager::isOpen(go.unless))
		return;
	if (go.open.empty())
		return ask(go);
	// Going back to a form that is already open keeps a second one from being opened over it.
	// firstShown() isn't used then, so its tab stays as it was.
	if (go.returnTo && GameUIManager::isOpen(go.open))
		return GameUIManager::returnToUI(go.open);
	if (go.home)
		GameUIManager::returnToUI("MainUI");
	open(go.open, firstShown(go));
}

void goToMonthCard() { request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s("Act06_YueKa3").send(); }

void goToTask(const std::string &taskGo)
{
	auto ask = [](int family, int command) { return [=] { request(family, command).send(); }; };
	// Built at the first call and kept, so no action in it may refer to locals of that call. The
	// lambda `ask` copies its two numbers for that reason; it also hides the function of the same
	// name above.
	static const std::map<std::string, std::function<void()>> roads = {
		{"fuben", lead("UI_fubenSelect")},
		{"huodongfuben", ask(SEND_ACTDUN, C_ACTDUN_ASKLIST)},
		{"lingyueka", goToMonthCard},
		{"duobao", lead("UI_grab")},
		{"jingjichang", lead("UI_fight")},
		{"vellbank", ask(SEND_PLAYER, C_PLAYER_TRANS_UI)},
		{"weituo", ask(SEND_EXPLORE, C_EXPLORE_REQ_FORM)},
		{"zhaomu", lead("UI_shop")},
		{"tevanishangdian", lead("UI_tevani_main")},
		{"hanulaixi", requestWorldBoss},
		{"songjingli", lead("UI_friend")},
		{"qifu", ask(SEND_QIFU, C_BLESS_UI)},
		{"tuanduifuben", ask(SEND_FAMILY, C_GUILD_CHAPTER_VIEW)},
		{"dianfengzhan", ask(SEND_DECISIVE, C_DECISIVE_UI)},
		{"yongzhezhita", ask(SEND_TOWER, C_TOWER_UI)},
	};
	if (auto road = roads.find(taskGo); road != roads.end())
		road->second();
}
