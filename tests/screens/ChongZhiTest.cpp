#include "Ledger.h"
#include "ScreenTest.h"

#include "Game/Cons/Requests.h"
#include "Game/objs/Player.h"
#include "Game/UI/OpenWith.h"
#include "message/MsgChongZhi.h"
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
	EXPECT_EQ(player().m_vipLevel, 3);
	tap("close");
	EXPECT_EQ(textOf("onetext"), "您是VIP3");
	EXPECT_EQ(textOf("shouchong_bg"), "(not shown)");
	auto &products = GameUIManager::getCurForm()->widget<ListView>("main_scroll");
	EXPECT_EQ(widget(*products.item(1), "desc").text(), ""); // it was three times the gold for the first time alone
	shot("recharge_again");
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
	int gold = player().m_money;
	Widget *icon = GameUIManager::getCurForm()->getWidget("tequan_pic");
	ASSERT_TRUE(icon && icon->shown());
	GameUIManager::getCurForm()->getWidget("arrowRight")->tap();
	play(1);
	shot("privileges_next");
	GameUIManager::getCurForm()->getWidget("arrowLeft")->tap();
	play(1);
	tap("VIP2/btn_buy");
	tap("btn_OK");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_LT(player().m_money, gold);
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
