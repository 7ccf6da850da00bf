/*
 * Plays through the treasure screens by tapping and compares what they show with the state of the
 * client's player. Tests that need a special state change the account on the devserver. The client
 * learns of that with a later answer, so two of the tests send a heartbeat through listen and wait
 * until the new value has arrived. Treasures are held by shared pointer, so a test sees level and
 * stars move without another search.
 */
#include "ScreenTest.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "message/ids/Heartbeat.h"
#include "message/Request.h"

using TreasureTest = ScreenTest;

static std::shared_ptr<Treasure> wornAt(int slot, int place)
{
	return player().m_treasureList.find(
		[=](const Treasure &each) { return each.ownerPos == slot && each.m_data->posType == place; });
}

static int lifeOf(int slot) { return player().getCardByPos(slot)->getCurData()[0]; }

constexpr int amulet = 4;

TEST_F(TreasureTest, StrengthensABlowAtATime)
{
	auto treasure = wornAt(0, amulet);
	// Copied before the first blow, since the treasure changes in place.
	int level = treasure->m_level, life = lifeOf(0), silver = player().m_gold;
	open("UI_treasure_info", ShownObject{treasure});
	shot("treasure_worn");
	tap("btn_strengthen");
	ASSERT_TRUE(opens("UI_treasure_str"));
	// Read before the tap, because the label moves on to the price of the next level.
	int price = std::stoi(textOf("moneyNum"));
	tap("btn_up");
	tap("btn_up"); // the hammer is still in the air
	shot("treasure_hammer");
	// Two taps but one level and one payment: a tap during the blow doesn't count.
	EXPECT_EQ(treasure->m_level, level + 1);
	EXPECT_EQ(player().m_gold, silver - price);
	EXPECT_GT(std::stoi(textOf("moneyNum")), price);
	EXPECT_EQ(textOf("levelItem/valueNum"), std::to_string(level + 1));
	EXPECT_GT(lifeOf(0), life);
	// Lets the blow finish, so that the next tap counts again.
	play(2);
	tap("btn_up");
	EXPECT_EQ(treasure->m_level, level + 2);
}

// The client is told of changes with the next answer, even one that it doesn't wait for.
static void listen() { request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false); }

TEST_F(TreasureTest, RefinesUpToTheTenthStar)
{
	auto treasure = player().m_treasureList.ObjAtIndex(0); // a ring that somebody wears
	change([&](devserver::Account &account) { account.treasure(treasure->m_guid)->refined = 8; });
	listen();
	ASSERT_TRUE(until([&] { return treasure->m_refine_level == 8; }));
	auto attack = [&] { return player().getCardByPos(treasure->ownerPos)->getCurData()[1]; };
	int before = attack();
	open("UI_treasure");
	shot("treasure_bag");
	tap("btn_refine");
	ASSERT_TRUE(opens("UI_treasure_grade_up"));
	shot("treasure_refining");
	// From 8 stars, two steps on the same screen reach 9 and 10.
	for (int refined : {9, 10}) {
		tap("btn_gradeUp");
		ASSERT_TRUE(opens("UI_treasure_grade_success"));
		EXPECT_EQ(treasure->m_refine_level, refined);
		shot("treasure_refined");
		tap("bgLayer");
		EXPECT_FALSE(GameUIManager::isOpen("UI_treasure_grade_success"));
	}
	shot("treasure_finished");
	// Both steps add the same. A refine value of 1050 would give 2 * 1050 / 10 = 210 more attack.
	EXPECT_EQ(attack(), before + 2 * treasure->getRefineInfo()->value / 10);
	EXPECT_EQ(textOf("nextInfo/nextAdd"), "+10");
	tap("close");
	tap("btn_refine"); // there is nothing left to refine
	EXPECT_FALSE(GameUIManager::isOpen("UI_treasure_grade_up"));
}

TEST_F(TreasureTest, OneKeyPutsOnABetterOneAtTheSameLevel)
{
	constexpr int plain = 30101, better = 30302;
	change([=](devserver::Account &account) {
		account.treasures.clear();
		account.grant({{devserver::TreasureReward, plain, 1}, {devserver::TreasureReward, better, 1}});
		account.treasures[0].ownerSlot = 0;
		account.treasures[0].level = 20;
	});
	open("UI_team");
	tap("page0/oneKey");
	ASSERT_TRUE(wornAt(0, amulet));
	EXPECT_EQ(wornAt(0, amulet)->m_dataId, better);
	EXPECT_EQ(wornAt(0, amulet)->m_level, 20);
	// Still two: the plain one is taken off, not used up.
	EXPECT_EQ(player().m_treasureList.size(), 2);
}

TEST_F(TreasureTest, ComposesWhenTheLastFragmentIsThere)
{
	constexpr int id = 30302;
	int last = getTreasureCfg(id)->pieceId.back();
	change([=](devserver::Account &account) {
		// Pays exactly what is held, so the count reaches zero whatever the account began with.
		account.pay({{devserver::PieceReward, last, account.held(devserver::PieceReward, last)}});
	});
	listen();
	ASSERT_TRUE(until([=] { return player().getTreasurePieceByNum(last) == 0; }));
	open("UI_treasure_pieceShow", ShownObject{createObj(TYPE_TREASURE, id, 1)});
	shot("treasure_pieces");
	EXPECT_EQ(textOf("btn_combine"), "抢夺");

	change([=](devserver::Account &account) { account.grant({{devserver::PieceReward, last, 1}}); });
	listen();
	// The screen stays open meanwhile and has to change its button by itself.
	ASSERT_TRUE(until([&] { return textOf("btn_combine") == "合成"; }));
	int owned = player().getTreasureNum(id);
	tap("btn_combine");
	EXPECT_EQ(player().getTreasureNum(id), owned + 1);
	EXPECT_EQ(player().getTreasurePieceByNum(last), 0);
	EXPECT_FALSE(GameUIManager::isOpen("UI_treasure_pieceShow"));
}
