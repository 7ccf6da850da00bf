#include "ScreenTest.h"

#include "message/Request.h"

using RankTest = ScreenTest;

TEST_F(RankTest, ShowsPlayersAndFamilies)
{
	request(SEND_RANKING, C_RANKING_BP).send();
	ASSERT_TRUE(opens("UI_paihangbang"));
	shot("ranking");
	EXPECT_FALSE(textOf("lb_paiming").ends_with("未上榜"));
	std::string best = textOf("place1/winner");
	EXPECT_EQ(textOf("list/name"), best);
	tap("select_jiazu");
	shot("ranking_families");
	EXPECT_TRUE(textOf("lb_paiming").ends_with("未加入家族"));
	EXPECT_TRUE(textOf("lb_jifen").ends_with("无"));
	EXPECT_EQ(textOf("familyList/name"), textOf("place1/winner"));
	tap("select_zhandouli");
	EXPECT_EQ(textOf("place1/winner"), best);
}
