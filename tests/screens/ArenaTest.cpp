/*
 * Tests the arena from the choice of rivals to the result: what a victory or a defeat does to
 * rank, energy and honour, what honour buys, and what can be seen of others. The rank comes from
 * the account's MsgMatch, and tests that compare it first wait until it is above zero. The
 * player's cards are made very strong or very weak before the fight, so that its outcome isn't
 * left to chance.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/OpenWith.h"
#include "message/Account.h"
#include "message/ids/Arena.h"
#include "message/MsgMatch.h"
#include "message/Request.h"

using ArenaTest = ScreenTest;

static int rank() { return account<MsgMatch>().rangeNum; }

TEST_F(ArenaTest, ANewcomerMeetsHisLike)
{
	open("UI_fight");
	ASSERT_TRUE(until([] { return rank() > 0; }));
	shot("arena");
	int rivals = 0;
	for (const ArenaPlayerRecord &rival : account<MsgMatch>().playerList)
		if (rival.range < rank()) {
			// A smaller number is a better rank, so only rivals above the player are held to this
			// band. For a strength of 1000 it reaches from 690 to 1110.
			EXPECT_GE(rival.btNum, player().m_battleNum * 0.69) << rival.name;
			EXPECT_LE(rival.btNum, player().m_battleNum * 1.11) << rival.name;
			rivals++;
		}
	EXPECT_GE(rivals, 3);
}

TEST_F(ArenaTest, VictoryTakesTheRankOfSomebodyAboveAndNeverThatOfSomebodyBelow)
{
	change([](devserver::Account &account) {
		for (devserver::Card &card : account.cards)
			card.level = 300; // nobody beats him
	});
	open("UI_fight");
	ASSERT_TRUE(until([] { return rank() > 0; }));
	// This stays a reference, so that rows.back() after the battle comes from the list as it
	// stands then.
	const auto &rows = account<MsgMatch>().playerList;
	// The rank to be won is that of the last row but one. Energy and honour are noted because a
	// victory costs 2 and brings 20.
	int won = rows[rows.size() - 2].range, energy = int(player().m_Energy.getValue()), honour = player().m_prestige;
	GameUIManager::getUIFormByName("UI_fight")->getWidget("btn_fight")->tap();
	ASSERT_TRUE(opens("FightLayer"));
	ASSERT_TRUE(opens("UI_grabResult", 600));
	shot("arena_won");
	tap("touch2");
	shot("arena_card");
	// The client is given a wrong rank on purpose: if the right one stands there after the tap, it
	// was fetched or set anew.
	account<MsgMatch>().rangeNum = won + 1; // much may have happened while he fought
	tap("btn_Ok");
	EXPECT_FALSE(GameUIManager::isOpen("FightLayer"));
	EXPECT_EQ(rank(), won);
	EXPECT_EQ(textOf("curRanking"), std::to_string(won));
	EXPECT_EQ(player().m_Energy.getValue(), energy - 2);
	EXPECT_EQ(player().m_prestige, honour + 20);

	// The last row ranks below the player by now, so beating it must leave his rank alone. The
	// data is requested again before the check.
	ASSERT_GT(rows.back().range, won);
	request(SEND_ARENA, C_ARENA_CHALLENGE).i(rows.back().fightIndex).send();
	skipBattle();
	ASSERT_TRUE(opens("UI_grabResult"));
	request(SEND_ARENA, C_ARENA_REQ_DATA).send();
	play(1);
	EXPECT_EQ(rank(), won);
}

TEST_F(ArenaTest, ADefeatCostsNothing)
{
	change([](devserver::Account &account) {
		account.cards = {account.cards.back()}; // the weakest, without anything on
		account.cards[0].slot = 0;
		// The order must name the one card that is left, with -1 in the other five places.
		account.order = {account.cards[0].guid, -1, -1, -1, -1, -1};
		account.gears.clear();
		account.treasures.clear();
		account.jewels.clear();
	});
	open("UI_fight");
	ASSERT_TRUE(until([] { return rank() > 0; }));
	int before = rank(), energy = int(player().m_Energy.getValue());
	GameUIManager::getUIFormByName("UI_fight")->getWidget("btn_fight")->tap();
	skipBattle();
	ASSERT_TRUE(opens("UI_zhandoushibai"));
	shot("arena_lost");
	tap("bt_sure");
	EXPECT_FALSE(GameUIManager::isOpen("FightLayer"));
	EXPECT_EQ(rank(), before);
	EXPECT_EQ(player().m_Energy.getValue(), energy);
}

TEST_F(ArenaTest, HonourBuysUntilTheDaysShareIsGone)
{
	open("UI_fight", FirstTab{2});
	ASSERT_TRUE(until([] { return textOf("btn_convert") == "兑换"; }));
	shot("arena_goods");
	int honour = player().m_prestige;
	tap("btn_convert");
	tap("btn_10_add");
	tap("btn_yes");
	// The choice begins at one and ten are added, so eleven go for 20 honour each, 220 in all.
	EXPECT_EQ(player().m_prestige, honour - 11 * 20);
	EXPECT_EQ(textOf("leftNum"), "今日可兑换9");
}

TEST_F(ArenaTest, ShowsTheFirstTenAndWhatTheyWear)
{
	open("UI_fight");
	tap("check_range");
	ASSERT_TRUE(until([] { return textOf("btn_luckRank") == "幸运排名"; }));
	shot("arena_top_ten");
	tap("iconLayer");
	ASSERT_TRUE(opens("UI_fight_teamShow"));
	shot("line_up_of_another");
	tap("btn_mark");
	shot("line_up_of_another_jewels");
	tap("btn_range");
	shot("line_up_of_another_order");
}
