/*
 * Runs the exploration in rounds: a tap or the automatic mode asks for a step, the ExploreStep
 * that arrives sets the walker going, and at the flag addRes shows the find. m_isDiscoveryIng
 * covers the walk and `event` what is shown after it; autoClickTanSuo sends nothing during either.
 * The mode is kept in AutoExplore, outside the screen, and setAutoLevel changes it together with
 * the check box and the big key. When a round ends without leading to the next, goOnWhenIdle picks
 * it up.
 */
#include "Game/UI/Discovery/UI_discovery.h"

#include "engine/SoundManager.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/Countdown.h"
#include "Game/UI/Art/Marks.h"
#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/Discovery/Finds.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "message/Changes.h"
#include "message/ids/Explore.h"
#include "message/Request.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Button.h"
#include "platform/widget/CheckBox.h"

// The check box switches between off and armed. A tap to explore turns armed into running, and
// running back into armed.
enum
{
	off,
	armed,
	running
};

static int autoLevel() { return account<AutoExplore>().autoLevel; }

void UI_discovery::create()
{
	FullScreen::create();
	show("ui_discovery", Above::purse);
	SoundManager::playBgSound("sound/bg/weituo.mp3");
	road = ExploreRoad(widget<ScrollView>("bgmap"));
	// Has to follow show(), because it also sets the check box and the key of the layout.
	setAutoLevel(off);
	updateData();

	onTap("btn_accept", [this] { tapExplore(); });
	onTap("bgmap", [this] { tapExplore(); });
	onTap("autoLayer", [this] { tapCheckBox(); });
	onTap("bt_tsjl", [this] {
		if (!m_isDiscoveryIng)
			request(SEND_EXPLORE, C_EXPLORE_JIANGLI).send();
	});
	// While an object is shown, "close" means the key on its layer, which isn't part of this
	// screen's own layout.
	findAs("close", [this] { return itemLayer ? findWidget(*itemLayer, "close") : nullptr; });

	on<ExploreData>([this] { updateData(); });
	on<ExploreRedDot>([this](const ExploreRedDot &dot) { showRedPoint(dot.lit, &widget("bt_tsjl")); });
	on<NextExploreStep>([this] { autoClickTanSuo(); });
	// Falls back to armed, not off: the box stays ticked, and one tap sets the exploration going
	// again.
	on<ExploreStuck>([this] { setAutoLevel(armed); });
	on<LoggedInAnew>([this] { askForAttempts(); });
	on<ExploreStep>([this](const ExploreStep &step) {
		m_isDiscoveryIng = true;
		// The step is copied, because it is needed when the walk is over, long after this call has
		// returned.
		road.walkOn([this, step] {
			m_isDiscoveryIng = false;
			addRes(step);
		});
	});
	goOnWhenIdle();
}

void UI_discovery::free()
{
	// Leaving the screen ends the automatic mode. The level is set directly, since setAutoLevel
	// would also change widgets.
	account<AutoExplore>().autoLevel = off;
	SoundManager::lastBgSound();
}

// ---- attempts ----

void UI_discovery::updateData()
{
	auto data = given<ExploreData>();
	setText("task_Num", "探索次数：" + std::to_string(data.curTimes) + "/" + std::to_string(data.totalTimes));
	Widget &time = widget("next_Time");
	// With all attempts there, nothing is counted down. Otherwise the time to the next one runs,
	// and at its end the numbers are asked for again; if no time is known, that happens after one
	// second.
	if (data.curTimes >= data.totalTimes)
		countDown(time, 0, {.atZero = "当前探索次数已满"});
	else if (data.epLeftTime > 0)
		countDown(time, data.epLeftTime, {.after = "后获得1探索次数", .done = [this] { askForAttempts(); }});
	else
		after(1, [this] { askForAttempts(); });
}

void UI_discovery::askForAttempts() { request(SEND_EXPLORE, C_EXPLORE_ADDTIMES).send(); }

// ---- steps ----

void UI_discovery::tapExplore()
{
	SoundManager::playEffect("sound/uiEffect/common_entrust_click.mp3");
	// A tap during the automatic exploration just stops it and asks for no step. When armed, it
	// starts the mode and the first step at once; when off, it asks for a single step.
	if (autoLevel() == running)
		return setAutoLevel(armed);
	if (autoLevel() == armed)
		setAutoLevel(running);
	autoClickTanSuo();
}

void UI_discovery::autoClickTanSuo()
{
	if (!m_isDiscoveryIng && !event)
		request(SEND_EXPLORE, C_EXPLORE_BUTTON).send();
}

void UI_discovery::addRes(const ExploreStep &step)
{
	bool coins = step.rewardType == EXPLORE_COINS, object = step.rewardType == EXPLORE_OBJECT;
	if (!coins && !object)
		return meetSomebody(step);
	SoundManager::playEffect("sound/uiEffect/common_entrust_general.mp3");
	auto goOn = [this] { autoClickTanSuo(); };
	TouchLayer &shown = coins ? showCoins(*layer, step, goOn) : showObject(*layer, step, goOn);
	// Nothing here clears `event`: it becomes empty when the layer is removed, and that lets the
	// next step be asked for.
	event = Ref<Node>(shown);
	if (object)
		itemLayer = Ref(shown);
	// Stays set after the object's layer has closed; isShowSubForm answers from it.
	found |= object;
}

// The alarm sounds, and then it shows who it is.
void UI_discovery::meetSomebody(const ExploreStep &step)
{
	constexpr float beforeBoss = 2.5f, beforePlayer = 2;
	bool boss = step.rewardType == EXPLORE_BOSS;
	// Any other kind shows nothing. In the automatic mode goOnWhenIdle then asks for the next
	// step.
	if (!boss && step.rewardType != EXPLORE_PLAYER && step.rewardType != EXPLORE_PLAYER_TOO)
		return;
	SoundManager::playEffect("sound/uiEffect/common_entrust_alarm.mp3");
	Armature &alarm = addArmature(*layer, "ui/other_gaonengjingbao", 0, {VogWinCenterX(), VogWinCenterY()}, 10);
	event = Ref<Node>(alarm);
	// The alarm counts as `event` while it sounds. A boss's layer then takes its place; a player
	// gets a form of his own, and with that in front goOnWhenIdle doesn't count.
	alarm.run(sequence(wait(boss ? beforeBoss : beforePlayer), call([this, boss, step] {
						   if (boss)
							   event = Ref<Node>(showBoss(*layer, step));
						   else
							   open("UI_discover_pvp", step.opponent);
					   }),
					   removeSelf()));
}

// ---- by itself ----

void UI_discovery::setAutoLevel(int level)
{
	const std::string pictures = "UIRes/UIProject/UI_res/UI_discovery/";
	account<AutoExplore>().autoLevel = level;
	// Ticked when armed as well as when running; the stop picture on the key is for running alone.
	widget<CheckBox>("btn_checkBox").setSelected(level != off);
	auto &button = widget<Button>("btn_accept");
	if (level == running)
		button.setPictures(pictures + "bt_stop_tansuo_da.png", pictures + "bt_stop_tansuo_xiao.png");
	else
		button.setPictures(pictures + "btn_accept.png", pictures + "btn_accept_dark.png");
}

// What ends without a next step, such as a lost fight or the last attempt, doesn't end the exploration. Between an
// answer and what it opens nothing is shown either, for a moment: that is no standstill.
void UI_discovery::goOnWhenIdle()
{
	constexpr float patience = 3;
	onFrame([this, idle = 0.0f](float dt) mutable {
		// Anything that happens sets the count back to 0, so it takes 3 seconds of unbroken
		// standstill. Without attempts the count isn't reset below, so the next step follows as
		// soon as there is one again.
		bool still = autoLevel() == running && !m_isDiscoveryIng && !event && !isWaiting() &&
					 GameUIManager::getCurForm().get() == this;
		idle = still ? idle + dt : 0;
		if (idle < patience || given<ExploreData>().curTimes <= 0)
			return;
		idle = 0;
		autoClickTanSuo();
	});
}

void UI_discovery::tapCheckBox()
{
	// Below this level the box gives just a hint. While the exploration runs it does nothing: the
	// key has to stop it first.
	int level = given<ExploreData>().needVipLevel;
	if (player().m_level < level)
		front().toast("LV" + std::to_string(level) + "才可以使用此功能!");
	else if (autoLevel() != running)
		setAutoLevel(autoLevel() == off ? armed : off);
}
