/*
 * Plays the game through taps and drags on a Road, judging where it stands by the topmost form and
 * the client's own data. playUntil() repeats act(): a guide comes first, then a round of training
 * if one is wanted, else the next step towards a battle. A defeat met in fightOn() asks for that
 * training. train() walks from screen to screen through go() and goRow(), whose false means that a
 * key is missing or a guide has come up; a round broken off this way starts again from its
 * beginning at a later turn.
 */
#include "Beginner.h"

#include "Game/Cons/Levels.h"
#include "Game/Fight/FightSpeed.h"
#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/GuideObj.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/TeamForm/LineUpPage.h"
#include "message/Account.h"
#include "message/MsgHelp.h"
#include "message/RedDots.h"

static std::string top() { return GameUIManager::getCurForm() ? GameUIManager::getCurForm()->name : ""; }

static bool isGuided() { return GameUIManager::isOpen("GuideLayer") || GameUIManager::isOpen("UI_openguide"); }

void Beginner::shot(const std::string &name) { road.shot("beginner_" + name); }

void Beginner::arrive()
{
	road.tap("bt_ok", 60); // installs the update
	ASSERT_TRUE(road.opens("UI_cover"));
	road.play(1.5f);
	road.signUp();
	ASSERT_TRUE(road.watches({"UI_selectrole"}, 500));
	road.play(6);
	road.tap("item_1");
	road.tap("button_ok");
	ASSERT_TRUE(road.opens("MainUI"));
	road.play(2);
}

bool Beginner::playUntil(const std::function<bool()> &reached)
{
	constexpr int patience = 60;
	int64_t before = 0;
	for (int idle = 0; !reached(); idle++) {
		act();
		road.settle();
		// Progress as one number: level 12 with 340 experience, 90 places shown and no defeat
		// gives 12034090. Whatever changes it, a defeat too, starts the count of idle rounds anew;
		// 60 in a row without a change end the run.
		int64_t now = player().m_level * 1'000'000 + player().m_exp.getValue() * 100 + pointedAt + defeats;
		if (now != std::exchange(before, now))
			idle = 0;
		if (idle == patience || testing::Test::HasFailure()) {
			shot("stuck");
			return false;
		}
	}
	return true;
}

void Beginner::act()
{
	if (follow())
		return;
	// A battle is played to its end before any training. While train() returns false the wish
	// stays, so the round is tried again.
	if (wantsToTrain && top() != "FightLayer")
		wantsToTrain = !train();
	else
		fightOn();
}

// Taps where the hand points, or the key of the notice that announces a guide. False when she asks for nothing.
bool Beginner::follow()
{
	if (!isGuided())
		return false;
	// Counting from 100 keeps three digits for the first 900 places, so the pictures sort in the
	// order of play.
	std::string number = std::to_string(100 + pointedAt);
	if (GameUIManager::isOpen("UI_openguide")) {
		road.play(1);
		shot(number + "_notice");
		road.tap("bt_go");
		return true;
	}
	auto overlay = std::dynamic_pointer_cast<GuideLayer>(GameUIManager::getTopUIFormByName("GuideLayer"));
	std::optional<Point> where;
	// The layer can be open before it points anywhere, so this waits until it names a place,
	// closes, or 20 seconds are over.
	road.until([&] { return overlay->closed() || (where = overlay->awaited()); }, 20);
	road.play(0.3f);
	// Asked again after the pause, as the place may have moved or gone by then. Without one
	// nothing is tapped, and the next turn of act() looks again.
	if (where && (where = overlay->awaited())) {
		shot(number + "_" + std::to_string(player().curGuideId));
		pointedAt++;
		road.touch(*where);
	}
	return true;
}

// ---- fighting ----

void Beginner::skipBattle()
{
	auto over = [] { return top() != "FightLayer"; };
	for (int lines = 0; lines < 200 && !over(); lines++) {
		if (!FightSpeed::canSkip || !Finger::shown("skip"))
			road.touch({636, 500}); // somebody speaks
		else
			road.tap("skip");
		road.hurry(0.5f);
	}
	road.hurry(3);
}

void Beginner::fightOn()
{
	static const std::map<std::string, const char *> ways = {
		{"MainUI", "fuben"}, {"UI_mapfightzhunbei", "bt_sure"}, {"UI_zhandoushengli", "bt_sure"},
		{"UI_weituo", "ok"}, {"UI_tongguanjiangli", "bt_ok"},	{"UI_common_board", "btn_ok"}};
	if (top() == "FightLayer")
		return skipBattle();
	// Commands that run while a battle lies open beneath another form aren't heard out here; the
	// form above is dealt with instead.
	if (CmdManager::getInstance().isRuning() && !GameUIManager::isOpen("FightLayer")) { // somebody tells a story
		road.hearOut();
		return road.settle();
	}
	std::string form = top();
	if (form == "UI_zhuanju" || form == "UI_topboard")
		return road.play(1);
	if (form == "UI_fubenSelect")
		return enterChapter();
	if (form == "UI_selectboss")
		return enterStage();
	if (form == "UI_zhandoushibai") {
		shot("defeat_" + std::to_string(++defeats));
		// A victory below breaks the row: lost, lost, won, lost leaves mostInARow at 2.
		mostInARow = std::max(mostInARow, ++inARow);
		wantsToTrain = true;
		return road.tap("bt_sure");
	}
	if (form == "UI_zhandoushengli")
		inARow = 0;
	if (form == "MainUI" && !Finger::shown("fuben"))
		return road.tap("duizhan"); // turns to the other wheel
	// Where the form has no entry, or its key is out of reach, one of the usual closing keys is
	// tried, and at last a touch that moves speech on.
	auto way = ways.find(form);
	if (way == ways.end() || !tapOneOf({way->second}))
		if (!tapOneOf({"close", "bt_close", "bt_ok", "btn_main"}))
			road.touch({636, 500});
}

// The newest one that is open.
void Beginner::enterChapter()
{
	// Goes up while the first stage of the next chapter isn't closed: with 70001 open and 70002
	// closed it stops at 70001.
	int chapter = 70000;
	while (stageProgress().getChapterState(chapter + 1, 1) > ChapterState_Close)
		chapter++;
	// An unclaimed reward goes before new battles: with 70001 open and the reward of 70000 still
	// waiting, 70000 is entered again, where enterStage() fetches it.
	if (chapter > 70000 && !stageProgress().IsStageRewardOver(chapter - 1))
		chapter--;
	road.play(0.5f);
	road.find(std::to_string(chapter));
	road.tap(std::to_string(chapter));
}

void Beginner::enterStage()
{
	int chapter = GameUIManager::getCurForm()->given<ChapterMap>().m_fubenId;
	for (int stage = 1; stage <= StageProgress::stages; stage++) {
		int state = stageProgress().getChapterState(chapter, stage);
		std::string figure = "boss" + std::to_string(stage);
		if (state <= ChapterState_Close || state == ChapterState_Over || !Finger::shown(figure))
			continue;
		road.find(figure);
		return road.tap(figure);
	}
	// Reached when no stage is left to fight here: claims the reward if it waits, else leaves the
	// map.
	bool waits = stageProgress().IsStageOver(chapter) && !stageProgress().IsStageRewardOver(chapter);
	road.tap(waits ? "bt_tongguanjiangli" : "close");
}

// ---- training ----

constexpr int mostTaps = 12; // on one key, whatever it promises

// False when the tutorial has something to say meanwhile.
bool Beginner::train() { return takeRewards() && recruit() && fillTeam() && raisePartners() && goHome(); }

bool Beginner::takeRewards()
{
	// A missing key counts as nothing to take; only a guide breaks the round off.
	if (!goHome() || !go("upBtn113"))
		return !isGuided();
	auto waits = [] {
		// Only the head of the list is looked at, so the claims end with the first task there that
		// isn't ready.
		const auto &tasks = account<MsgHelp>().dailyTasks;
		return !tasks.empty() && tasks.front().taskGetState == TASK_READY;
	};
	for (int claims = 0; claims < mostTaps && waits(); claims++) {
		if (!go("bt_go"))
			return false;
		road.until([] { return top() == "UI_getitem"; }, 3);
	}
	closeRewards();
	return takeGifts(RD_GIFT_LOGIN, "bt_1") && takeGifts(RD_GIFT_LEVEL, "bt_3");
}

// Follows a red dot.
bool Beginner::takeGifts(RedDot dot, const std::string &entry)
{
	if (!account<RedDots>().lit(dot))
		return true;
	if (!goHome() || !go("upBtn115") || !go(entry))
		return false;
	road.play(1);
	// Running out of rows merely ends the loop. Whether the visit succeeded depends on the guide
	// alone.
	for (size_t row = 0; account<RedDots>().lit(dot) && goRow("btn_get", row); row++)
		road.play(0.5f);
	return !isGuided();
}

// What costs nothing: the free draws, and bronze scrolls.
bool Beginner::recruit()
{
	constexpr int openLevel = 5;
	if (player().m_level < openLevel)
		return true;
	if (!goHome() || !go("btn_shop"))
		return false;
	road.play(1);
	auto has = [] { return player().getItemNum(bronzeScroll) > 0; };
	// The first name is a label that shows while the draw is free, the second the key that draws.
	// An empty first name means that bronze scrolls are counted instead.
	for (auto [free, key] : {std::pair("info4", "enlist2"), {"info5", "enlist3"}, {"", "enlist1"}})
		for (int draws = 0; draws < mostTaps && (*free ? Finger::shown(free) != nullptr : has()); draws++) {
			if (!go(key) || !road.until([] { return Finger::shown("close") && top() == "UI_shop_enlistEffect"; }, 20))
				return false;
			road.play(2);
			if (!go("close"))
				return false;
		}
	return true;
}

// Whether the place is free, or somebody of a better grade waits for one.
static bool isWorthAChange(int slot)
{
	auto fighter = player().getCardByPos(slot);
	return !fighter || std::any_of(player().m_cardList.begin(), player().m_cardList.end(), [&](auto &card) {
		bool fights = false;
		// Compared by m_dataId, so another card of somebody who already fights isn't taken for a
		// better one.
		for (int other = 0; other < 6; other++)
			if (auto mate = player().getCardByPos(other))
				fights |= mate->m_dataId == card->m_dataId;
		return !fights && card->getQuality() > fighter->getQuality();
	});
}

bool Beginner::fillTeam()
{
	if (!goHome() || !go("btn_army"))
		return false;
	road.play(1);
	for (int slot = 0; slot < 6 && player().m_level >= openOpsLevel[size_t(slot)]; slot++) {
		// The pages are turned one at a time, from x 560 to x 100, so the slots have to be visited
		// in order and none may be left out.
		if (slot > 0) {
			road.play(1); // what the server says covers the page for a moment
			road.drag(Point{560, 500}, Point{100, 500});
		}
		road.play(1);
		if (isWorthAChange(slot) && !choosePartner(slot))
			return false;
		if (player().getCardByPos(slot) && (!go("page" + std::to_string(slot) + "/oneKey") || !strengthenGear(slot)))
			return false;
	}
	return true;
}

// The first in the list who may.
bool Beginner::choosePartner(int slot)
{
	// A free place leads straight to the list; a taken one first needs the key for a change.
	bool taken = player().getCardByPos(slot) != nullptr;
	if (!go("soldierImage" + std::to_string(slot)) || (taken && !go("btn_change")))
		return false;
	// A tap that is accepted closes the list; while it stays open, the next row is tried. With no
	// row left the list is closed and the place stays as it was.
	for (size_t row = 0; top() == "UI_team_assistList"; row++)
		if (!goRow("btn_go", row))
			return go("close");
	return !isGuided();
}

// What the one key has put on goes on the anvil.
bool Beginner::strengthenGear(int slot)
{
	road.play(1); // a notice takes the touches for a moment
	for (int place = 0; place < 4; place++) {
		const std::string key = "page" + std::to_string(slot) + "/equip" + std::to_string(place);
		auto worn = [=] { return std::dynamic_pointer_cast<Equip>(gearAt(player(), slot, place)); };
		// Passes over an empty place, gear at twice the player's level, and gear whose curMoney
		// the gold doesn't cover three times: at level 10, gear of level 20 is left alone, and a
		// curMoney of 500 asks for 1500 gold.
		if (!worn() || worn()->m_level >= 2 * player().m_level || player().m_gold < 3 * worn()->curMoney)
			continue;
		if (!go(key) || !go("btn_strengthen") || !go("btn_auto_up"))
			return false;
		road.play(3);
		if (!go("close"))
			return false;
	}
	return true;
}

// A label that doesn't begin with a number reads as 0.
static int number(const std::string &label) { return std::atoi(Finger::textOf(label).c_str()); }

// From the top of the list, where those are who fight.
bool Beginner::raisePartners()
{
	if (!goHome() || !go("btn_risk") || !go("btn_1"))
		return false;
	for (size_t row = 0; row < 6 && player().getCardByPos(int(row)); row++) {
		if (!goRow("btn_levelUp", row))
			return false;
		auto mayRise = [] {
			return number("curLevel") < player().m_level && number("silverCost") <= number("silverNum") &&
				   number("soulCost") <= number("soulNum");
		};
		for (int lessons = 0; lessons < mostTaps && mayRise(); lessons++) {
			if (!go("btn_up_5"))
				return false;
			road.play(2);
		}
		if (!go("close") || !advance(row))
			return false;
	}
	return true;
}

bool Beginner::advance(size_t row)
{
	constexpr int openLevel = 4;
	if (player().m_level < openLevel)
		return true;
	if (!goRow("btn_gradeUp", row))
		return false;
	if (top() != "UI_team_soldierAdvanced") // nobody who ever will
		return true;
	auto enoughPills = [] {
		// "12/10" allows a step, "8/10" doesn't, and a text without both numbers counts as not
		// enough.
		int held = 0, needed = 0;
		return std::sscanf(Finger::textOf("resNum").c_str(), "%d/%d", &held, &needed) == 2 && held >= needed;
	};
	for (int steps = 0; steps < 2 && enoughPills(); steps++) { // the silver may not reach
		if (!go("btn_gradeUp"))
			return false;
		road.play(8); // it is celebrated
	}
	return go("close");
}

// ---- his finger ----

static void gather(Node &node, const std::string &name, std::vector<Node *> &found)
{
	// A hidden node hides all that lies beneath it, so its children aren't searched.
	for (auto &child : node.children())
		if (child->visible) {
			if (child->name == name)
				found.push_back(child.get());
			gather(*child, name, found);
		}
}

// What was given is shown whenever it comes.
void Beginner::closeRewards()
{
	// A recorded failure ends the loop, which would otherwise go on for as long as the board stays
	// open.
	while (!isGuided() && top() == "UI_getitem" && !testing::Test::HasFailure()) {
		road.tap("close");
		road.settle();
	}
}

// Taps a key. False when there is none, or when the tutorial comes in between.
bool Beginner::go(const std::string &key)
{
	closeRewards();
	if (isGuided() || !Finger::shown(key))
		return false;
	road.tap(key);
	road.settle();
	return !isGuided();
}

// The same for the nth key of that name on the topmost screen, from 0.
bool Beginner::goRow(const std::string &key, size_t row)
{
	closeRewards();
	std::vector<Node *> found;
	gather(*GameUIManager::getCurForm()->layer, key, found);
	if (isGuided() || row >= found.size())
		return false;
	// The largest y comes first, as y grows upwards: keys at 700, 560 and 420 become rows 0, 1 and
	// 2.
	std::ranges::sort(found, std::greater(), [](Node *node) { return node->windowRect().y; });
	Rect place = found[row]->windowRect();
	road.touch({place.x + place.width / 2, place.y + place.height / 2});
	road.settle();
	return !isGuided();
}

bool Beginner::tapOneOf(std::initializer_list<const char *> keys)
{
	// The order of the keys is their rank: only the first one within reach is tapped.
	for (const char *key : keys)
		if (Finger::reaches(key)) {
			road.tap(key);
			return true;
		}
	return false;
}

bool Beginner::goHome()
{
	// Gives up after ten steps, or at once when a guide comes up.
	for (int steps = 0; steps < 10 && !isGuided(); steps++) {
		closeRewards();
		if (top() == "MainUI")
			return true;
		if (!tapOneOf({"btn_main", "close", "bt_close", "bt_ok", "bt_sure"}))
			road.touch({636, 500});
		road.settle();
	}
	return false;
}
