/*
 * Melts gear and treasures in the kiln, sends a partner back to his beginning, and checks what is
 * asked before and what is given back after. Where the outcome depends on what the player owns,
 * the server's account is cleared and stocked first, a heartbeat is sent, and the test waits until
 * the client's lists agree. A melting runs from choosing to btn_resolve, then through the
 * question's bt_ok to UI_getitem.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/UI_common_board.h"
#include "Game/UI/OpenWith.h"
#include "message/Changes.h"
#include "message/ids/Heartbeat.h"
#include "message/Present.h"
#include "message/Request.h"

using KilnTest = ScreenTest;

// Worn gear is left out, since the kiln's choice is compared with what nobody wears.
static int spareGear(int grade)
{
	return player().m_propList.count(
		[=](const Equip &equip) { return equip.ownerPos < 0 && equip.getQuality() == grade; });
}

TEST_F(KilnTest, MeltsAWholeGradeAndGivesItsSilverBack)
{
	open("UI_resolve");
	shot("kiln");
	tap("btn_equip");
	ASSERT_TRUE(opens("UI_resolve_list"));
	int silver = player().m_gold, all = spareGear(Quality_A), others = spareGear(Quality_B);
	tap("select_A");
	shot("kiln_chosen");
	// Only the start of the text is compared, because the number after the slash isn't what this
	// test is about.
	EXPECT_TRUE(textOf("selectNum").starts_with("已选择数量 : " + std::to_string(all) + "/")) << textOf("selectNum");
	tap("btn_resolve");
	shot("kiln_question");
	tap("bt_ok");
	ASSERT_TRUE(opens("UI_getitem"));
	shot("kiln_done");
	EXPECT_FALSE(GameUIManager::isOpen("UI_resolve_list"));
	EXPECT_EQ(spareGear(Quality_A), 0);
	EXPECT_EQ(spareGear(Quality_B), others);
	EXPECT_GT(player().m_gold, silver);
}

TEST_F(KilnTest, ForgetsNoSilverThatTheHammerTook)
{
	constexpr int harpoon = 22001;
	// With a single piece of gear in the account, select_All can choose nothing else, and the
	// silver at the end comes from it alone.
	change([](devserver::Account &account) {
		account.gears.clear();
		account.grant({{devserver::GearReward, harpoon, 1}});
	});
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false);
	ASSERT_TRUE(until([] { return player().m_propList.size() == 1; }));
	auto gear = player().m_propList.ObjAtIndex(0);
	int before = player().m_gold;
	open("UI_equip_equipStr", ShownObject{gear});
	for (int blow = 0; blow < 3; blow++) {
		// The price is read anew before every blow, as it can change with the level.
		int silver = player().m_gold, price = std::stoi(textOf("needMoney"));
		tap("btn_up");
		EXPECT_EQ(player().m_gold, silver - price);
		play(3);
	}
	tap("close");
	open("UI_resolve_list", KilnChoice{KilnGoods::equipment});
	tap("select_All");
	tap("btn_resolve");
	tap("bt_ok");
	ASSERT_TRUE(opens("UI_getitem"));
	// before was read ahead of the first blow, so the three prices have to come back in full, with
	// gearPrice() on top.
	EXPECT_EQ(player().m_gold, before + devserver::gearPrice(1, gear->getQuality()));
}

TEST_F(KilnTest, NamesEachKindOfTreasureOnce)
{
	constexpr int lamps = 30302;
	change([](devserver::Account &account) {
		account.treasures.clear();
		account.grant({{devserver::TreasureReward, lamps, 2}});
	});
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false);
	ASSERT_TRUE(until([] { return player().m_treasureList.size() == 2; }));
	open("UI_resolve_list", KilnChoice{KilnGoods::treasures});
	Rect first = shown("row")->windowRect();
	// Both rows have the same name, so they are touched by position. With y = 300 and a height of
	// 100, the touches land at 350 and 250, the middle of the first row and of the one below it.
	for (int row = 0; row < 2; row++)
		touch({320, first.y + first.height * (0.5f - float(row))});
	tap("btn_resolve");
	shot("kiln_question_best");
	// Two treasures of one kind appear as one name with ×2.
	EXPECT_NE(textOf("question").find("百家灯御守]×2"), std::string::npos) << textOf("question");
}

TEST_F(KilnTest, ALongQuestionLeavesItsKeysInReach)
{
	std::string question;
	for (int line = 0; line < 100; line++)
		question += "您确定吗？\n";
	showCommonBoard({question, {"确定"}, {"取消"}});
	shot("question_long");
	EXPECT_TRUE(reaches("bt_ok"));
	EXPECT_TRUE(reaches("cancel"));
}

TEST_F(KilnTest, BringsAPartnerBackToTheBeginning)
{
	// He must be off the team and above level 1, or there would be nothing to give back.
	auto reborn = player().m_cardList.find([](const Card &card) { return !card.isInTeam() && card.m_level > 1; });
	ASSERT_TRUE(reborn);
	int gold = player().m_money, soul = player().m_Soulpoint;
	open("UI_resolve");
	tap("check_relive");
	shot("kiln_rebirth");
	tap("btn_soldier");
	tap("row");
	shot("kiln_rebirth_chosen");
	EXPECT_EQ(textOf("costGold"), "花费金币：20");
	tap("btn_resolve");
	tap("bt_ok");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, gold - 20);
	EXPECT_GT(player().m_Soulpoint, soul);
}

// What the server takes away can't stay chosen.
TEST_F(KilnTest, CountsRightWhileTheBagChanges)
{
	open("UI_resolve_list", KilnChoice{KilnGoods::equipment});
	tap("select_All");
	EXPECT_FALSE(textOf("selectNum").starts_with("已选择数量 : 0/"));
	// The piece is taken out of the client's list by hand and the change announced, as news from
	// the server would do it. It was among the chosen ones.
	auto gone = player().m_propList.find([](const Equip &equip) { return equip.ownerPos < 0; });
	player().m_propList.removeObj(gone);
	changed(EquipsChanged{});
	play(0.1f);
	int left = player().m_propList.count([](const Equip &equip) { return equip.ownerPos < 0; });
	// The whole choice is dropped, not just the missing piece, and the total follows the bag.
	// Melting then has nothing to work on and says so.
	EXPECT_EQ(textOf("selectNum"), "已选择数量 : 0/" + std::to_string(left));
	tap("btn_resolve");
	EXPECT_EQ(textOf("text"), "您还没选择装备");
}
