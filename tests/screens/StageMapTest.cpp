/*
 * Follows the way from the chapter map to a stage, and checks where the map stands when it opens.
 * One test sweeps a stage on the server; the other writes progress straight into the client.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/UI/MapFight/StageFigure.h"
#include "Game/UI/MapFight/StageRoad.h"

using StageMapTest = ScreenTest;

TEST_F(StageMapTest, LeadsToAStageAndSweepsIt)
{
	open("UI_selectboss", ChapterMap{70000});
	shot("stage_map");
	int stamina = player().m_Stamina.getValue();
	tap("boss1");
	ASSERT_TRUE(opens("UI_mapfightzhunbei"));
	shot("stage_preparation");
	// One point short of the next level, so whatever experience the sweep brings must raise it to
	// 81.
	change([](devserver::Account &account) { account.exp = account.maxExp() - 1; });
	tap("bt_fenxiang");
	ASSERT_TRUE(opens("UI_lianzhanjiesuan"));
	shot("stage_sweep");
	EXPECT_LT(player().m_Stamina.getValue(), stamina);
	EXPECT_EQ(textOf("awardBoards/lvnum"), std::to_string(player().m_level));
	EXPECT_EQ(player().m_level, 81);
}

// However the map was left, the stage that comes next stands in it with its arrow.
TEST_F(StageMapTest, ShowsTheArrowAboveTheNextStage)
{
	constexpr int chapter = 70005;
	for (int stage : {3, 7, 10}) {
		// The stage is marked as the next one for this round only, and set to over at its end,
		// before a later stage takes its turn.
		stageProgress().ChapterSaveChange(chapter, stage, ChapterState_First);
		open("UI_selectboss", ChapterMap{chapter, {}});
		auto screen = GameUIManager::getUIFormByName("UI_selectboss");
		Rect map = screen->getWidget("bgmap")->windowRect();
		auto &figure = static_cast<StageFigure &>(*screen->getWidget("boss" + std::to_string(stage)));
		// The arrow's top is turned into window coordinates first, since the map's rectangle is in
		// those too.
		EXPECT_LT(figure.toWindow({0, figure.arrowTop()}).y, map.y + map.height) << stage;
		screen->closeForm();
		stageProgress().ChapterSaveChange(chapter, stage, ChapterState_Over);
	}
}
