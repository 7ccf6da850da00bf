#include "ScreenTest.h"

#include "Game/objs/Player.h"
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
	change([](devserver::Account &account) { account.exp = account.maxExp() - 1; });
	tap("bt_fenxiang");
	ASSERT_TRUE(opens("UI_lianzhanjiesuan"));
	shot("stage_sweep");
	EXPECT_LT(player().m_Stamina.getValue(), stamina);
	EXPECT_EQ(textOf("awardBoards/lvnum"), std::to_string(player().m_level));
	EXPECT_EQ(player().m_level, 81);
}
