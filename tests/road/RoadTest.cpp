/*
 * Takes the client through a player's first session on a Road and checks between the steps what
 * the player has reached. The steps share that Road, and each starts from the screen the one
 * before has left, so they work only in the order in which the first test calls them. A fatal
 * assertion leaves just the step it stands in, which is why the calls are wrapped in
 * ASSERT_NO_FATAL_FAILURE. The last test hands the road to a Beginner instead, who finds his own
 * way to the end of the third chapter.
 */
#include "Beginner.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "sdk/sdk.h"

// The whole road: first start, update, new account, opening battle, role, home, the first stages, a defeat, a sweep,
// the chapter's reward, out and in again. Once for each shape of window.
class RoadTest : public testing::TestWithParam<int>
{
protected:
	void reachTitle();
	void makeAccount();
	void makeRole();
	void reachMap();
	void fight(const std::string &stage, const std::string &picture);
	void sweep();
	void closeLevelUp(const std::string &picture);
	void claimChapter();
	void loseInSecondChapter();

	Road road{GetParam()};
};

void RoadTest::reachTitle()
{
	road.play(1.5f);
	road.shot("01_title_animation");
	ASSERT_TRUE(road.until([&] { return road.shown("bt_ok") != nullptr; }));
	road.play(1);
	road.shot("02_update");
	road.tap("bt_ok");
	ASSERT_TRUE(road.opens("UI_cover"));
	road.play(1.5f);
	road.shot("03_title");
}

void RoadTest::makeAccount()
{
	road.tap("bt_xuanqu");
	road.play(0.5f);
	road.shot("04_servers");
	road.tap("item_1");
	road.signUp();
}

void RoadTest::makeRole()
{
	ASSERT_TRUE(road.opens("FightLayer"));
	road.play(5);
	road.shot("06_opening_battle");
	ASSERT_TRUE(road.watches({"UI_selectrole"}, 400));
	// The title card still covers the choice of roles: it is photographed now, and the first role
	// is tapped only five seconds later.
	road.play(0.8f);
	road.shot("07_title_card");
	road.play(5);
	road.tap("item_1");
	road.play(0.5f);
	road.shot("08_partners");
	road.tap("button_ok");
	ASSERT_TRUE(road.opens("MainUI"));
	road.play(2);
	road.shot("09_home");
}

void RoadTest::reachMap()
{
	road.tap("fuben");
	ASSERT_TRUE(road.opens("UI_fubenSelect"));
	road.play(1);
	road.shot("10_chapters");
	road.tap("70000");
	ASSERT_TRUE(road.opens("UI_selectboss"));
	road.play(2);
	road.shot("11_map");
}

// From a stage's figure on the map to the result of its battle, and back to the map.
void RoadTest::fight(const std::string &stage, const std::string &picture)
{
	road.hearOut();
	road.find(stage);
	road.tap(stage);
	ASSERT_TRUE(road.watches({"UI_mapfightzhunbei"}, 60));
	road.play(1);
	road.shot(picture + "_preparation");
	road.tap("bt_sure");
	ASSERT_TRUE(road.opens("FightLayer"));
	road.play(6);
	road.shot(picture + "_fight");
	// Either result ends the wait, as the same steps serve a won and a lost battle. The caller
	// tells them apart by the state of the stage.
	ASSERT_TRUE(road.watches({"UI_zhandoushengli", "UI_zhandoushibai"}, 300));
	road.play(4);
	// A new level is announced over the result and has to be closed before the result's own key is
	// tapped.
	ASSERT_NO_FATAL_FAILURE(closeLevelUp(picture));
	road.shot(picture + "_result");
	road.tap("bt_sure");
	ASSERT_TRUE(road.watches({"UI_selectboss"}, 30));
	road.play(1);
}

void RoadTest::sweep()
{
	road.tap("boss1");
	ASSERT_TRUE(road.opens("UI_mapfightzhunbei"));
	road.play(1);
	road.tap("bt_fenxiang");
	ASSERT_TRUE(road.opens("UI_lianzhanjiesuan"));
	road.play(2);
	ASSERT_NO_FATAL_FAILURE(closeLevelUp("14_sweep"));
	road.shot("14_sweep");
	road.tap("bt_sure");
	road.play(1);
	// fight() starts from the map, so what still lies over it is closed too.
	road.tap("close");
	road.play(1);
}

void RoadTest::closeLevelUp(const std::string &picture)
{
	// Not every battle brings a new level, so a missing board is no failure.
	if (!GameUIManager::isOpen("UI_shengji"))
		return;
	road.shot(picture + "_level_up");
	road.tap("close");
	road.play(1);
	ASSERT_FALSE(GameUIManager::isOpen("UI_shengji"));
}

void RoadTest::claimChapter()
{
	road.hearOut();
	road.shot("15_new_chapter");
	road.play(4);
	road.tap("bt_tongguanjiangli");
	ASSERT_TRUE(road.opens("UI_tongguanjiangli"));
	road.play(1);
	road.shot("16_chapter_reward");
	road.tap("bt_ok");
	road.play(2);
	road.shot("17_rewards");
}

// The second chapter opens with its story; it is too much for one partner who was never trained.
void RoadTest::loseInSecondChapter()
{
	// The first tap closes the rewards that claimChapter() has left open, the second the map,
	// which leads back to the chapters.
	road.tap("close");
	road.play(1);
	road.tap("close");
	ASSERT_TRUE(road.until([] { return GameUIManager::getCurForm()->name == "UI_fubenSelect"; }));
	road.play(1);
	road.shot("18_two_chapters");
	road.tap("70001");
	ASSERT_TRUE(road.until([&] { return road.shown("skip") != nullptr; }));
	road.play(6);
	road.shot("19_story");
	road.tap("skip");
	ASSERT_TRUE(road.opens("UI_weituo"));
	road.play(2);
	road.shot("20_letter");
	road.tap("ok");
	ASSERT_NO_FATAL_FAILURE(fight("boss1", "21_defeat"));
	// fight() accepts a victory as well, so only this shows that the battle was lost.
	EXPECT_NE(stageProgress().getChapterState(70001, 1), ChapterState_Over);
}

TEST_P(RoadTest, FromTheFirstStartToTheFirstChapterAndBack)
{
	ASSERT_NO_FATAL_FAILURE(reachTitle());
	ASSERT_NO_FATAL_FAILURE(makeAccount());
	ASSERT_NO_FATAL_FAILURE(makeRole());
	EXPECT_EQ(player().m_level, 1);
	// Has to be fatal, since the next line reads the card through this pointer.
	ASSERT_TRUE(player().getCardByPos(0));
	EXPECT_EQ(player().getCardByPos(0)->m_dataId, 13100);

	ASSERT_NO_FATAL_FAILURE(reachMap());
	ASSERT_NO_FATAL_FAILURE(fight("boss1", "12_stage1"));
	EXPECT_EQ(stageProgress().getChapterState(70000, 1), ChapterState_Over);
	ASSERT_NO_FATAL_FAILURE(sweep());
	for (int stage = 2; stage <= 6; stage++)
		ASSERT_NO_FATAL_FAILURE(fight("boss" + std::to_string(stage), "13_stage" + std::to_string(stage)));
	EXPECT_TRUE(stageProgress().IsStageOver(70000));
	ASSERT_NO_FATAL_FAILURE(claimChapter());
	EXPECT_TRUE(stageProgress().IsStageRewardOver(70000));

	ASSERT_NO_FATAL_FAILURE(loseInSecondChapter());

	// Copied before the logout empties the player. The empty card list below shows that it did, so
	// the name compared at the end has come from the server again.
	std::string name = player().m_name;
	sdk_logout();
	ASSERT_TRUE(road.opens("UI_cover"));
	EXPECT_EQ(player().m_cardList.size(), 0u);
	road.play(2);
	// The account has its role by now, so the login leads straight home, without the opening
	// battle.
	road.tap("bt_ok");
	ASSERT_TRUE(road.opens("MainUI"));
	road.play(2);
	road.shot("22_home_again");
	EXPECT_EQ(player().m_name, name);
}

// Heights of a window 640 wide. Road::shot() adds the height to a picture's name except at 960, so
// the three runs don't overwrite each other's pictures.
INSTANTIATE_TEST_SUITE_P(Windows, RoadTest, testing::Values(960, 1136, 853),
						 [](const auto &height) { return std::to_string(height.param); });

// Without a word from the guide, too, whoever trains after a defeat gets on.
TEST(LongRoad, LeadsToTheEndOfTheThirdChapter)
{
	// Guides are off unless the second argument asks for them.
	Road road;
	Beginner beginner{road};
	ASSERT_NO_FATAL_FAILURE(beginner.arrive());
	ASSERT_TRUE(beginner.playUntil([] { return stageProgress().IsStageRewardOver(70002); }));
	EXPECT_LE(beginner.mostInARow, 5);
}
