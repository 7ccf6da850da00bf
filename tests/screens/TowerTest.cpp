/*
 * Climbs the tower in real battles and checks floors, attempts, resets, sweeps and chests. Each
 * test enters through a request, and most then climb to reach the state they need. The floor on
 * the label shows how far the player has come. Between steps the tests let the clouds part before
 * they tap again.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "message/ids/Tower.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

class TowerTest : public ScreenTest
{
protected:
	void enter()
	{
		request(SEND_TOWER, C_TOWER_UI).send();
		ASSERT_TRUE(opens("UI_fight_tower"));
	}

	// Fights the guard and comes back to the tower.
	void climb()
	{
		tap("image_card");
		skipBattle();
		ASSERT_TRUE(opens("UI_zhandoushengli"));
		tap("bt_sure");
		// The battle layer has to be gone before the next tap, which is meant for the tower
		// beneath it.
		EXPECT_TRUE(until([] { return !GameUIManager::isOpen("FightLayer"); }));
	}

	bool standsOn(int floor)
	{
		// The new floor may show only after a while, so the label is watched instead of read once.
		// The caller decides how serious a miss is.
		return until([=] { return textOf("label_pos") == "观星塔第" + std::to_string(floor) + "层"; });
	}
};

TEST_F(TowerTest, ClimbsAndComesUpAgainForAGoldCoin)
{
	enter();
	ASSERT_TRUE(standsOn(1));
	climb();
	EXPECT_TRUE(standsOn(2));
	climb();
	EXPECT_TRUE(standsOn(3));
	play(2); // until the clouds have parted
	shot("tower");
	tap("btn_reset");
	EXPECT_TRUE(standsOn(1));
	play(2);
	EXPECT_EQ(textOf("label_reset_times"), "重置剩余次数：1/2");
	int gold = player().m_money;
	tap("btn_complete");
	ASSERT_TRUE(opens("UI_getitem"));
	shot("tower_completed");
	EXPECT_TRUE(standsOn(3));
	// The climb from floor 1 back to floor 3 costs 2 gold, one for each floor.
	EXPECT_EQ(player().m_money, gold - 2);
}

TEST_F(TowerTest, BeginsAnewForGoldAsOftenAsTheVipLevelAllows)
{
	enter();
	climb();
	auto begin = [&](int vip, int resets) {
		change([=](devserver::Account &account) {
			account.vipLevel = vip;
			// Today's resets are written straight to the account, which spares the test from
			// making them.
			account.today["tower resets"] = resets;
		});
		play(3); // until the clouds have parted
		tap("btn_reset");
	};
	int gold = player().m_money;
	// With two resets used, level 11 allows no other, so floor and gold stay as they were. Level
	// 12 allows one more, for 20 gold.
	begin(11, 2);
	shot("tower_no_reset");
	EXPECT_TRUE(standsOn(2));
	EXPECT_EQ(player().m_money, gold);
	begin(12, 2);
	EXPECT_TRUE(standsOn(1));
	EXPECT_EQ(player().m_money, gold - 20);
}

TEST_F(TowerTest, AnAttemptThatIsPaidForIsThere)
{
	change([](devserver::Account &account) {
		account.cards = {account.cards.back()}; // somebody who loses
		account.cards[0].slot = 0;
		// The order must name the guid of the one card left; the other five places are empty, at
		// -1.
		account.order = {account.cards[0].guid, -1, -1, -1, -1, -1};
	});
	enter();
	tap("image_card");
	skipBattle();
	ASSERT_TRUE(opens("UI_zhandoushibai"));
	tap("bt_sure");
	ASSERT_TRUE(until([] { return textOf("label_times").ends_with("1/2"); }));
	int gold = player().m_money;
	tap("btn_add_time");
	// The price is read from the question before the answer closes it.
	int price = numberOn("question", "花费");
	tap("bt_ok");
	EXPECT_TRUE(until([] { return textOf("label_times").ends_with("2/2"); })) << textOf("label_times");
	EXPECT_EQ(player().m_money, gold - price);
}

TEST_F(TowerTest, SweepsByItselfUntilItIsStopped)
{
	// The test takes the clock in hand at the present time, so that it can jump ahead instead of
	// waiting; run() at the end lets it go again.
	Clock::set(Clock::wallSeconds(), double(Clock::steadySeconds()));
	enter();
	climb();
	climb();
	play(2);
	tap("btn_reset");
	play(2);
	tap("btn_clean");
	EXPECT_EQ(textOf("btn_clean"), "取消扫荡");
	EXPECT_TRUE(textOf("label_clean_time").starts_with("倒计时 00:00:"));
	// Less than a minute was left on the countdown, and twenty seconds are enough to sweep the
	// first floor.
	Clock::advance(20);
	EXPECT_TRUE(standsOn(2));
	play(2);
	tap("btn_clean");
	EXPECT_EQ(textOf("btn_clean"), "扫荡");
	Clock::advance(20);
	// Floor 2 is already on the label, so the check below would pass at once. These two seconds
	// give a sweep that hadn't stopped the time to show.
	play(2);
	EXPECT_TRUE(standsOn(2));
	Clock::run();
}

// The chest is that of the floor before; the new floor waits behind it.
TEST_F(TowerTest, OffersTheChestBeforeTheNextFloor)
{
	enter();
	// Four victories lead from floor 1 to floor 5, whose guard keeps the chest.
	for (int floor = 1; floor < 5; floor++) {
		climb();
		ASSERT_TRUE(standsOn(floor + 1));
	}
	tap("image_chest");
	ASSERT_TRUE(opens("UI_fight_tower_chest"));
	// Before the victory the chest can only be looked at, so its button says close.
	EXPECT_EQ(textOf("bt_ok"), "关闭");
	tap("bt_ok");

	int gold = player().m_money;
	climb();
	ASSERT_TRUE(opens("UI_fight_tower_chest"));
	// The 20 gold from the chest are there as soon as it opens, before its button is tapped. The
	// label stays on floor 5 until then.
	EXPECT_EQ(player().m_money, gold + 20);
	shot("tower_chest");
	EXPECT_EQ(textOf("label_pos"), "观星塔第5层");
	tap("bt_ok");
	EXPECT_TRUE(standsOn(6));
	tap("btn_range"); // as soon as the clouds have parted
	EXPECT_TRUE(opens("UI_fight_tower_rankList"));
	shot("tower_ranking");
}
