#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/MsgGrab.h"
#include "Reward.h"

using GrabTest = ScreenTest;

constexpr int amulet = 30101, lastFragment = 3301014;

TEST_F(GrabTest, FirstVictoryBringsTheMissingFragment)
{
	change([](devserver::Account &account) {
		std::erase_if(account.pieces, [](auto &piece) { return piece.dataId == lastFragment; });
	});
	open("UI_grab");
	BaseForm &screen = *GameUIManager::getUIFormByName("UI_grab");
	tap("btn_freeFight"); // any request brings the news
	shot("grab_truce");
	tap("icon1");
	ASSERT_EQ(player().getTreasurePieceByNum(lastFragment), 0);
	shot("grab");
	screen.getWidget("btn_grab")->tap();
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
	screen.getWidget("btn_combine")->tap();
	EXPECT_TRUE(until([=] { return player().m_treasureList.size() == treasures + 1; }));
}
