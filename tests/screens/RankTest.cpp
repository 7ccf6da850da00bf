/*
 * Opens the ranking through a request, switches its tabs and checks that the list agrees with the
 * three places above it. The strongest power is worked out from the server's world, so the
 * client's list isn't only measured against itself.
 */
#include "OtherTime.h"
#include "ScreenTest.h"

#include "message/ids/Ranking.h"
#include "message/Request.h"
#include "Neighbour.h"

using RankTest = ScreenTest;

TEST_F(RankTest, ShowsPlayersAndFamilies)
{
	request(SEND_RANKING, C_RANKING_BP).send();
	ASSERT_TRUE(opens("UI_paihangbang"));
	shot("ranking");
	EXPECT_FALSE(textOf("lb_paiming").ends_with("未上榜"));
	// Kept until the end, to see that coming back to this tab brings back the same winner.
	std::string best = textOf("place1/winner");
	EXPECT_EQ(textOf("list/name"), best);
	int strongest = 0;
	changeWorld([&](devserver::World &world) {
		for (int each : devserver::everybody(world))
			strongest = std::max(strongest, devserver::neighbour(world, each)->power);
	});
	EXPECT_EQ(textOf("list/power"), std::to_string(strongest));
	tap("select_jiazu");
	shot("ranking_families");
	EXPECT_TRUE(textOf("lb_paiming").ends_with("未加入家族"));
	EXPECT_TRUE(textOf("lb_jifen").ends_with("无"));
	EXPECT_EQ(textOf("familyList/name"), textOf("place1/winner"));
	tap("select_zhandouli");
	EXPECT_EQ(textOf("place1/winner"), best);
}

TEST_F(RankTest, ShowsThoseWhoFightAndClimb)
{
	OtherTime noon(12, 0); // in the contest's first hour nobody has points
	request(SEND_RANKING, C_RANKING_YTOWER).send();
	ASSERT_TRUE(opens("UI_paihangbang"));
	shot("ranking_tower");
	EXPECT_EQ(textOf("list/lb_info_txt"), "爬塔层数");
	for (const char *tab : {"select_zhandianfeng", "select_jingjichang"}) {
		tap(tab);
		shot(std::string("ranking_") + tab);
		EXPECT_EQ(textOf("list/name"), textOf("place1/winner"));
		// Two empty texts would also be equal, so the name must be there as well.
		EXPECT_NE(textOf("list/name"), "");
	}
	// The loop ended on select_jingjichang, so this text belongs to that tab.
	EXPECT_NE(textOf("lb_jifen").find("当前荣誉"), std::string::npos);
}
