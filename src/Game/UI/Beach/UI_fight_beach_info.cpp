/*
 * Shows one stall and offers what the player can do there. The form works on its own copy of the
 * `StallVisit`: `OwnStall` news is stored in it, `StallRecord` news is stored and then redraws
 * everything through `refresh`. Most decisions compare the stall with `own()`, the player's stall
 * in the same part of the market. The keys take their actions from `offerFor`, and `act` turns an
 * action into a request.
 */
#include "Game/UI/Beach/UI_fight_beach_info.h"

#include "Game/Fight/Fight.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Beach/Stalls.h"
#include "message/Account.h"
#include "message/ids/Beach.h"
#include "message/MsgLogin.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/native/Device.h"
#include "platform/scene/Stage.h"
#include "platform/widget/MyGui.h"

void UI_fight_beach_info::create()
{
	PopUp::create();
	show("ui_fight_beach_info");
	visit = given<StallVisit>();
	// Has to be read before the first `refresh`, because `showKeys` resizes this very widget.
	height = widget("Layer").size.height;
	onTap("btn_grab", [this] { grabHelper(); });
	refresh();
	// Only stored, not drawn: the next `StallRecord` of this stall brings it to the screen.
	on<OwnStall>([this](const OwnStall &news) {
		if (isSame(visit.beach, news))
			own() = news;
	});
	on<StallRecord>([this](const StallRecord &news) {
		if (news.beach_id != visit.beach.beach_id)
			return;
		visit.beach = news;
		// `isLost` compares the new holder with the player, so the news must already be in
		// `visit`. Clearing the own stall then makes `refresh` offer the keys of somebody who
		// holds nothing here.
		if (isLost())
			own() = {};
		stage().touches.settle(); // "give up" may lie where "extend" was
		refresh();
	});
}

// A reference into `visit`, so that assigning to it changes what the form remembers.
OwnStall &UI_fight_beach_info::own() { return visit.beach.area_id == goldenDistrict ? visit.special : visit.normal; }

// Whether somebody else has taken the player's stall while he looked at it.
bool UI_fight_beach_info::isLost()
{
	const StallRecord &stall = visit.beach;
	return own().state == STALL_HELD && isSame(stall, own()) && stall.holdPlayer &&
		   stall.holdPlayer->id != account<MsgLogin>().userId;
}

void UI_fight_beach_info::refresh()
{
	const StallRecord &stall = visit.beach;
	setText("name", stallName(stall.beach_type));
	setText("label_player_name", stall.holdPlayer ? stall.holdPlayer->name : "无");
	countDown(widget("label_time"), stall.holdTime);
	setVisible("label_had_times", stall.holdCount > 0);
	setText("label_had_times", "已延长" + std::to_string(stall.holdCount) + "次");
	showIncome();
	showHelpers();
	showOwnHelp();
	showKeys();
}

// ---- what it brings ----

constexpr int usualHours = 8;

// What these hours bring to a player of that battle power, which counts in full thousands.
static int64_t incomeOf(const StallRecord &stall, int power)
{
	// Rounds to the nearest thousand: a power of 1499 counts as 1, 1500 as 2, and anything below
	// 500 as 0. The 64 bits keep the product below from overflowing an int.
	int64_t thousands = (int64_t(power) + 500) / 1000;
	// Adding 9 before dividing by 10 rounds up: a value of 3 with 2 thousands gives 48, then 57 /
	// 10 = 5.
	return (stall.value * thousands * usualHours + 9) / 10;
}

void UI_fight_beach_info::showIncome()
{
	const StallRecord &stall = visit.beach;
	bool mine = own().state == STALL_HELD && isSame(stall, own());
	// At least one hour, since the total is divided by it below.
	int hours = mine ? std::max(1, stall.estimationTime) : usualHours;
	int64_t total = mine ? stall.estimationValue : incomeOf(stall, player().m_battleNum);
	setText("label_per_value", std::to_string(total / hours) + "银币/小时");
	setText("label_total_time", "占领" + std::to_string(hours) + "小时");
	setText("label_total_value", "预计获得" + std::to_string(total) + "银币");
}

// ---- who helps ----

void UI_fight_beach_info::showHelpers()
{
	constexpr size_t places = 3;
	const StallRecord &stall = visit.beach;
	bool golden = stall.area_id == goldenDistrict; // nobody helps there
	// The cap keeps the caption at 3/3 at most, and `helping` also guards the index into
	// `aidPlayer` in the loop.
	size_t helping = std::min(stall.aidPlayer.size(), places);
	setText("btn_aid", golden ? "助手0/0" : "助手" + std::to_string(helping) + "/3");
	for (size_t place = 0; place < places; place++) {
		const std::string name = "label_aid_name_" + std::to_string(place + 1);
		setVisible(name, !golden);
		setText(name, place < helping ? stall.aidPlayer[place].name : "当前可协助");
	}
	setVisible("btn_grab", !golden);
	setVisible("label_tips", golden);
}

// What the player's own help has brought so far, counted on every second: half of what the stall pays its holder.
void UI_fight_beach_info::showOwnHelp()
{
	const OwnStall &help = own();
	Widget &line = widget("label_aid_time");
	line.visible = help.aidTime > 0 && isSame(visit.beach, help);
	// Drops the counter of an earlier refresh first, or it would go on writing old figures after
	// the early return.
	line.onFrame({});
	if (!line.visible)
		return;
	// The holder gets value * power / 10000 an hour, so half is a division by 20000, and 3600
	// makes it seconds. A value of 100 and a power of 72000 bring the holder 720 an hour and the
	// helper 360, which is 0.1 a second.
	double perSecond = double(visit.beach.value) * player().m_battleNum / 20000 / 3600;
	auto count = [&line, perSecond, begun = help.aidTime, credited = help.aidValue](float) {
		// Never negative, even if the device's clock is behind the time at which the help began.
		int64_t passed = std::max<int64_t>(0, Clock::wallSeconds() - begun);
		auto silver = int64_t(std::ceil(credited + perSecond * double(passed)));
		line.setText("已协助时间" + Utils::getStandardTime(double(passed)) + ",预计获得" + std::to_string(silver) +
					 "银币");
	};
	// Fills the line at once instead of leaving the old text until the next frame.
	count(0);
	line.onFrame(count);
}

void UI_fight_beach_info::grabHelper()
{
	const StallRecord &stall = visit.beach;
	// The order matters: the holder of this very stall would pass the second test, so he has to be
	// turned away first.
	if (own().state == STALL_HELD && isSame(stall, own()))
		front().toast("您是该摊位的占领者，不能抢夺助手！");
	else if (own().state != STALL_HELD)
		front().toast("您还没有占领热闹或繁华地段的摊位，无法抢夺助手！");
	else if (stall.aidPlayer.empty())
		front().toast("该摊位中没有助手，无法进行抢夺！");
	else
		open("UI_fight_beach_grab", stall);
}

// ---- what the player can do ----

// Each thing that is there only at times makes the board higher.
void UI_fight_beach_info::showKeys()
{
	constexpr float line = 30;
	StallOffer offer = offerFor(visit.beach, own());
	showKey("btn_left", offer.left);
	showKey("btn_middle", offer.middle);
	showKey("btn_right", offer.right);
	bool extends = offer.left == StallAction::extend;
	::setVisible(widget("btn_left"), "label_tips", extends);
	// One tip goes to the third label, two go to the first and second. `front` and `back` below
	// need at least one tip.
	bool alone = offer.tips.size() == 1; // a single line stands between the two
	for (const char *name : {"label_tips_1", "label_tips_2", "label_tips_3"})
		setVisible(name, alone == (name == std::string_view("label_tips_3")));
	setMarkup(alone ? "label_tips_3" : "label_tips_1", offer.tips.front());
	setMarkup("label_tips_2", offer.tips.back());
	// Counts from the stored `height`, so repeated refreshes don't add up: 0, 30 or 60 more.
	// Whether the help line is visible must be settled by then, which is why `refresh` calls
	// `showOwnHelp` before `showKeys`.
	widget("Layer").resize(
		{widget("Layer").size.width, height + (extends ? line : 0) + (widget("label_aid_time").visible ? line : 0)});
}

void UI_fight_beach_info::showKey(const char *name, StallAction action)
{
	static const struct
	{
		const char *caption, *look;
	} keys[] = {{"", "second"},		  {"占领", "primary"},	 {"协助", "second"},
				{"延长占领", "gold"}, {"放弃占领", "plain"}, {"放弃协助", "plain"}};
	// The action is the index here and in `commands` of `act`, so both tables must keep the order
	// of `StallAction`.
	const auto &[caption, look] = keys[size_t(action)];
	Widget &key = widget(name);
	key.visible = action != StallAction::none;
	MyGui::dressButton(key, std::string("button/") + look);
	key.setText(caption);
	key.onTap([this, action] { act(action); });
}

void UI_fight_beach_info::act(StallAction action)
{
	static const int commands[] = {0, C_BEACH_DO, C_BEACH_ASSIST, C_BEACH_EXPANDTIME, C_BEACH_GIVEUP, C_BEACH_GIVEUP};
	// A copy, because the form may be closed before the request is made; from there on only locals
	// and statics are used.
	const StallRecord stall = visit.beach;
	clearFightHooks(); // who holds it may defend it
	if (action == StallAction::giveUp || action == StallAction::leaveHelp)
		closeForm();
	askForStall(commands[size_t(action)], stall);
}
