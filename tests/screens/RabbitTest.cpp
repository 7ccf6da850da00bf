/*
 * Plays the world boss through its hours by moving the clock, and checks which screens open, close
 * or give way. From the times used here, she can be fought from 21:00 and is gone by 21:15. The
 * last test needs no hour, as it hands its records straight to the screen.
 */
#include "OtherTime.h"
#include "ScreenTest.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/ids/WorldBoss.h"
#include "message/MsgWorldBoss.h"
#include "message/Present.h"
#include "message/RedDots.h"
#include "message/Request.h"

class RabbitTest : public ScreenTest
{
protected:
	void enter()
	{
		// The flag goes up before the request is sent, so that it is already set when the answer
		// arrives.
		account<MsgWorldBoss>().openRequest = true;
		request(SEND_WORLD_BOSS, C_BOSS_UI).send();
	}

	// Watches the end of an attack, and comes back to the boss.
	void seeAttack()
	{
		// The order follows the screens: the battle is skipped, its result opens and then closes
		// without a tap, and the battle layer must be gone with it.
		skipBattle();
		ASSERT_TRUE(opens("UI_rabbit_fight_result"));
		EXPECT_TRUE(until([] { return !GameUIManager::isOpen("UI_rabbit_fight_result"); }));
		EXPECT_FALSE(GameUIManager::isOpen("FightLayer"));
	}
};

TEST_F(RabbitTest, StrikesRestsAndStrikesByItself)
{
	OtherTime evening(21, 3);
	enter();
	ASSERT_TRUE(opens("UI_rabbit"));
	play(1);
	shot("boss");
	int honour = player().m_prestige;
	tap("btn_attack");
	seeAttack();
	EXPECT_EQ(textOf("battleNum"), "1");
	EXPECT_EQ(player().m_prestige, honour + 25);
	// The button itself counts down the rest, which has more than a minute to go here.
	EXPECT_TRUE(textOf("btn_attack").starts_with("00:01:")) << textOf("btn_attack");
	tap("btn_autoAtt");
	EXPECT_FALSE(GameUIManager::isOpen("FightLayer")); // a rest is a rest
	// This ends the rest early, and the automatic attack switched on before starts the second
	// battle without a tap on btn_attack.
	tap("btn_relive");
	seeAttack();
	EXPECT_EQ(textOf("battleNum"), "2");

	OtherTime::set(21, 16);
	// "(not shown)" is what textOf gives for a widget that can't be seen, so this waits for the
	// name to appear.
	EXPECT_TRUE(until([] { return textOf("killName") != "(not shown)"; }));
	shot("boss_over");
	tap("result/close");
	ASSERT_TRUE(opens("UI_rabbit_entrance"));
	shot("boss_entrance");
	EXPECT_FALSE(GameUIManager::isOpen("UI_rabbit"));
	tap("btn_record");
	EXPECT_TRUE(opens("UI_rabbit_report"));
	shot("boss_report");
}

TEST_F(RabbitTest, CallsWhileSheIsThereAndClosesWhatLayBeneath)
{
	auto calls = [] { return account<RedDots>().lit(RDLIMIT_WORLD_BOSS); };
	OtherTime evening(20, 59);
	enter();
	ASSERT_TRUE(opens("UI_rabbit_entrance"));
	tap("btn_record");
	ASSERT_TRUE(opens("UI_rabbit_report"));
	// The line-up is opened over the report, so two screens lie in the way when the boss opens.
	viewLineup(player().m_guid);
	ASSERT_TRUE(opens("UI_fight_teamShow"));
	EXPECT_TRUE(until([&] { return !calls(); }));
	OtherTime::set(21, 0);
	EXPECT_TRUE(until(calls));
	request(SEND_WORLD_BOSS, C_BOSS_UI).send(false);
	ASSERT_TRUE(opens("UI_rabbit"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_rabbit_report"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_fight_teamShow"));
	OtherTime::set(21, 15);
	EXPECT_TRUE(until([&] { return !calls(); }));
}

TEST_F(RabbitTest, IsStillAwakeWhenNobodyBeatsHer)
{
	open("UI_rabbit", BossFight{.curHp = 5, .maxHp = 10});
	present("UI_rabbit", BossResult{});
	EXPECT_EQ(textOf("cap_title"), "大娘没打够");
	shot("boss_awake");
}
