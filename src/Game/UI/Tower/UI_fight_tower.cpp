/*
 * Shows the tower floor that the server reports, with its guard, rewards, chest and sweep, and
 * sends the player's choices back. The answers come as messages, and each TowerStateRecord goes
 * through refresh(), which stores it in `tower`. From there the path leads to the chest, to the
 * clouds or straight to refreshOnly(), whose helpers read what they draw from `tower`. While a
 * sweep runs, watchSweep() also leaves a handler that waits for the next floor.
 */
#include "Game/UI/Tower/UI_fight_tower.h"

#include "Game/Fight/Fight.h"
#include "Game/objs/Objects.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Tower/UI_fight_tower_chest.h"
#include "message/Changes.h"
#include "message/ids/Tower.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"

static std::function<void()> ask(int command)
{
	return [command] { request(SEND_TOWER, command).send(); };
}

void UI_fight_tower::create()
{
	FullScreen::create();
	show("ui_fight_tower", Above::purse);
	// 0.8 in a window 1136 high, and in proportion for others: 1.6 at 2272.
	scale = VogGetWinSize().height / 1136 * 0.8f;
	Widget &guard = widget("image_card");
	guard.resize({guard.size.width, guard.size.height * scale});
	highlight = Ref<Node>(addArmature(guard, "uieffect/effect_guanqiaxuanze2", 0, {0, 280 * scale}, 1));
	highlight->setScale(scale);
	highlight->visible = false;

	onTap("btn_rewardView", ask(C_TOWER_REWARD));
	onTap("btn_range", ask(C_TOWER_RANK));
	onTap("btn_formChange", lead("UI_team_formChange"));
	onTap("btn_reset", ask(C_TOWER_RESET));
	onTap("btn_complete", ask(C_TOWER_COMPLETE));
	onTap("btn_clean", [this] { request(SEND_TOWER, C_TOWER_CLEAN).i(tower.cleanState).send(); });
	onTap("btn_add_time", ask(C_TOWER_CLICK_BUY));
	onTap("image_card", [this] {
		clearFightHooks();
		request(SEND_TOWER, C_TOWER_FIGHT).i(tower.playerID).send();
	});

	on<TowerStateRecord>([this](const TowerStateRecord &state) { refresh(state); });
	on<TowerChest>([this] { chestWaits = true; });
	on<ChestCollected>([this] { passClouds(); });
	on<LoggedInAnew>(ask(C_TOWER_UI));
}

// ---- the state ----

static Point middleOf(const Widget &widget)
{
	Rect place = widget.windowRect();
	return {place.x + place.width / 2, place.y + place.height / 2};
}

void UI_fight_tower::refresh(const TowerStateRecord &state)
{
	TowerStateRecord before = std::exchange(tower, state);
	// TowerChest only set the flag; the next state uses it up, even if there was no chest to open.
	// The chest comes from `before`, since `tower` already holds the new state.
	bool cleared = std::exchange(chestWaits, false) && !before.chestList.empty();
	// Stands before the branches, since a state that opens the chest draws nothing: that waits for
	// ChestCollected and passClouds().
	watchSweep();
	if (cleared)
		open("UI_fight_tower_chest", ShownChest{before.chestList, true, middleOf(widget("image_chest"))});
	else if (state.newFloor)
		passClouds();
	else
		refreshOnly();
}

void UI_fight_tower::refreshOnly()
{
	// State 0 means still climbing; any other shows the summit and turns the guard's key off.
	bool climbing = tower.state == 0;
	for (const char *part : {"label_condition", "label_times", "label_name", "image_complete"})
		setVisible(part, climbing);
	setVisible("summit", !climbing);
	widget("image_card").enabled = climbing;
	showResets();
	showFloor();
	showRewards();
	showChest();
	showGuard();
	showSweep();
}

void UI_fight_tower::showFloor()
{
	bool climbing = tower.state == 0;
	widget("image_pos").at = {0, climbing ? -256 * scale : 0};
	widget("label_name").at = {0, -180 * scale};
	setText("label_pos", climbing ? "观星塔第" + std::to_string(tower.curFloor) + "层" : "恭喜您完成观星塔");
	setText("label_name", tower.playerName);
	setMarkup("label_condition", "[s 25][c 0xffffff]通关条件：[c 0x00ff00]" + tower.condition);
	setMarkup("label_times", "[s 25][c 0xffffff]挑战次数：[c 0x00ff00]" + std::to_string(tower.fightTimes) + "/2");
}

// Silver and souls have lines of their own. The pictures count them, too, so there may be gaps.
void UI_fight_tower::showRewards()
{
	constexpr int pictures = 5;
	ShownRewards things = createObjs(tower.rewardList);
	setVisible("label_yinbi", false);
	setVisible("label_shihun", false);
	for (auto &thing : things) {
		bool silver = thing->m_type == TYPE_GOLD;
		if (!silver && thing->m_type != TYPE_EXPP)
			continue;
		const char *line = silver ? "label_yinbi" : "label_shihun";
		setVisible(line, true);
		setMarkup(line, (silver ? "[i icon_yinbi.png] " : "[i icon_shihun.png] ") + std::to_string(thing->m_num));
		// Emptied, not erased, so that the others keep their index: after silver, the second thing
		// stays in the second place.
		thing = nullptr;
	}
	fillRewardIcons(*layer, things, pictures);
}

void UI_fight_tower::showChest()
{
	Widget &chest = widget("image_chest");
	chest.visible = !tower.chestList.empty();
	setText("label_chest_pos", "第" + std::to_string(tower.curFloor) + "层");
	// The list is read from `tower` at the tap, so it is the latest one.
	chest.onTap([this, &chest] { open("UI_fight_tower_chest", ShownChest{tower.chestList, false, middleOf(chest)}); });
}

void UI_fight_tower::showGuard()
{
	Widget &place = widget("image_card");
	if (Node *before = place.childByName("cardArt"))
		before->visible = tower.state == 0;
	if (tower.state == 0 && getCardCfg(tower.playerID))
		showCardArt(place, tower.playerID, {1.65f * scale, {0, -220 * scale}, 0, false}).setZ(-1);
	// While climbing, a cleanState of 1 means that no sweep is running.
	highlight->visible = tower.state == 0 && tower.cleanState == 1;
}

void UI_fight_tower::showResets()
{
	setText("label_reset_times", "重置剩余次数：" + std::to_string(tower.freeResetCount) + "/2");
	setMarkup("btn_reset", tower.freeResetCount > 0
							   ? "[s 35]重置"
							   : "[s 25]重置[i icon_jinbi.png][c 0xfefe00]" + std::to_string(tower.resetCost));
}

// ---- the sweep ----

void UI_fight_tower::showSweep()
{
	// The floors up to maxFloor are also the price drawn beside the coin: maxFloor 30 and curFloor
	// 12 give 18. At 0 or less both keys are off.
	int64_t below = tower.state == 0 ? int64_t(tower.maxFloor) - tower.curFloor : 0;
	bool sweeping = tower.state == 0 && tower.cleanState != 1;
	setEnabled("btn_complete", below > 0);
	setEnabled("btn_clean", below > 0);
	setVisible("label_complete_money", below > 0);
	setMarkup("label_complete_money", "[i icon_jinbi.png][s 25]" + std::to_string(below));
	setText("btn_clean", sweeping ? "取消扫荡" : "扫荡");
	setVisible("label_clean_time", sweeping);
	constexpr Point above{0, 12}; // the second line of a key
	widget<Button>("btn_complete").captionAt = below > 0 ? above : Point();
	widget<Button>("btn_clean").captionAt = sweeping ? above : Point();
}

// Shows how long the sweep still takes, and asks once for the floor that it reaches next.
void UI_fight_tower::watchSweep()
{
	bool sweeping = tower.state == 0 && tower.cleanState != 1;
	countDown(widget("label_clean_time"), sweeping ? tower.cleanTotalTime : 0, {.before = "倒计时 ", .done = [this] {
																					setVisible("label_clean_time",
																							   false);
																					setText("btn_clean", "扫荡");
																				}});
	// The watch of the last state is dropped before the early return, so a cancelled sweep asks
	// for no floor.
	onFrame({});
	if (!sweeping || tower.cleanTime <= 0 || tower.cleanTime > tower.cleanTotalTime)
		return;
	// cleanTime is the wait for the next floor, cleanTotalTime that for the whole sweep: with 40
	// and 300 the label counts from 300, and the request goes after 40 seconds.
	onFrame([this, reached = Clock::steadySeconds() + tower.cleanTime](float) {
		if (Clock::steadySeconds() < reached)
			return;
		// Stopped before sending, so that later frames don't ask again.
		onFrame({});
		request(SEND_TOWER, C_TOWER_NEWFLOOR).send();
	});
}

// ---- from floor to floor ----

// Four clouds meet over the tower, the new floor is drawn behind them, and they part again.
void UI_fight_tower::passClouds()
{
	// The clouds are already on their way, so a second call only draws the floor.
	if (clouds)
		return refreshOnly();
	constexpr float seconds = 0.5f, height = 600, higher = 200;
	auto takeTouches = [this](bool yes) {
		for (const char *key : {"btn_rewardView", "btn_range", "btn_reset", "btn_complete", "btn_clean", "image_card"})
			widget(key).setTouch(yes);
	};
	takeTouches(false);
	auto sky = std::make_shared<Node>();
	layer->add(sky, 1);
	clouds = Ref(*sky);
	float middle = VogWinCenterX();
	for (int n = 0; n < 4; n++) {
		bool right = n % 2, upper = n >= 2;
		auto &cloud = sky->make<Sprite>("UIRes/UIProject/UI_res/UI_bg/ui_cloud.png");
		cloud.scaleX = right ? -2 : 2;
		cloud.scaleY = upper ? 2 : -2;
		// Home is beyond the window's side. With the centre at 320 and a cloud 400 wide, the left
		// ones go from -400 to 160 and the right ones from 1040 to 480.
		Point home{middle + (right ? 1 : -1) * (middle + cloud.size.width), height + (upper ? higher : 0)};
		cloud.at = home;
		Point meeting{middle + (right ? 0.5f : -0.5f) * middle, height};
		cloud.run(sequence(moveTo(seconds, meeting), wait(seconds), moveTo(seconds, home)));
	}
	// The floor is drawn after half a second, when the clouds have met. They stay for another half
	// and take a third to go home, so the sky is removed after 1.5 seconds.
	sky->run(sequence(wait(seconds), call([this] { refreshOnly(); }), wait(2 * seconds), call([=, this] {
						  clouds->remove();
						  takeTouches(true);
					  })));
}
