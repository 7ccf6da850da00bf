/*
 * Shows what a battle has brought and plays a small picking game with three boxes. create() keeps
 * the result in `over`, fills the board, and then either opens a box at once or lets the monkeys
 * hop until one is tapped. A tap goes through choose() and startEffect() to rise(), which runs
 * once for each box. The hopping runs on the layer under its own tag, so that startEffect() can
 * end it before the rewards come up. The three buttons stay disabled until choose() has run.
 */
#include "Game/UI/Grab/UI_grabResult.h"

#include "engine/SoundManager.h"
#include "Game/Fight/Fight.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "message/ids/Snatch.h"
#include "message/MsgGrab.h"
#include "message/Request.h"
#include "platform/base/Random.h"
#include "platform/scene/Stage.h"
#include "platform/widget/ListView.h"

constexpr int snatch = 1, arena = 2, withFragment = 2; // kinds of battles, and how a snatch was won
constexpr int bobbing = 1;							   // the action's tag

static std::string named(const char *part, int box) { return part + std::to_string(box); }

// Two of the monkeys may have dressed up.
static void dressMonkeys(Node &spring)
{
	constexpr int chance = 30;
	std::vector<int> plain{1, 2, 3};
	for (const char *look : {"monkey2.png", "monkey3.png"})
		if (randomBetween(0, 100) <= chance) {
			int monkey = oneOf(plain);
			setPicture(spring, named("monkey", monkey), std::string("UIRes/UIProject/UI_res/UI_grab/") + look);
			// A monkey that is dressed leaves the list, so the second look can't replace the first
			// on the same monkey.
			std::erase(plain, monkey);
		}
}

void UI_grabResult::create()
{
	ResultScreen::create();
	over = given<SnatchResult>();
	show("ui_grab_battleResult");
	SoundManager::playEffect("sound/uiEffect/common_monkey_hotspring.mp3");
	setOverData();
	dressMonkeys(*layer);

	for (int box = 1; box <= 3; box++)
		onTap(named("touch", box), [this, box] { choose(box); });
	onTap("btn_Review", [this] {
		closeForm();
		Fight_Again();
	});
	onTap("btn_FightAgain", [this] { fightAgain(); });
	onTap("btn_Ok", [this] { leave(); });
	for (const char *key : {"btn_Review", "btn_FightAgain", "btn_Ok"})
		setEnabled(key, false);

	// Read before choose() overwrites it. In a repeated fight the box of the last time opens by
	// itself; a value outside 1 to 3 counts as no choice and the monkeys hop as usual.
	int before = account<MsgGrab>().preSelectIndex;
	if (AutoExplore::running())
		startEffect(2);
	else if (over.fight_again && before >= 1 && before <= 3)
		choose(before);
	else
		monkeyAction();
}

// ---- the board ----

void UI_grabResult::setOverData()
{
	if (getSceenProportion() <= SceenProportion_PAD)
		widget("resultBoard").setScale(0.9f);
	setText("myName", player().m_name);
	setText("myBatNum", "战斗力" + std::to_string(player().m_battleNum));
	setText("enemyName", over.enemyName);
	setText("enemyBatNum", "战斗力" + std::to_string(over.batNum));
	std::string outcome;
	// Only a snatch has an outcome to report. After other battles the line holds nothing but the
	// heading of the gains.
	if (over.fightType == snatch)
		outcome = over.iswin == withFragment ? "[c 0x00FF00]抢夺碎片成功 " : "[c 0x7D7D7D]抢夺碎片失败 ";
	setMarkup("textResult", outcome + "[c 0xFFFF00]获得奖励");
	fillGains();
}

// A few stand in the middle; more can be pulled along.
void UI_grabResult::fillGains()
{
	const size_t count = over.itemForm.size();
	Widget &place = widget("itemLayer"), &model = widget("itemModel");
	auto cell = model.clone();
	cell->visible = true;
	auto list = std::make_shared<ListView>();
	list->setHorizontal(true);
	list->setGap(count > 3 ? 10 : 25);
	// There is one gap fewer than there are cells: two cells of width 100 with a gap of 25 need 2
	// * 125 - 25 = 225. Without gains the sum is negative, and the clamp makes it 0. What exceeds
	// the place is cut to its width and has to be scrolled.
	float needed = float(count) * (cell->size.width + list->gap) - list->gap;
	list->resize({std::clamp(needed, 0.0f, place.size.width), place.size.height});
	list->at.x = (place.size.width - list->size.width) / 2;
	list->setItemModel(cell);
	for (const RewardTriple &gain : over.itemForm)
		fillObject(list->appendModel(), createObj(gain.type, gain.id, gain.num),
				   {.icon = "icon", .name = "name", .count = "num"});
	place.add(list);
}

// ---- the monkeys ----

void UI_grabResult::monkeyAction()
{
	constexpr float up = 50;
	// Each round sends one monkey up and then waits a second. A hop takes 0.2 + 0.4 + 0.2 = 0.8
	// seconds, so it has ended before the next monkey starts. `next` lives in the lambda and runs
	// 0, 1, 2, 0, while the widgets are numbered from 1.
	layer->run(forever(sequence(call([this, next = 0]() mutable {
									Widget &monkey = widget(named("monkey", next + 1));
									next = (next + 1) % 3;
									monkey.at.y = 0;
									monkey.run(sequence(moveBy(0.2f, {0, up}), wait(0.4f), moveBy(0.2f, {0, -up})));
								}),
								wait(1))),
			   bobbing);
}

void UI_grabResult::choose(int box)
{
	// Kept in the account's data rather than in this form, so that create() finds it when the
	// fight is repeated.
	account<MsgGrab>().preSelectIndex = box;
	startEffect(box);
	setEnabled("btn_Review", true);
	setEnabled("btn_Ok", true);
	// Another try makes sense only for a snatch that did not bring the fragment.
	setEnabled("btn_FightAgain", over.fightType == snatch && over.iswin != withFragment);
	// One choice per battle: no box reacts to a tap after this.
	for (int each = 1; each <= 3; each++)
		widget(named("touch", each)).setTouch(false);
}

void UI_grabResult::startEffect(int box)
{
	constexpr int snatchedSilver = 99;
	const Rewards &rewards = over.rewardForm;
	// The silver effect needs a first reward of just this type and id, and is left out when the
	// fight is a repeated one.
	if (!over.fight_again && !rewards.empty() && rewards[0].type == TYPE_GOLD && rewards[0].id == snatchedSilver)
		createGrabEffect(*layer, rewards[0].num);
	SoundManager::playEffect("sound/uiEffect/common_monkey_clickbox.mp3");
	layer->stopAction(bobbing);
	size_t other = 1;
	for (int each = 1; each <= 3; each++) {
		// The chosen box gets reward 0, and the others take the rest from left to right. With box
		// 2 chosen, boxes 1, 2 and 3 get rewards 1, 0 and 2. A box beyond the end of the list gets
		// a null pointer and rises empty.
		size_t index = each == box ? 0 : other++;
		rise(each, index < rewards.size() ? &rewards[index] : nullptr, each == box);
	}
}

// The chosen one comes first, in a light.
void UI_grabResult::rise(int box, const RewardTriple *reward, bool chosen)
{
	constexpr float sitting = 120, climbs = 0.5f;
	const float before = chosen ? 0 : 1;
	Widget &monkey = widget(named("monkey", box)), &water = widget(named("water", box));
	Widget &item = widget(named("item", box));
	// The monkey may be in the middle of a hop, whose remaining moves would work against the
	// climb.
	monkey.stopActions();
	monkey.run(sequence(wait(before), moveTo(climbs, {monkey.at.x, sitting})));
	water.at.x = item.at.x;
	water.run(sequence(wait(before), ::show(), fadeOut(0.8f)));
	// Without a reward, or without an object for it, the monkey still climbs and the water still
	// fades, but no item is shown.
	auto object = reward ? createObj(reward->type, reward->id, reward->num) : nullptr;
	if (!object)
		return;
	IconItem icon(object);
	icon.ResetWidget(item);
	icon.ResetWidgetForName(::widget(item, named("name", box)));
	icon.ResetWidgetForNum(::widget(item, named("num", box)));
	item.setScale(0.01f);
	// The item grows once its monkey is up: after 0 + 0.5 seconds for the chosen box, after 1 +
	// 0.5 for the others.
	item.run(sequence(wait(before + climbs), ::show(), scaleTo(0.2f, 1)));
	if (!chosen)
		return;
	Widget &light = widget("light");
	light.at.x = item.at.x;
	light.setScale(0.01f);
	light.run(sequence(wait(climbs), ::show(), scaleTo(0.6f, 1)));
	// Runs beside the growing, so the light already turns while it is still hidden.
	light.run(forever(rotateBy(3, 360)));
}

// ---- the way out ----

void UI_grabResult::fightAgain()
{
	const MsgGrab &last = account<MsgGrab>();
	// Asks for the same fragment from the same opponent, as the account's data still names them.
	request(SEND_SNATCH, C_DO_SNATCH).i(last.curPlayerId).i(last.curPieceId).send();
	confirm();
}

// The arena and the treasures show what has changed; without the fragment the player is among its owners again.
void UI_grabResult::leave()
{
	confirm();
	if (over.fightType == arena)
		GameUIManager::returnToUI("UI_fight");
	else if (over.fightType == snatch && over.iswin == withFragment)
		GameUIManager::returnToUI("UI_grab");
	else if (auto treasures = GameUIManager::getUIFormByName("UI_grab"); treasures && over.fightType == snatch)
		treasures->recoverShow();
}
