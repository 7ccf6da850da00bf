#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/OpenWith.h"
#include "message/Account.h"
#include "message/ids/Gacha.h"
#include "message/ids/Prayer.h"
#include "message/MessageIds.h"
#include "message/MsgGacha.h"
#include "message/MsgQiFu.h"
#include "message/Request.h"
#include "message/UIMessage.h"
#include "OtherTime.h"

class ShopTest : public ScreenTest
{
protected:
	// Gives him so much gold, and nothing in his bag.
	void begin(int gold, int level = 80, int vip = 0)
	{
		change([=](devserver::Account &account) {
			account.gold = gold;
			account.level = level;
			account.vipLevel = vip;
			account.items.clear();
		});
	}

	static int ownedCards() { return player().m_cardList.size(); }
};

// A newcomer of level 5 can draw from silver: free at first, then from what he has been given.
TEST_F(ShopTest, RecruitsFreeThenForGoldThenWithAScroll)
{
	for (int level : {4, 5}) { // the dot waits until its key works
		begin(500, level);
		tap("btn_main");
		ASSERT_TRUE(until([=] { return player().m_level == level; }));
		play(2);
		EXPECT_EQ(shown("btn_shop/red") != nullptr, level == 5);
	}
	open("UI_shop");
	shot("shop");
	int cards = ownedCards();
	tap("enlist2");
	ASSERT_TRUE(opens("UI_shop_enlistEffect"));
	shot("recruit_silver");
	EXPECT_EQ(ownedCards(), cards + 1);
	EXPECT_EQ(player().m_money, 500);

	play(3); // until the partner has landed
	EXPECT_EQ(textOf("needMoney"), "100");
	change([](devserver::Account &account) { account.give(silverScroll, 1); });
	tap("btn_enlistAgain");
	ASSERT_TRUE(until([&] { return ownedCards() == cards + 2; }));
	EXPECT_EQ(player().m_money, 400);
	play(3);
	EXPECT_EQ(textOf("needRes"), "银组召唤卷轴x1");
	tap("btn_enlistAgain");
	ASSERT_TRUE(until([&] { return ownedCards() == cards + 3; }));
	EXPECT_EQ(player().m_money, 400);
	EXPECT_EQ(player().getItemNum(silverScroll), 0);
	tap("close");
	EXPECT_TRUE(GameUIManager::getCurForm()->name == "UI_shop");
	EXPECT_NE(textOf("leftTime2"), "(not shown)"); // the next free one is a day away
}

// What costs more each time is cheap again at midnight: no board keeps the price of the day before.
TEST_F(ShopTest, NoOldPriceOutlastsTheDay)
{
	for (const char *board : {"UI_shop_buyNum", "UI_BuyBoard"}) {
		OtherTime evening(23, 0);
		open("UI_shop", FirstTab{1});
		ASSERT_TRUE(until([] { return shown("btn_buy"); }));
		if (board == std::string("UI_shop_buyNum"))
			tap("btn_buy");
		else
			open(board, MeterPurchase{TYPE_STM, 2});
		ASSERT_TRUE(opens(board));
		play(2);
		EXPECT_TRUE(GameUIManager::isOpen(board));
		OtherTime::set(24, 1);
		EXPECT_TRUE(until([=] { return !GameUIManager::isOpen(board); })) << board;
		GameUIManager::returnToUI("MainUI");
	}
}

// The partners that a player is led to recruit can all stand in his team: none of them does already.
TEST_F(ShopTest, TheFirstDrawsBringSomebodyNew)
{
	begin(500);
	open("UI_shop");
	for (auto [key, group] : {std::pair("enlist2", &getCardViewYin()), {"enlist3", &getCardViewJin()}}) {
		change([group = group](devserver::Account &account) { // he has all but one of each quality
			for (std::set<int> missing; int id : *group) {
				auto same = [id](auto &card) { return card.dataId == id; };
				auto fights = [&](auto &card) { return same(card) && card.slot >= 0; };
				if (std::ranges::none_of(account.cards, fights) && missing.insert(getCardCfg(id)->quality).second)
					std::erase_if(account.cards, same);
			}
		});
		tap(key);
		ASSERT_TRUE(opens("UI_shop_enlistEffect"));
		int drawn = GameUIManager::getCurForm()->given<RecruitedCard>().id;
		EXPECT_EQ(std::ranges::count(player().m_cardList, drawn, [](auto &card) { return card->m_dataId; }), 1);
		tap("close");
	}
}

// The first gold draw is of quality S, and so is the last of each ten after it.
TEST_F(ShopTest, KeepsThePromiseOfQualityS)
{
	begin(3000 + 3 * 2700);
	open("UI_shop");
	tap("enlist3");
	ASSERT_TRUE(opens("UI_shop_enlistEffect"));
	RecruitedCard first = GameUIManager::getCurForm()->given<RecruitedCard>();
	EXPECT_EQ(getCardCfg(first.id)->quality, Quality_S);
	tap("close");
	EXPECT_NE(textOf("textState").find("[c 0xffffff]9["), std::string::npos) << textOf("textState");

	int cards = ownedCards();
	tap("enlist4");
	ASSERT_TRUE(opens("UI_shop_enlistTen"));
	EXPECT_EQ(textOf("btn_layer/price10"), "(not shown)");
	play(1.9f);
	EXPECT_EQ(textOf("btn_layer/price10"), "2700");
	shot("recruit_ten");
	EXPECT_EQ(ownedCards(), cards + 10);
	auto last = [] { return getCardCfg(GameUIManager::getCurForm()->given<RecruitedTen>().cardForm.back())->quality; };
	EXPECT_EQ(last(), Quality_S);
	for (int tens = 2; tens <= 4; tens++) {
		tap("btn_enlist10");
		ASSERT_TRUE(until([&] { return ownedCards() == cards + 10 * tens; }));
		play(1.9f);
		EXPECT_EQ(last(), Quality_S);
	}
	EXPECT_EQ(player().m_money, 300);

	tap("btn_enlist10"); // too much for him
	EXPECT_FALSE(GameUIManager::isOpen("UI_shop_enlistTen"));
	EXPECT_EQ(player().m_money, 300);
	shot("recruit_too_poor");
}

// Whoever comes, the way out opens.
TEST_F(ShopTest, AResultWithoutARecordCanBeLeft)
{
	open("UI_shop_enlistEffect", RecruitedCard{C_GACHA_YINZU, 4242});
	play(2);
	tap("close");
	open("UI_shop_enlistTen", RecruitedTen{});
	play(0.1f);
	tap("close");
	EXPECT_EQ(GameUIManager::getCurForm()->name, "MainUI");
}

// What it takes is what stands on the row and on the board.
TEST_F(ShopTest, SellsAtRisingPricesUntilTheDaysLimit)
{
	begin(1000, 80, 1);
	open("UI_shop", FirstTab{1});
	ASSERT_TRUE(until([] { return textOf("itemPrice") != "(not shown)" && player().m_money == 1000; }));
	shot("shop_goods");
	for (int pills : {1, 2}) { // each costs more than the one before
		int gold = player().m_money, price = numberOn("itemPrice", "");
		EXPECT_EQ(price, 10 + 10 * pills);
		tap("btn_buy");
		EXPECT_EQ(numberOn("totelPrice", ""), price);
		tap("btn_yes");
		EXPECT_EQ(player().m_money, gold - price);
		EXPECT_EQ(player().getItemNum(staminaPill), pills);
	}
	EXPECT_EQ(textOf("leftNum"), "今日还可购买0个");
	tap("btn_buy");
	EXPECT_EQ(textOf("text"), "主人,今天兑换次数已经用完了");
	shot("shop_sold_out");
}

TEST_F(ShopTest, SellsThePackOfAVipLevelOnce)
{
	begin(5000, 80, 2);
	open("UI_shop", FirstTab{2});
	ASSERT_TRUE(until([] { return textOf("itemTitle") != "(not shown)"; }));
	shot("shop_packs");
	tap("icon");
	ASSERT_TRUE(opens("UI_shop_giftView"));
	shot("shop_pack_contents");
	tap("close");
	int price = numberOn("price1", "");
	tap("btn_buy");
	shot("shop_pack_question");
	tap("btn_OK");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, 5000 - price);
}

TEST_F(ShopTest, AShortageLeadsToTheBoardThatSellsPills)
{
	begin(1000, 80, 15);
	change([](devserver::Account &account) {
		account.stamina.value = 0;
		account.give(staminaPill, 1);
	});
	open("UI_selectboss", ChapterMap{70000});
	tap("boss1");
	tap("bt_sure");
	ASSERT_TRUE(opens("UI_BuyBoard"));
	shot("short_of_stamina");
	EXPECT_EQ(textOf("jinbiNum"), "20");
	tap("btn_buy");
	EXPECT_EQ(textOf("jinbiNum"), "30");
	EXPECT_EQ(textOf("yongyou"), "当前拥有 : 2");
	tap("btn_use");
	EXPECT_EQ(textOf("yongyou"), "当前拥有 : 1");
	EXPECT_EQ(player().m_Stamina.getValue(), 25);

	constexpr int boughtToday = 25;
	change([=](devserver::Account &account) { account.pillsBought(devserver::Energy) = boughtToday; });
	open("UI_BuyBoard", MeterPurchase{TYPE_ENY, boughtToday});
	EXPECT_EQ(textOf("jinbiNum"), "100");
	int gold = player().m_money;
	tap("btn_buy");
	EXPECT_EQ(player().m_money, gold - 100);
}

TEST_F(ShopTest, TheMysteryShopSellsEachThingOnce)
{
	open("UI_tevani_main");
	ASSERT_TRUE(until([] { return textOf("sourceNum") != "(not shown)"; }));
	shot("mystery_shop");
	tap("btn_exchange");
	shot("mystery_shop_bought");
	int gold = player().m_money, scrolls = player().getItemNum(newGoodsScroll);
	tap("btn_refresh");
	shot("mystery_shop_refreshed");
	EXPECT_EQ(player().getItemNum(newGoodsScroll), scrolls - 1);
	EXPECT_EQ(player().m_money, gold) << "a scroll saves it";
}

// Sixteen prayers; who always taps what is wished for fills half of the bar at least. The first four lit plaques bring
// a gift.
TEST_F(ShopTest, ADayOfPrayers)
{
	begin(100);
	request(SEND_QIFU, C_BLESS_UI).send();
	ASSERT_TRUE(opens("UI_qifu_main"));
	shot("prayer");
	auto board = GameUIManager::getCurForm();
	auto state = [&] { return board->given<PrayerState>(); };
	PrayerState first = state(); // the guide points at the middle plaque
	EXPECT_EQ(std::ranges::count(first.ups, first.downs[2].id, &PrayerState::Plaque::id), 1);
	int price = numberOn("cost", "icon_jinbi.png]");
	EXPECT_GT(price, 0);
	for (int paid : {0, price}) { // other plaques: free at first
		int gold = player().m_money;
		tap("bt_update");
		play(2.5f);
		EXPECT_EQ(player().m_money, gold - paid);
	}
	int gifts = 0;
	auto takeGift = [&] {
		if (GameUIManager::isOpen("UI_getitem")) {
			gifts++;
			tap("close");
		}
	};
	for (int left = 16; left > 0; left--) {
		PrayerState now = state();
		int place = 0;
		for (int k = 0; k < 5; k++)
			for (const PrayerState::Plaque &wish : now.ups)
				if (wish.state == PLAQUE_DARK && wish.id == now.downs[size_t(k)].id)
					place = k;
		play(2.5f); // until the rack has turned
		takeGift();
		tap("paizi_down_" + std::to_string(place + 1));
		ASSERT_TRUE(until([&] { return state().qifuLeftCount == left - 1; })) << left;
		if (left == 10)
			shot("prayer_in_play");
	}
	play(3);
	takeGift();
	EXPECT_GE(state().curFuXingNum, 50);
	EXPECT_EQ(gifts, 1);
	shot("prayer_done");
	tap("bt_getReward");
	ASSERT_TRUE(opens("UI_qifu_reward"));
	shot("prayer_rewards");
	tap("bt_get");
	ASSERT_TRUE(opens("UI_getitem"));
}
