#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Jewel/UI_muiltcompose.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/ids/ActDun.h"
#include "message/ids/Player.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "net.h"
#include "platform/native/TcpManager.h"
#include "Raising.h"

#include <semaphore>
#include <thread>

// The server does what was asked, but its answer gets lost. The client logs in anew, and what its screen shows then is
// what the next tap is about.
class LostAnswerTest : public ScreenTest
{
protected:
	void tapInVain(const std::string &name)
	{
		std::binary_semaphore silent(0), lost(0);
		std::thread server([&] {
			changeWorld([&](devserver::World &) {
				silent.release();
				lost.acquire();
			});
		});
		silent.acquire();
		Finger::tap(name);
		play(0.1f); // the request is on its way
		TcpManager::GetInstance().closeConnect();
		lost.release();
		server.join();
		net();
		EXPECT_TRUE(until([] { return TcpManager::GetInstance().isContented() && !Connection::getInstance().busy(); }));
	}

	void expectText(const std::string &widget, const std::string &text)
	{
		EXPECT_TRUE(until([&] { return textOf(widget) == text; })) << widget << " says " << textOf(widget);
	}

	// The silver that the next step of something costs.
	std::string priceOf(const std::function<devserver::Price(devserver::Account &)> &nextStep)
	{
		int silver = 0;
		change([&](devserver::Account &account) { silver = nextStep(account)[0].count; });
		return std::to_string(silver);
	}
};

TEST_F(LostAnswerTest, LeavesNoOldPrice)
{
	change([](devserver::Account &account) { account.cards[0].advance = 1; });
	auto gear = player().m_propList.find([](const Equip &each) { return each.m_level == 1; });
	open("UI_equip_equipStr", ShownObject{gear});
	tapInVain("btn_up");
	ASSERT_TRUE(until([&] { return gear->m_level > 1; }));
	expectText("levelItem/valueNum", std::to_string(gear->m_level));
	expectText("needMoney", std::to_string(gear->curMoney));
	tap("close");

	int guid = player().m_treasureList.ObjAtIndex(0)->m_guid;
	open("UI_treasure_str", ShownObject{player().getTreasureByPos(guid)});
	ASSERT_TRUE(until([] { return shown("moneyNum"); }));
	tapInVain("btn_up");
	expectText("moneyNum",
			   priceOf([=](devserver::Account &account) { return devserver::priceOfLevel(*account.treasure(guid)); }));
	tap("close");

	int card = player().getCardByPos(0)->m_guid;
	openAdvance(card);
	ASSERT_TRUE(until([] { return shown("moneyNum"); }));
	tapInVain("btn_gradeUp");
	expectText("moneyNum",
			   priceOf([=](devserver::Account &account) { return devserver::priceOfAdvance(*account.card(card)); }));
}

// What costs more each time was bought once already.
TEST_F(LostAnswerTest, LeavesNoOldOffer)
{
	open("UI_shop", FirstTab{1});
	ASSERT_TRUE(until([] { return shown("leftNum"); }));
	std::string before = textOf("leftNum");
	tap("btn_buy");
	tapInVain("btn_yes");
	EXPECT_TRUE(until([&] { return textOf("leftNum") != before; })) << before;
	ASSERT_TRUE(opens("UI_getitem")); // what nobody has heard of
	tap("close");

	open("UI_BuyBoard", MeterPurchase{TYPE_STM, 0});
	tapInVain("btn_buy");
	EXPECT_TRUE(until([] { return !GameUIManager::isOpen("UI_BuyBoard"); }));
}

// What is done so often a day was done once already.
TEST_F(LostAnswerTest, LeavesNoOldCount)
{
	request(SEND_PLAYER, C_PLAYER_TRANS_UI).send();
	ASSERT_TRUE(opens("UI_bank"));
	tapInVain("btn_1");
	expectText("leftNum", "1/25");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	tap("close");

	request(SEND_ACTDUN, C_ACTDUN_ASKLIST).send();
	ASSERT_TRUE(opens("ActDunList"));
	int before = std::stoi(textOf("sarvo/guankashu"));
	tap("sarvo/btn_more");
	tapInVain("bt_ok");
	expectText("sarvo/guankashu", std::to_string(before + 1));
}

TEST_F(LostAnswerTest, LeavesNoOldJewels)
{
	constexpr int first = 40101;
	change([](devserver::Account &account) { account.grant({{devserver::JewelReward, first, 1}}); });
	open("UI_muiltcompose", JewelKind{40107, "紫玉髓"});
	tapInVain("btn"); // there are six, and three become one
	expectText("num", "数量:3");
	ASSERT_TRUE(opens("UI_getitem")); // what nobody has heard of
	tap("close");
	tap("btn_close");

	open("UI_jewel_str",
		 ShownObject{player().m_jewelList.find([](const Jewel &each) { return each.m_dataId == first; })});
	expectText("level1", "一级");
	tapInVain("btn_combine");
	expectText("level1", "二级");
}

TEST_F(LostAnswerTest, LeavesNoOldMap)
{
	constexpr int chapter = 70005;
	change([=](devserver::Account &account) {
		account.progress[chapter].fill(devserver::Closed);
		account.progress[chapter][0] = devserver::Appeared;
	});
	for (int stage = 1; stage <= StageProgress::stages; stage++)
		stageProgress().ChapterSaveChange(chapter, stage, stage == 1 ? ChapterState_First : ChapterState_Close);
	open("UI_selectboss", ChapterMap{chapter});
	EXPECT_FALSE(shown("boss2"));
	askStage(chapter, 1);
	ASSERT_TRUE(opens("UI_mapfightzhunbei"));
	tapInVain("bt_sure");
	EXPECT_TRUE(until([] { return shown("boss2"); }));
	shot("stage_map_after_a_lost_answer");
}

// Nothing was lost when the link had died before: what he tapped then is all that he waits for.
TEST_F(LostAnswerTest, DoesNotCallBackWhoeverWentOn)
{
	askStage(70000, 1);
	ASSERT_TRUE(opens("UI_mapfightzhunbei"));
	TcpManager::GetInstance().closeConnect();
	tap("bt_sure");
	ASSERT_TRUE(opens("FightLayer"));
	play(1);
	EXPECT_FALSE(GameUIManager::isOpen("UI_mapfightzhunbei"));
}
