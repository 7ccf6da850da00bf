/*
 * Feeds partners at the inn and watches the numbers, the bar and the marks for newcomers. The
 * first three tests go through the development server, whose account is edited beforehand where
 * the outcome depends on it. The test of the bar hands its records straight to the open screen
 * with present(), so it decides itself which level and experience arrive.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "message/Account.h"
#include "message/ids/Heartbeat.h"
#include "message/MsgSmile.h"
#include "message/Present.h"
#include "message/Request.h"
#include "platform/widget/LoadingBar.h"

using IntimacyTest = ScreenTest;

// Needs hpBar on the screen, and as a LoadingBar. Being no member of the fixture, it has to name
// Finger itself.
static float bar() { return dynamic_cast<LoadingBar *>(Finger::shown("hpBar"))->percent(); }

// The strengthen board leads there; the first partner sits at the table already.
TEST_F(IntimacyTest, FeedsAPartner)
{
	change([](devserver::Account &account) {
		// Of the items numbered 1003000 to 1003999 only porridge may stay, so that the taps below
		// can be counted in bowls.
		std::erase_if(account.items, [](auto &each) { return each.dataId / 1000 == 1003 && each.dataId != porridge; });
	});
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false); // any answer brings the news
	tap("btn_risk");
	tap("btn_6");
	ASSERT_TRUE(opens("UI_smill"));
	shot("inn_begin");
	auto leader = player().getCardByPos(0);
	int life = leader->getCurData()[0], bowls = player().getItemNum(porridge);
	EXPECT_EQ(textOf("soldierName"), leader->getName());
	EXPECT_EQ(textOf("hpValue"), "0/100");
	tap("icon");
	shot("inn_dish");
	play(2);
	EXPECT_EQ(player().getItemNum(porridge), bowls - 1);
	EXPECT_EQ(textOf("hpValue"), "50/100");
	EXPECT_FLOAT_EQ(bar(), 50);

	tap("btn_oneKey"); // as much as the level still takes
	shot("inn_level");
	play(2);
	// The first bowl brought 50, and the second makes 50 + 50 = 100, which is just what the level
	// takes. The count starts over at 0 of 200, and the key has spent one bowl, not the whole
	// stock.
	EXPECT_EQ(textOf("value_level"), "1");
	EXPECT_EQ(textOf("hpValue"), "0/200");
	EXPECT_EQ(player().getItemNum(porridge), bowls - 2);
	EXPECT_GT(leader->getCurData()[0], life);

	tap("btn_value");
	shot("inn_levels");
	EXPECT_EQ(textOf("btn_value"), "隐藏亲密等级");
	tap("btn_value");
	EXPECT_EQ(shown("check_heart"), nullptr);
}

TEST_F(IntimacyTest, InvitesSomebodyElse)
{
	open("UI_smill");
	tap("btn_change");
	ASSERT_TRUE(opens("UI_smill_group"));
	shot("inn_guests");
	tap("chBox2");
	shot("inn_guests_s");
	// Read before the tap closes the list; afterwards the same widget name belongs to the table
	// behind it.
	std::string name = textOf("soldierName");
	tap("icon");
	EXPECT_FALSE(GameUIManager::isOpen("UI_smill_group"));
	EXPECT_EQ(textOf("soldierName"), name);
	shot("inn_guest_s");
}

TEST_F(IntimacyTest, MarksNewcomersUntilTheyWereSeen)
{
	constexpr int newcomer = 13104; // of grade S
	// Client and server both have to forget him, or he would be no newcomer to one of them.
	std::erase_if(account<MsgSmile>().soldierList, [](auto &entry) { return entry.id == newcomer; });
	change([=](devserver::Account &account) { account.closeness.erase(newcomer); });
	open("UI_smill");
	ASSERT_TRUE(until([] { return textOf("newNum") == "1"; })) << "he is introduced within a second";
	tap("btn_change");
	EXPECT_EQ(textOf("newNum2"), "1");
	tap("chBox2");
	EXPECT_EQ(textOf("newNum2"), "(not shown)");
	tap("close");
	EXPECT_EQ(textOf("newNum"), "(not shown)");
}

// Two levels are two laps of the bar.
TEST_F(IntimacyTest, FillsTheBarOnceForEachLevel)
{
	open("UI_smill");
	IntimacyRecord record{13100, 10, 1000, {}};
	auto tell = [&] { present("UI_smill", record); };
	tell();
	play(0.1f);
	EXPECT_EQ(textOf("hpValue"), "1000/3350");
	// 1000 of 3350 is 29.85 percent.
	EXPECT_NEAR(bar(), 29.85f, 0.01f);
	EXPECT_EQ(textOf("value_skill"), "(not shown)") << "no level brings him any";
	record = {13100, 12, 0, {}};
	tell();
	int laps = 0;
	// A fall of the bar between two looks ends a lap. From level 10 to 12 it fills from 29.85,
	// drops, fills once more and drops to 0, which makes two.
	for (float before = bar(), passed = 0; passed < 4; passed += 0.1f, before = bar()) {
		play(0.1f);
		laps += bar() < before;
	}
	EXPECT_EQ(laps, 2);
	EXPECT_FLOAT_EQ(bar(), 0);
	// More experience than the level takes must leave the bar full, not beyond its end.
	record.exp = 1'000'000;
	tell();
	play(2);
	EXPECT_FLOAT_EQ(bar(), 100);
}

TEST_F(IntimacyTest, ServesWholeMealsFromLevel35)
{
	// One level short of what the key asks for, so no bowl may go. The old level is kept to be put
	// back at the end.
	int level = std::exchange(player().m_level, 34), bowls = player().getItemNum(porridge);
	open("UI_smill");
	tap("btn_oneKey");
	EXPECT_EQ(player().getItemNum(porridge), bowls);
	player().m_level = level;
}
