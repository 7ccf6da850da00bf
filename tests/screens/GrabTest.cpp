/*
 * Snatches treasure fragments from other players and checks what a fight and a truce cost and
 * bring. The tests remove one fragment from the account, so that there is something to snatch, buy
 * a truce and wait for the list of owners. The fixture does this for the later tests, while the
 * first one goes the whole way itself, up to the finished treasure.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "message/Account.h"
#include "message/ids/Snatch.h"
#include "message/MsgGrab.h"
#include "message/MsgPlayer.h"
#include "message/Request.h"
#include "platform/base/Clock.h"
#include "Reward.h"

using GrabTest = ScreenTest;

constexpr int amulet = 30101, lastFragment = 3301014;

TEST_F(GrabTest, FirstVictoryBringsTheMissingFragment)
{
	change([](devserver::Account &account) {
		std::erase_if(account.pieces, [](auto &piece) { return piece.dataId == lastFragment; });
	});
	open("UI_grab");
	// Kept by reference because this form stays open beneath the list of owners, and both have a
	// key named btn_grab; a tap by name alone could mean the other.
	BaseForm &screen = *GameUIManager::getUIFormByName("UI_grab");
	tap("btn_freeFight"); // any request brings the news
	shot("grab_truce");
	tap("icon1");
	ASSERT_EQ(player().getTreasurePieceByNum(lastFragment), 0);
	shot("grab");
	screen.getWidget("btn_grab")->tap();
	// The owners come with the server's answer, so there is nobody to attack before the list is
	// filled.
	ASSERT_TRUE(until([] { return !account<MsgGrab>().playerList.empty(); }));
	shot("grab_list");
	tap("btn_grab");
	ASSERT_TRUE(opens("UI_grabResult", 600));
	tap("touch2");
	shot("grab_won");
	tap("btn_Ok");
	EXPECT_FALSE(GameUIManager::isOpen("UI_grabList"));
	EXPECT_EQ(player().getTreasurePieceByNum(lastFragment), 1);

	int treasures = player().m_treasureList.size();
	// The fragment just won was the missing one, so the treasure can be put together at once.
	screen.getWidget("btn_combine")->tap();
	EXPECT_TRUE(until([=] { return player().m_treasureList.size() == treasures + 1; }));
}

class SnatchTest : public ScreenTest
{
protected:
	// Under truce, among those who have the missing fragment.
	void begin()
	{
		// The fragment must be gone before the form opens, or there would be nothing to look for.
		change([](devserver::Account &account) {
			std::erase_if(account.pieces, [](auto &piece) { return piece.dataId == lastFragment; });
			account.level = 22;
		});
		open("UI_grab");
		tap("btn_freeFight"); // any request brings the news
		tap("icon2");
		GameUIManager::getUIFormByName("UI_grab")->getWidget("btn_grab")->tap();
		ASSERT_TRUE(until([] { return !account<MsgGrab>().playerList.empty(); }));
	}

	// Seconds of truce left by the clock; zero or less means that it is over.
	static int truce() { return int(account<MsgGrab>().freeOverTime - Clock::wallSeconds()); }
};

TEST_F(SnatchTest, TenTimesInARowUntilTheFragmentIsThere)
{
	begin();
	int energy = player().m_Energy.getValue();
	tap("btn_grab10"); // the first one surely brings it
	ASSERT_TRUE(opens("UI_grab_ten"));
	shot("grab_ten");
	// Ten are asked for, but the row stops with the fragment, so just one fight is paid for, with
	// 2 energy.
	EXPECT_EQ(player().m_Energy.getValue(), energy - 2);
	tap("btn_getReward");
	EXPECT_TRUE(opens("UI_getitem"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_grabList"));
	EXPECT_EQ(player().getTreasurePieceByNum(lastFragment), 1);
}

// The level-up board lies over the battle, and the treasures below it.
TEST_F(SnatchTest, AKeyOfTheLevelUpLeadsBackToTheTreasures)
{
	begin();
	// Put in place before the fight, so that the level-up board appears after it without the
	// player really earning a level.
	account<MsgPlayer>().levelUp = LevelUp{{1, 5, 4, 30, 1, 0, 30, 30, 5, 6}};
	tap("btn_grab");
	ASSERT_TRUE(opens("UI_shengji", 600));
	tap("bt_duobao");
	EXPECT_FALSE(GameUIManager::isOpen("FightLayer"));
	EXPECT_TRUE(GameUIManager::isOpen("UI_grab"));
	// The commands of the battle must come to an end as well, or they would go on running behind
	// the treasures.
	EXPECT_TRUE(until([] { return !CmdManager::getInstance().isRuning(); }));
}

TEST_F(SnatchTest, ATruceCostsWhatItSays)
{
	open("UI_grab");
	tap("btn_freeFight");
	// The price is read from the label before buying, so the test holds whatever the truce costs.
	// The second icon takes gold and the first one signs.
	int gold = player().m_money, price = numberOn("need2", "x");
	tap("icon2");
	EXPECT_EQ(player().m_money, gold - price);
	tap("btn_freeFight");
	int signs = player().getItemNum(truceSign);
	price = numberOn("need1", "x");
	tap("icon1");
	EXPECT_EQ(player().getItemNum(truceSign), signs - price);
}

TEST_F(SnatchTest, ATruceEndsWhenThePlayerGoesOutHimself)
{
	begin();
	ASSERT_GT(truce(), 0);
	auto snatch = [] { // a player's; the passers-by come before him
		const GrabOpponent &owner = account<MsgGrab>().playerList.back();
		account<MsgGrab>().curPlayerId = owner.id;
		account<MsgGrab>().curPieceId = owner.pieceId;
		request(SEND_SNATCH, C_DO_SNATCH).i(owner.id).i(owner.pieceId).send();
	};
	// Without energy the fight is refused after the request, and a refused fight mustn't cost the
	// truce.
	change([](devserver::Account &account) { account.energy.value = 0; });
	snatch();
	tap("bt_ok");
	EXPECT_GT(truce(), 0) << "he was too tired to go";
	shot("grab_too_tired");
	// The same request with enough energy leads to a battle, and this time the truce has to be
	// over.
	change([](devserver::Account &account) { account.energy.value = 10; });
	snatch();
	tap("bt_ok");
	skipBattle();
	EXPECT_LE(truce(), 0);
}
