/*
 * Plays the adventure and home screens by taps and passing frames and checks what opens, closes,
 * is shown and is asked for. The fixture puts a RecordingFront in the server's place, so a test
 * reads requests from it, while reach() prepares the stage progress and BattleStage moves the
 * clock. Account, player and progress are shared by all tests and are therefore reset before
 * MainUI opens. The tests at the end need no front: they try single widgets and helpers, with a
 * BattleStage of their own where frames matter.
 */
#include "battle/BattleStage.h"
#include "model/RecordingFront.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/RewardGrid.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Boards/UI_menu.h"
#include "Game/UI/forms.h"
#include "Game/UI/Home/MainUI.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_selectboss.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/Rows.h"
#include "message/ids/Fight.h"
#include "message/ids/Ui.h"
#include "message/MsgFight.h"
#include "message/UIMessage.h"
#include "platform/widget/ListView.h"
#include "platform/widget/LoadingBar.h"
#include "QyxConfig.h"

namespace {
// The screens of a stage battle without a server: what they ask for is written down.
class AdventureTest : public testing::Test
{
protected:
	AdventureTest()
	{
		registerForms();
		setFront(&server);
		resetAccount();
		player() = {};
		stageProgress().setAll({});
		open("MainUI");
	}
	// The front is a plain pointer to a member, so it is taken away before server is destroyed.
	// The stage, declared earlier, goes last and closes its screens without a front.
	~AdventureTest() override { setFront(nullptr); }

	// Every chapter before this one is cleared, and so many stages of it; the next stage is in the state that is given.
	void reach(int chapterId, int cleared, int next = ChapterState_First)
	{
		// The first chapter of the group: 70003 starts at 70000, but 71002 at 71001. So
		// reach(70003, 5) clears 70000 to 70002 and stages 1 to 5 of 70003, gives stage 6 the
		// state next and closes the rest.
		for (int id = chapterId - chapterId % 1000 + (chapterId > 71000); id <= chapterId; id++)
			for (int i = 1; getFuBenCfg(id)->stage(i); i++)
				stageProgress().ChapterSaveChange(id, i,
												  id < chapterId || i <= cleared ? ChapterState_Over
												  : i == cleared + 1			 ? next
																				 : ChapterState_Close);
		// Drops what was queued up to here, so that a test finds only what it causes itself.
		server.queued.clear();
	}

	// A tap on a widget of a screen, as its finger would.
	static void tap(const std::string &form, const std::string &name)
	{
		auto screen = GameUIManager::getUIFormByName(form);
		// A failed ASSERT leaves this helper, not the test that called it; the test runs on with
		// the failure recorded.
		ASSERT_TRUE(screen) << form;
		Widget *found = findWidget(*screen->layer, name);
		ASSERT_TRUE(found) << name;
		found->tap();
	}

	// Null when the form is closed or is no StageMap, so the result also serves as a check. The
	// pointer is not owned and must not be kept across a closing.
	static StageMap *map(const std::string &form = "UI_selectboss")
	{
		return dynamic_cast<StageMap *>(GameUIManager::getUIFormByName(form).get());
	}

	static std::string text(const std::string &form, const std::string &name)
	{
		return findWidget(*GameUIManager::getUIFormByName(form)->layer, name)->text();
	}

	// The bytes that a request with these values should carry, for comparison with the recorded
	// body.
	static std::string body(std::initializer_list<int> values)
	{
		ByteWriter out;
		for (int value : values)
			out.i(value);
		return out.bytes;
	}

	// Looks at the last request alone, so it has to be called before anything else is sent.
	bool sent(int command, std::initializer_list<int> values) const
	{
		return !server.sent.empty() && server.sent.back().command == command && server.sent.back().body == body(values);
	}

	BattleStage game;
	RecordingFront server;
};
}

TEST_F(AdventureTest, ABattleLeadsBackToTheMapWhereItStood)
{
	reach(70003, 5, ChapterState_Open);
	open("UI_selectboss", ChapterMap{70003, {0, -320}});
	tap("UI_selectboss", "boss6");
	game.pass(0.1f);
	// The widgets count from 1 and the request from 0: boss6 is asked for as 5.
	EXPECT_TRUE(sent(C_ASK_CHAPTER_INFO, {70003, 5}));

	beforeFight();
	EXPECT_FALSE(map());
	Fight_confirm();
	ASSERT_TRUE(map());
	EXPECT_EQ(map()->position(), (Point{0, -320}));
	Fight_confirm(); // a second time there is nothing to come back from
	// The home screen and one map. A third form would mean that the second confirmation had opened
	// the map again.
	EXPECT_EQ(GameUIManager::openForms().size(), 2u);
}

// The player tapped a stage of one map and then went to another by another road.
TEST_F(AdventureTest, ABattleLeadsBackToTheChapterItWasFoughtIn)
{
	reach(70003, 5);
	// Begins at 71001, so the progress just made in the 70000 group stays as it is.
	reach(71002, 2);
	// Leaves an older way back that the later request for 71002 has to replace.
	askStage(70003, 1);
	open("UI_jy_selectboss", ChapterMap{71002});
	askStage(71002, 1);
	beforeFight();
	EXPECT_FALSE(map("UI_jy_selectboss"));
	Fight_confirm();
	EXPECT_TRUE(map("UI_jy_selectboss"));
	EXPECT_FALSE(map("UI_selectboss"));
	EXPECT_EQ(mapOfChapter(73001), "UI_selectboss") << "only elite chapters have elite maps";
}

TEST_F(AdventureTest, AStageIsRevealedOnce)
{
	// One cleared stage makes stage 2 the next one. Opening the map must turn its Appear into
	// First, or the same stage would be revealed again at the next visit; stage 3 is closed and
	// stays hidden.
	reach(70001, 1, ChapterState_Appear);
	open("UI_selectboss", ChapterMap{70001});
	EXPECT_EQ(stageProgress().getChapterState(70001, 2), ChapterState_First);
	EXPECT_FALSE(findWidget(*map()->layer, "boss3")->visible);
}

TEST_F(AdventureTest, TheListLeadsToTheMapAndTheFirstVisitToTheLetter)
{
	reach(70004, 0);
	// The letter expected further down depends on this field being unset. If the tables change,
	// the test stops here and not at a puzzling timeout.
	ASSERT_FALSE(getFuBenCfg(70004)->tiaoguoweituo);
	open("UI_fubenSelect");
	tap("UI_fubenSelect", "70005"); // still locked
	EXPECT_TRUE(GameUIManager::isOpen("UI_fubenSelect"));

	tap("UI_fubenSelect", "70003"); // its last stages stand at the upper end
	game.pass(0.2f);
	ASSERT_TRUE(map());
	EXPECT_FALSE(GameUIManager::isOpen("UI_fubenSelect"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_weituo"));
	EXPECT_LT(map()->position().y, 0);
	// The map has been moved, but by no more than 790 - 1500 = -710.
	EXPECT_GE(map()->position().y, 790 - 1500);

	tap("UI_selectboss", "close");
	ASSERT_TRUE(GameUIManager::isOpen("UI_fubenSelect"));
	// A bare runner stands in for the story, so the test does not depend on what the content tells
	// at a first visit.
	CmdManager::getInstance().makeStory = [](const std::string &) { return std::make_unique<CmdRuner>(); };
	tap("UI_fubenSelect", "70004");
	ASSERT_TRUE(game.until([] { return GameUIManager::isOpen("UI_weituo"); }, 5));
	// Nothing of 70004 is cleared, so its map stands at its beginning.
	EXPECT_EQ(map()->position().y, 0);
}

// Two lines that nobody taps away stand for two to three seconds each.
TEST_F(AdventureTest, ANewStageSpeaksBeforeTheServerIsAsked)
{
	// Records like the usual front but really runs the scripts, which are what delays the request
	// here.
	struct : RecordingFront
	{
		void runScript(const std::string &path, FightData *wave) override { runContentScript(path, wave); }
	} telling;
	reach(70003, 6);
	open("UI_selectboss", ChapterMap{70003});
	setFront(&telling);
	auto asked = [&telling] { return !telling.sent.empty(); };
	tap("UI_selectboss", "boss7");
	// Two lines of at least two seconds take 4 s, so nothing may be asked within 3.9 s. The next
	// wait reaches 6.9 s, beyond the 6 s that two lines of three seconds need.
	EXPECT_FALSE(game.until(asked, 3.9f));
	ASSERT_TRUE(game.until(asked, 3));
	EXPECT_EQ(telling.sent.back().body, body({70003, 6}));

	telling.sent.clear();
	tap("UI_selectboss", "boss6"); // cleared: nothing more to say
	EXPECT_TRUE(game.until(asked, 0.1f));
	// telling is local to the test, so the front must point to the fixture's member again before
	// it goes.
	setFront(&server);
}

TEST_F(AdventureTest, APreparationShowsTheStageOfTheLastAnswer)
{
	// Of these values the board shows 6 of 10, and 90 seconds as 00:01:30. Once 91 seconds have
	// passed, the key carries its action instead of the time.
	StageInfo stage{70003, 2, 10, 4, 6, 90, {}};
	open("UI_mapfightzhunbei", stage);
	EXPECT_EQ(text("UI_mapfightzhunbei", "Label_865"), "6/10");
	EXPECT_EQ(text("UI_mapfightzhunbei", "bt_fenxiang"), "00:01:30");
	game.pass(91);
	EXPECT_EQ(text("UI_mapfightzhunbei", "bt_fenxiang"), "扫荡");

	// An answer about the same stage is taken into the open board, which stays open.
	stage.m_curnum = 5;
	auto shown = GameUIManager::getUIFormByName("UI_mapfightzhunbei");
	shown->take(stage);
	EXPECT_EQ(text("UI_mapfightzhunbei", "Label_865"), "5/10");
	EXPECT_FALSE(shown->closed());

	// An answer about another stage closes this board and a new one shows stage 3. shown still
	// owns the old board, which is why it can be asked whether it closed.
	stage.m_fightIndex = 3;
	shown->take(stage);
	EXPECT_TRUE(shown->closed());
	EXPECT_EQ(text("UI_mapfightzhunbei", "name"), getFuBenCfg(70003)->stage(3)->name);
	tap("UI_mapfightzhunbei", "bt_fenxiang");
	// Stage 3 is sent as 2, since requests count from 0.
	EXPECT_TRUE(sent(C_FIGHT_CHAPTER_FAST, {70003, 2}));
}

TEST_F(AdventureTest, ANewLevelFillsTheBarAndBeginsItOnceMore)
{
	player().m_level = 9;
	player().m_exp.setMaxValue(100);
	player().m_exp.setValue(30);
	// The screen gets level 7 and 80, while the player already stands at level 9 with 30 of 100.
	// At 1.5 s the bar is near 90 on its way to full, at 2.6 s the label has gone from 7 to 9, and
	// at 4.7 s the bar rests at 30. Two levels gained still fill it once.
	open("UI_zhandoushengli", StageVictory{{1, "", {}}, 7, 80});
	auto &bar = widget<LoadingBar>(*GameUIManager::getUIFormByName("UI_zhandoushengli")->layer, "LoadingBar_1883");
	game.pass(1.5f);
	EXPECT_NEAR(bar.percent(), 90, 2);
	EXPECT_EQ(text("UI_zhandoushengli", "lvnum"), "7");
	game.pass(1.1f);
	EXPECT_EQ(text("UI_zhandoushengli", "lvnum"), "9");
	game.pass(2.1f);
	EXPECT_FLOAT_EQ(bar.percent(), 30);
}

TEST_F(AdventureTest, AShortcutFromADefeatLeavesTheMapClosed)
{
	reach(70001, 1);
	// Asking for a stage notes a way back to its map; the shortcut below must not follow it.
	askStage(70001, 2);
	player().m_level = 34;
	openBattle({sampleWave()});
	// The battle has to be open first, or finding it closed at the end would prove nothing.
	ASSERT_TRUE(game.until([] { return GameUIManager::isOpen("FightLayer"); }, 5));
	open("UI_zhandoushibai", Defeat{});
	tap("UI_zhandoushibai", "bt_3");
	EXPECT_TRUE(GameUIManager::isOpen("UI_zhandoushibai")) << "jewels come later";
	tap("UI_zhandoushibai", "bt_4");
	EXPECT_FALSE(GameUIManager::isOpen("UI_zhandoushibai"));
	EXPECT_FALSE(GameUIManager::isOpen("FightLayer"));
	EXPECT_FALSE(map());
	EXPECT_EQ(server.sent.back().type, SEND_ACTIVITYS);
}

TEST_F(AdventureTest, ResultsCloseByThemselvesWhileTheExplorationGoesOn)
{
	account<AutoExplore>().autoLevel = 2;
	server.forms.insert("UI_discovery");
	open("UI_zhandoushengli", StageVictory{});
	tap("UI_zhandoushengli", "bt_sure");
	// The key does not close the result here; the time that passes next does, and then the next
	// step of the exploration is asked for.
	EXPECT_TRUE(GameUIManager::isOpen("UI_zhandoushengli"));
	game.pass(1.6f);
	EXPECT_FALSE(GameUIManager::isOpen("UI_zhandoushengli"));
	EXPECT_TRUE(server.last<NextExploreStep>());
}

TEST_F(AdventureTest, AChapterRewardIsClaimedOnceAndOnlyWhenEarned)
{
	int claims = 0;
	auto tapOk = [&] {
		open("UI_tongguanjiangli", ChapterReward{70001, {}, [&] { claims++; }});
		tap("UI_tongguanjiangli", "bt_ok");
		EXPECT_FALSE(GameUIManager::isOpen("UI_tongguanjiangli"));
	};
	// Two cleared stages are too few: the key closes the board but claims nothing. With six it
	// claims once.
	reach(70001, 2);
	tapOk();
	EXPECT_EQ(claims, 0);
	reach(70001, 6);
	tapOk();
	EXPECT_EQ(claims, 1);
	EXPECT_TRUE(sent(C_FIGHT_STAGE_REWARD, {70001}));
	// No server answers here, so the test itself marks the reward as taken. The third tap must
	// then leave the count at 1.
	stageProgress().ChapterSaveChange(70001, StageProgress::rewardSlot, ChapterState_Over);
	tapOk();
	EXPECT_EQ(claims, 1);
}

TEST_F(AdventureTest, AChoiceOfRewardsIsAnsweredEitherWay)
{
	RewardChoice choice{"请选择", 7, {{TYPE_GOLD, 0, 5}, {TYPE_PGOLD, 0, 5}}};
	open("UI_select_reward", choice);
	// Nothing is chosen yet, and so there is nothing to confirm.
	EXPECT_FALSE(findWidget(*GameUIManager::getUIFormByName("UI_select_reward")->layer, "btn_ok")->enabled);
	widget<ListView>(*GameUIManager::getUIFormByName("UI_select_reward")->layer, "listLayer").item(1)->tap();
	tap("UI_select_reward", "btn_ok");
	// The answer carries the 7 of the choice and the position of the reward counted from 0, so the
	// second one is 1.
	EXPECT_TRUE(sent(C_UI_REWARD_SELECT, {7, 1}));
	// Reads the flag and clears it in one go; otherwise the check after closing would still see
	// the wait of the first answer.
	EXPECT_TRUE(std::exchange(server.waiting, false));
	open("UI_select_reward", choice);
	tap("UI_select_reward", "closeBtn");
	// Closing is an answer too, with -1 for no reward, and nobody waits for a reply to it.
	EXPECT_TRUE(sent(C_UI_REWARD_SELECT, {7, -1}));
	EXPECT_FALSE(server.waiting);
}

// Whoever taps their way there is told; what a reply or the queue opens is passed over.
TEST_F(AdventureTest, AScreenThatTheGameLacksSaysSo)
{
	const std::string soon = "toast 即将开启，敬请期待";
	UICommandSet byReply("UI_nowhere", Nothing{});
	EXPECT_FALSE(GameUIManager::openForm(byReply));
	queueForm("UI_nowhere");
	game.pass(0.1f);
	// The unknown form must end its command as well, or everything queued behind it would be held
	// up.
	EXPECT_FALSE(BattleStage::queue().isRuning());
	EXPECT_FALSE(server.called(soon));
	EXPECT_FALSE(open("UI_nowhere"));
	EXPECT_TRUE(server.called(soon));
}

TEST_F(AdventureTest, AMenuDoesWhatIsTappedAndCloses)
{
	std::string done;
	createFamilyMenu("族务", {{"加为好友", [&] { done = "friend"; }}, {"逐出家族", [&] { done = "out"; }}});
	// The entries stand in the order they were given, so the last child of "bg" belongs to the
	// second one. Children are plain nodes, hence the cast before the tap.
	auto &last = *findWidget(*GameUIManager::getCurForm()->layer, "bg")->children().back();
	EXPECT_EQ(dynamic_cast<Widget &>(last).text(), "逐出家族");
	dynamic_cast<Widget &>(last).tap();
	EXPECT_EQ(done, "out");
	EXPECT_FALSE(GameUIManager::isOpen("UI_menu"));
}

// ---- the home screen ----

TEST_F(AdventureTest, EachKeyOfTheBarClosesTheBoardThatIsOpen)
{
	auto boards = [] {
		Node *bar = GameUIManager::getUIFormByName("MainUI")->layer->childByTag(MAIN_MENU_TAG);
		return std::string(bar->childByTag(MENU_BOARD1_TAG) ? "strengthen " : "") +
			   (bar->childByTag(MENU_BOARD2_TAG) ? "people" : "");
	};
	game.pass(0.1f);
	// The rows build on one another. Three taps on btn_risk leave its board open, closed and open;
	// btn_battle puts the other board in its place, and btn_main leaves none.
	for (auto [key, left] : {std::pair{"btn_risk", "strengthen "},
							 {"btn_risk", ""},
							 {"btn_risk", "strengthen "},
							 {"btn_battle", "people"},
							 {"btn_main", ""}}) {
		tap("MainUI", key);
		EXPECT_EQ(boards(), left) << key;
	}
	tap("MainUI", "btn_battle");
	game.pass(0.3f);
	// A finger put down away from the boards closes them too. It is still down afterwards, so the
	// touch has to be cancelled.
	game.stage.touches.press({320, 700});
	EXPECT_EQ(boards(), "");
	game.stage.touches.cancel();
}

TEST_F(AdventureTest, AWheelIsThereHoweverFastTheyAreSwapped)
{
	auto home = std::dynamic_pointer_cast<MainUI>(GameUIManager::getUIFormByName("MainUI"));
	home->changeUnbrella();
	game.pass(0.2f);
	// Comes 0.2 s after the first swap, to catch it under way. Two swaps lead back to the first
	// wheel.
	home->changeUnbrella();
	game.pass(1);
	Widget *stages = home->getUmbrellaBtn("fuben");
	EXPECT_TRUE(stages->shown());
	// The width is checked as well, because a wheel can count as shown and yet be shrunk to almost
	// nothing.
	EXPECT_GT(stages->windowRect().width, 50);
	EXPECT_FALSE(home->getUmbrellaBtn("jingjichang")->shown());
}

// The answer came late: the board opened at home, and the map was opened above it.
TEST_F(AdventureTest, APreparationUnderTheMapComesUpAnew)
{
	reach(70000, 1);
	StageInfo stage;
	stage.m_fubenId = 70000, stage.m_fightIndex = 1;
	open("UI_mapfightzhunbei", stage);
	open("UI_selectboss", ChapterMap{70000});
	// Looks the form up anew each time, since the answer may put another object in its place.
	auto board = [] { return GameUIManager::getUIFormByName("UI_mapfightzhunbei"); };
	// The map hides the board beneath it. Without this check the last line would hold even if
	// take() did nothing.
	ASSERT_FALSE(board()->layer->visible);
	board()->take(stage);
	EXPECT_TRUE(board()->layer->visible);
}

TEST(ListEffectTest, LeavesTheRowsWhereTheyBelong)
{
	BattleStage game;
	auto &list = game.stage.scene->make<ListView>();
	list.resize({600, 600});
	for (int i = 0; i < 3; i++)
		list.append(std::make_shared<Panel>(Size{600, 100}));
	Point home = list.item(1)->at;
	ListEffect(list);
	game.pass(0.1f);
	// The effects cut into one another on purpose. Had one taken a row's passing position for its
	// home, the row would end beside the place measured before the first effect.
	ListEffectCross(list);
	ListEffect(list);
	game.pass(3);
	EXPECT_EQ(list.item(1)->at, home);
}

TEST(RewardGridTest, TheBoardFitsTheRewards)
{
	std::vector<std::string> boards{"five", "eight", "more"};
	// The counts lie on both sides of each limit: five still fits the first board and six does
	// not, eight fits the second and nine does not. Zero rewards get the smallest board.
	for (auto [count, board] :
		 {std::pair{0, "five"}, {4, "five"}, {5, "five"}, {6, "eight"}, {8, "eight"}, {9, "more"}, {30, "more"}})
		EXPECT_EQ(pickLayout(size_t(count), boards), board) << count;
}

TEST(TabsTest, OneOfThemIsAlwaysChosenAndItsPageStaysAsItWas)
{
	BattleStage game;
	auto layer = std::make_shared<TouchLayer>();
	for (const char *name : {"cards", "stones"}) {
		auto &box = layer->make<CheckBox>();
		box.name = name;
		box.make<TextLabel>("").name = "other";
	}
	game.stage.scene->add(layer);
	std::vector<Node *> built;
	// Every page built is noted, so the size of built shows whether a page was made a second time.
	auto build = [&] { return built.emplace_back(&layer->make<Node>()); };
	Tabs tabs(*layer, {"cards", "stones"}, {build, build});
	tabs.select(0);
	auto &stones = widget<CheckBox>(*layer, "stones");
	EXPECT_TRUE(stones.childByName("other")->visible);
	stones.tap();
	// The chosen tab takes no touch, so a second tap cannot leave the row without a choice. Its
	// "other" label shows only while it is not chosen.
	EXPECT_TRUE(stones.selected && !stones.touchable && !stones.childByName("other")->visible);
	EXPECT_FALSE(widget<CheckBox>(*layer, "cards").selected);
	tabs.select(0);
	// There is no eighth tab: the call is passed over and the first page stays, with two pages
	// built in all.
	tabs.select(7);
	ASSERT_EQ(built.size(), 2u);
	EXPECT_TRUE(built[0]->visible && !built[1]->visible);
}

// A reply shortens the list, and another tab takes its place: neither may reach for rows that are gone.
TEST(RowsTest, KeepTheirRecords)
{
	BattleStage game;
	auto layer = std::make_shared<TouchLayer>();
	auto &place = layer->make<Panel>(Size{600, 600});
	place.name = "place";
	game.stage.scene->add(layer);
	std::vector<std::string> filled, tapped;
	Rows<std::string> names(*layer, "place", "ui_fuben_list",
							[&](Widget &, const std::string &name) { filled.push_back(name); });
	names.onTap([&](const std::string &name) { tapped.push_back(name); });
	names.whenEmpty("nobody");
	names.show({"Lan", "Miren"});
	// Keeps hold of a row that the next, shorter list no longer has. Tapping it later must add
	// nothing to tapped.
	Ref second = names.list().row(1);
	second->tap();
	names.show({"Garu"});
	EXPECT_EQ(filled, (std::vector<std::string>{"Lan", "Miren", "Garu"}));
	second->tap();
	EXPECT_EQ(tapped, std::vector<std::string>{"Miren"});
	names.show({});
	EXPECT_TRUE(names.list().childByName("emptyLine"));

	names.show({"Lan", "Miren"});
	filled.clear();
	std::vector<int> counted;
	// The name moves from the panel to the list itself, so the second Rows takes over the very
	// list that the first one filled.
	place.name = "";
	names.list().name = "place";
	Rows<int> numbers(*layer, "place", "ui_fuben_list",
					  [&](Widget &, int number, int index) { counted.push_back(number + index); });
	numbers.show({7, 8, 9});
	EXPECT_TRUE(filled.empty());
	// Number plus index: 7 + 0, 8 + 1, 9 + 2. That filled stayed empty shows that the earlier
	// filler is no longer called.
	EXPECT_EQ(counted, (std::vector<int>{7, 9, 11}));
}
