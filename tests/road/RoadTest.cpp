#include "Road.h"

#include "Game/objs/Player.h"

// From the first start to the home screen: an update, a new account, a role.
static void reachHome(Road &road)
{
	road.play(3);
	road.shot("01_title_animation");
	ASSERT_TRUE(road.until([&] { return road.visible("bt_ok") != nullptr; }));
	road.shot("02_update");
	road.tap("bt_ok");
	ASSERT_TRUE(road.opens("UI_cover"));
	road.play(1.5f);
	road.shot("03_title");

	road.tap("bt_xuanqu");
	road.play(0.5f);
	road.shot("04_servers");
	road.tap("item_1");
	road.tap("bt_zhanghao");
	road.tap("bt_zhuce");
	road.write("l_zhanghao", "tester");
	road.write("l_mima", "secret");
	road.write("l_mimaqueren", "secret");
	road.shot("05_register");
	road.tap("bt_ok");

	ASSERT_TRUE(road.opens("FightLayer"));
	road.play(5);
	road.shot("06_opening_battle");
	ASSERT_TRUE(road.watches("UI_selectrole", 400));
	road.play(0.8f);
	road.shot("07_title_card");
	road.play(5);
	road.play(1);
	road.tap("item_1");
	road.shot("08_partners");
	road.tap("button_ok");
	ASSERT_TRUE(road.opens("MainUI"));
	road.play(2);
	road.shot("09_home");
}

TEST(RoadTest, FromTheFirstStartToTheHomeScreen)
{
	Road road;
	reachHome(road);
	EXPECT_EQ(player().m_level, 1);
	EXPECT_FALSE(player().m_name.empty());
	ASSERT_TRUE(player().getCardByPos(0));
	EXPECT_EQ(player().getCardByPos(0)->m_dataId, 13100);
}
