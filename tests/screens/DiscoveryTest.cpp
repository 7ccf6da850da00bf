/*
 * Walks through exploring by flags and maps, by itself and through a fight. Progress is kept in
 * the user's options, so standAt() has to write them before explore() opens the screen. From there
 * find() hands the screen a step directly, which spares the server's chance, while the tests of
 * the automatic walk and of the fight let the server answer.
 */
#include "ScreenTest.h"

#include "answers/Explore.h"
#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/MapFight/AutoExplore.h"
#include "Game/UserOption.h"
#include "message/ids/Explore.h"
#include "message/MessageIds.h"
#include "message/MsgExplore.h"
#include "message/Request.h"

class DiscoveryTest : public ScreenTest
{
protected:
	void explore()
	{
		request(SEND_EXPLORE, C_EXPLORE_REQ_FORM).send();
		ASSERT_TRUE(opens("UI_discovery"));
		play(1);
	}

	// Lets the screen find something, as the server would tell it.
	void find(const ExploreStep &step) { GameUIManager::getUIFormByName("UI_discovery")->take(step); }

	// Read from the saved options and not from the screen, so the checks see what outlives it. The
	// keys must stay spelled as they are, since standAt() writes the same ones.
	static int flag() { return getUserOption("disoverPosIndex", 0); }
	static int map() { return getUserOption("disoverMapId", 0); }
	static int level() { return account<AutoExplore>().autoLevel; }

	// How far the player has come when the screen opens.
	static void standAt(int page, int mapId, int flag)
	{
		setUserOption("mapIndex", page);
		setUserOption("disoverMapId", mapId);
		setUserOption("disoverPosIndex", flag);
	}
};

TEST_F(DiscoveryTest, WalksFromFlagToFlagAndFromMapToMap)
{
	// Zeros stand for a player who has never explored; opening the screen must put him on the
	// first map at flag 1.
	standAt(0, 0, 0);
	explore();
	EXPECT_EQ(map(), 51006);
	EXPECT_EQ(flag(), 1);
	shot("explore");

	ExploreStep coins{.rewardType = EXPLORE_COINS, .gold_num = 1234, .baoji_num = 2};
	find(coins);
	EXPECT_EQ(flag(), 2) << "it is kept at once";
	ASSERT_TRUE(until([&] { return textOf("itemnum") == "1234"; }));
	shot("explore_coins");
	tap("bt_ok");
	EXPECT_EQ(textOf("itemnum"), "(not shown)");

	find({.rewardType = EXPLORE_OBJECT, .item = {TYPE_ITEM, staminaPill, 2}});
	ASSERT_TRUE(until([&] { return shown("itemname") != nullptr; }));
	EXPECT_TRUE(textOf("itemname").ends_with("x2")) << textOf("itemname");
	shot("explore_things");

	GameUIManager::closeUIFormByName("UI_discovery");
	standAt(13, 51002, 5);
	explore();
	// Each round finds coins and puts the board away until the map changes. The bound of 8 ends
	// the loop if it doesn't, so that the check below fails instead of the test running on.
	while (map() == 51002 && flag() < 8) {
		find(coins);
		ASSERT_TRUE(until([&] { return shown("itemnum") != nullptr; }));
		tap("bt_ok");
	}
	EXPECT_EQ(map(), 51006) << "behind the last map lies the first";
	EXPECT_EQ(flag(), 2);

	GameUIManager::closeUIFormByName("UI_discovery");
	// None of the three values can be used, and the screen must fall back to the beginning.
	standAt(99, 7, -3);
	explore();
	EXPECT_EQ(map(), 51006) << "what a damaged file says";
	EXPECT_EQ(flag(), 1);
}

// Left to itself it takes all steps, whatever it meets, and stops at a tap. VIP 2 has it before level 30.
TEST_F(DiscoveryTest, GoesOnByItself)
{
	change([](devserver::Account &account) {
		account.level = 29;
		account.vipLevel = 2;
	});
	explore();
	tap("autoLayer");
	// Level 1 means that the automatic walk is at hand but resting, and level 2 that it is going;
	// the same button leads from one to the other.
	EXPECT_EQ(level(), 1);
	tap("btn_accept");
	EXPECT_EQ(level(), 2);
	EXPECT_TRUE(until([&] { return textOf("task_Num") == "探索次数：0/20"; }, 600)) << textOf("task_Num");
	// Whatever the last step opened has to close by itself, or the next tap would miss the button.
	ASSERT_TRUE(until([&] { return GameUIManager::getCurForm()->name == "UI_discovery"; }, 30));
	play(5);
	tap("btn_accept");
	EXPECT_EQ(level(), 1);
}

// A fight that the server turns down must not lock the player in.
TEST_F(DiscoveryTest, HandsOverWhenItIsStuck)
{
	explore();
	tap("autoLayer");
	// Set directly instead of by the button, so that no step is taken and the rival opened next is
	// the only thing in the way.
	account<AutoExplore>().autoLevel = 2;
	open("UI_discover_pvp",
		 ExploreOpponent{.oppoId = 112, .oppoName = "锅盖大将军"}); // whom the server doesn't know of
	play(2);
	tap("zhandou");
	EXPECT_EQ(level(), 2);
	// The refused fight never opens, so the walk must give up by itself within this time; only
	// then can the player leave.
	EXPECT_TRUE(until([&] { return level() == 1; }, 20));
	tap("tuichu");
	EXPECT_FALSE(GameUIManager::isOpen("UI_discovery"));
}

TEST_F(DiscoveryTest, LeadsThroughAFightAndBack)
{
	change([](devserver::Account &account) {
		account.own<devserver::Exploration>("exploration").bully = {13104, 0, 1}; // a touch, and she is gone
	});
	explore();
	// Noted before the boss appears, because the wait below taps the button again and again and
	// none of those taps may cost an attempt.
	const std::string attempts = textOf("task_Num");
	find({.rewardType = EXPLORE_BOSS, .cardId = 13104, .cardName = "潘珠", .cardLevel = 4});
	// The condition also acts: as long as the fight button is missing, each try taps on and
	// reports that it isn't there yet.
	ASSERT_TRUE(until([&] {
		if (shown("recFight"))
			return true;
		tap("btn_accept");
		return false;
	}));
	EXPECT_EQ(textOf("task_Num"), attempts) << "no further step while somebody bars the way";
	shot("explore_boss");
	tap("recFight");
	ASSERT_TRUE(opens("UI_zhandouzhunbei"));
	EXPECT_EQ(textOf("Label_865"), "1%");
	shot("explore_prepare");
	tap("bt_sure");
	ASSERT_TRUE(opens("FightLayer"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_zhandouzhunbei"));
	ASSERT_TRUE(opens("UI_zhandoushengli", 200));
	play(2);
	tap("bt_sure");
	ASSERT_TRUE(until([&] { return GameUIManager::getCurForm()->name == "UI_discovery"; }));
}
