#include "Ledger.h"
#include "ScreenTest.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/OpenWith.h"
#include "message/MsgChongZhi.h"
#include "message/UIMessage.h"
#include "platform/widget/ListView.h"

class ChongZhiTest : public ScreenTest
{
protected:
	void begin()
	{
		change([](devserver::Account &account) {
			account.gold = 0;
			account.vipLevel = 0;
			devserver::countVipLevel(account);
		});
	}
};

// The first one brings three times the gold, a gift and a VIP level, and all of it is there at once.
TEST_F(ChongZhiTest, APurchaseBringsGoldAndTheVipLevel)
{
	begin();
	requestRecharge();
	ASSERT_TRUE(opens("UI_chongzhi"));
	play(1);
	shot("recharge");
	EXPECT_TRUE(until([] { return textOf("onetext") == "您是VIP0"; }));
	tap("bt_chongzhi"); // the month card
	ASSERT_TRUE(opens("UI_getitem"));
	shot("recharge_paid");
	EXPECT_EQ(player().m_money, 900);
	change([](devserver::Account &account) { // events reward what he has bought, not what he was given
		EXPECT_EQ(devserver::goldBought(account).since(0), 300);
	});
	EXPECT_EQ(player().m_vipLevel, 3);
	tap("close");
	EXPECT_EQ(textOf("onetext"), "您是VIP3");
	EXPECT_EQ(textOf("shouchong_bg"), "(not shown)");
	auto &products = GameUIManager::getCurForm()->widget<ListView>("main_scroll");
	EXPECT_EQ(widget(*products.item(1), "desc").text(), ""); // it was three times the gold for the first time alone
	shot("recharge_again");
}

// What a tap on its picture promises for every day is what it pays.
TEST_F(ChongZhiTest, TheMonthCardPaysWhatItPromises)
{
	auto shown = [] {
		std::vector<std::pair<std::string, int>> things;
		for (const RewardTriple &each : GameUIManager::getCurForm()->given<RewardList>().itemInfo)
			things.push_back({createObj(each.type, each.id, each.num)->getName(), each.num});
		return things;
	};
	begin();
	requestRecharge();
	ASSERT_TRUE(opens("UI_chongzhi"));
	play(1);
	tap("gold_pic");
	ASSERT_TRUE(opens("UI_getitem"));
	auto promised = shown();
	tap("close");
	tap("bt_chongzhi");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	tap("Button_11157");
	ASSERT_TRUE(opens("UI_Activitys"));
	tap("bt_get_0");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(shown(), promised);
}

TEST_F(ChongZhiTest, EachVipLevelHasItsPrivilegesAndAPack)
{
	begin();
	change([](devserver::Account &account) {
		account.gold = 5000;
		account.vipLevel = 2;
	});
	requestRecharge();
	ASSERT_TRUE(opens("UI_chongzhi"));
	tap("vip_tequan");
	ASSERT_TRUE(opens("UI_chongzhi_tequan"));
	play(1);
	shot("privileges");
	Widget *icon = GameUIManager::getCurForm()->getWidget("tequan_pic");
	ASSERT_TRUE(icon && icon->shown());
	GameUIManager::getCurForm()->getWidget("arrowRight")->tap();
	play(1);
	shot("privileges_next");
	GameUIManager::getCurForm()->getWidget("arrowLeft")->tap();
	play(1);
	int gold = player().m_money, price = numberOn("VIP2/price1", "");
	tap("VIP2/btn_buy");
	EXPECT_EQ(numberOn("itemPrice", ""), price);
	tap("btn_OK");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, gold - price);
	tap("close");
	EXPECT_EQ(textOf("VIP2/btn_buy"), "已购买");
	tap("bt_chongzhi"); // back to the screen below
	EXPECT_EQ(GameUIManager::getCurForm()->name, "UI_chongzhi");
}

// What the new level allows, and what is bought with it elsewhere, the open shop knows.
TEST_F(ChongZhiTest, TheShopBelowFollows)
{
	begin();
	open("UI_shop", FirstTab{2});
	auto state = [] { return GameUIManager::getUIFormByName("UI_shop")->given<VipPacks>().vipGiftData[3].buy_state; };
	ASSERT_TRUE(until([] { return textOf("itemTitle") != "(not shown)"; }));
	EXPECT_EQ(state(), 0);
	requestRecharge();
	ASSERT_TRUE(opens("UI_chongzhi"));
	tap("bt_chongzhi");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	EXPECT_EQ(state(), 1);
	tap("vip_tequan");
	ASSERT_TRUE(opens("UI_chongzhi_tequan"));
	play(1);
	tap("VIP3/btn_buy");
	tap("btn_OK");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(state(), -1);
}
