/*
 * Plays the peak contest at fixed times of day, because the screen offers fights at noon and a
 * podium late at night. The fixture asks the server for the screen, and the tests then fight, buy
 * battles, exchange coins or look at the rankings. One test enlists accounts of its own and
 * removes them again, as the world is shared with whatever runs next.
 */
#include "OtherTime.h"
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "message/ids/Decisive.h"
#include "message/Request.h"
#include "Neighbour.h"
#include "Unlocked.h"

class ForceTest : public ScreenTest
{
protected:
	void enter()
	{
		// The form opens on the server's answer and not on a tap, so the request alone is enough
		// to get here.
		request(SEND_DECISIVE, C_DECISIVE_UI).send();
		ASSERT_TRUE(opens("UI_force"));
		play(0.5f);
	}
};

TEST_F(ForceTest, FightsForPointsAndBuysMoreBattles)
{
	OtherTime noon(12, 0);
	enter();
	shot("peak");
	EXPECT_EQ(textOf("timeNum"), "次数：[c 0x00ff00]20/20");
	EXPECT_EQ(textOf("scoreNum"), "积分：[c 0x00ff00]0");
	tap("player3");
	skipBattle();
	ASSERT_TRUE(opens("UI_zhandoushengli"));
	shot("peak_victory");
	tap("bt_sure");
	EXPECT_TRUE(until([] { return textOf("scoreNum") == "积分：[c 0x00ff00]7"; }));
	EXPECT_EQ(textOf("timeNum"), "次数：[c 0x00ff00]19/20");

	int gold = player().m_money;
	tap("btn_add_time");
	// One step up from a single battle makes two: 19 left become 21, which may exceed the 20 of
	// the day, and 20 gold are paid.
	tap("btn_one_add");
	shot("peak_purchase");
	tap("btn_ok");
	EXPECT_EQ(textOf("timeNum"), "次数：[c 0x00ff00]21/20");
	EXPECT_EQ(player().m_money, gold - 20);
}

TEST_F(ForceTest, PlayersMeetEachOther)
{
	OtherTime noon(12, 0);
	changeWorld([](devserver::World &world) {
		for (int each = 0; each < 6; each++) { // as strong as he is
			auto rival = world.enlist("summit" + std::to_string(each), "secret");
			unlock(world, *rival);
			rival->roleName = "攀云" + std::to_string(each);
		}
	});
	enter();
	shot("peak_players");
	changeWorld([](devserver::World &world) {
		// The name on the board must belong to an account in the world, which shows that the rival
		// is a real player.
		const std::string name = textOf("player1/playerName");
		EXPECT_TRUE(accountOf(world, devserver::idOf(world, name))) << name;
	});
	change([](devserver::Account &account) {
		// Raised after the rivals were chosen, so that they stay his equals on the board and the
		// fight is still surely won.
		for (devserver::Card &card : account.cards)
			card.level = 300;
	});
	tap("player1");
	skipBattle();
	EXPECT_TRUE(opens("UI_zhandoushengli"));
	changeWorld([](devserver::World &world) {
		// Account keys begin with the name given at enlisting, so the prefix finds the six rivals.
		std::erase_if(world.accounts, [](const auto &each) { return each.first.starts_with("summit"); });
	});
}

TEST_F(ForceTest, ExchangesCoinsUntilNothingIsLeft)
{
	OtherTime noon(12, 0);
	enter();
	tap("check_convert");
	shot("peak_exchange");
	ASSERT_EQ(textOf("leftNum"), "每周可兑换1");
	tap("btn_convert");
	ASSERT_TRUE(opens("UI_fightshop_buyNum"));
	shot("peak_exchange_count");
	tap("btn_yes");
	ASSERT_TRUE(opens("UI_getitem"));
	GameUIManager::closeUIFormByName("UI_getitem");
	EXPECT_EQ(textOf("leftNum"), "每周可兑换0");
	// With nothing left for the week, the key mustn't even ask how many.
	tap("btn_convert");
	EXPECT_FALSE(GameUIManager::isOpen("UI_fightshop_buyNum"));
}

TEST_F(ForceTest, ShowsTheBestThreeAtNight)
{
	OtherTime night(23, 30);
	enter();
	shot("peak_podium");
	// The text helper gives these words for a widget that isn't visible, so fresh rivals can't be
	// asked for at night.
	EXPECT_EQ(textOf("btn_refresh"), "(not shown)");
	tap("check_enemy");
	shot("peak_enemies");
	tap("check_fight");
	tap("btn_range");
	EXPECT_TRUE(opens("UI_force_rangeList"));
	shot("peak_ranking");
}
