/*
 * Fills the bag on the server, then uses, opens and sells things through the bag screen. Each test
 * starts with openWith, which replaces the items and makes the client ask for something, so that
 * the change reaches it. The results are read both from the widgets and from the client's player.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"

class PackTest : public ScreenTest
{
protected:
	// Opens a bag with so many of each in it, and nothing else.
	void openWith(const std::vector<std::pair<int, int>> &items)
	{
		change([&](devserver::Account &account) {
			account.items.clear();
			for (auto [id, count] : items)
				account.give(id, count);
		});
		open("UI_pack");
		tap("kuochong"); // any answer brings the news
		tap("cancel");
	}
};

TEST_F(PackTest, AsksHowManyToUseAndTakesNoMoreThanTwenty)
{
	openWith({{goldPurse, 35}});
	ASSERT_EQ(textOf("curNum"), "1/" + std::to_string(player().itemVolume));

	int gold = player().m_money;
	// The count starts at 1, so the two taps on +10 lead to 11 and then to 20 instead of 21.
	// Twenty purses at 10 gold each bring 200, and 35 - 20 leaves the 15 shown at the end.
	tap("bt_do");
	ASSERT_TRUE(opens("UI_pack_useNum"));
	EXPECT_EQ(textOf("maxNum"), "当前可使用20个");
	tap("btn_10_add");
	tap("btn_10_add"); // from 11 to the limit
	shot("pack_count");
	tap("btn_yes");
	EXPECT_FALSE(GameUIManager::isOpen("UI_pack_useNum"));
	EXPECT_TRUE(until([&] { return player().m_money == gold + 200; }));
	EXPECT_EQ(textOf("num"), "数量：15");
}

TEST_F(PackTest, AChestNeedsItsKey)
{
	openWith({{bronzeChest, 3}});
	tap("bt_do");
	EXPECT_EQ(textOf("text"), "主人，您需要一个铜钥匙");
	EXPECT_EQ(textOf("num"), "数量：3");
}

TEST_F(PackTest, AFullBagTakesNoChest)
{
	openWith({{bronzeChest, 1}, {bronzeKey, 1}});
	// After this the account holds at least one of each item in the table, far more kinds than the
	// bag has room for. What openWith gave is kept, so chest and key are still there.
	change([](devserver::Account &account) {
		account.capacity.clear();
		for (const ItemCfg &item : tables().all<ItemCfg>())
			if (!account.held(devserver::ItemReward, item.id))
				account.give(item.id, 1);
	});
	tap("bt_do");
	tap("cancel");
	EXPECT_EQ(player().getItemNum(bronzeChest), 1);
	// With room made, the same chest must open, which shows that only the full bag stood in its
	// way.
	change([](devserver::Account &account) { account.capacity[1] = 100; });
	const std::string chest = std::to_string(bronzeChest) + "/bt_do";
	find(chest);
	tap(chest);
	EXPECT_TRUE(until([] { return player().getItemNum(bronzeChest) == 0; }));
}

TEST_F(PackTest, SellsWhatIsMarked)
{
	openWith({{bronzeScroll, 3}, {advancePill, 2}, {goldPurse, 1}});
	tap("chushou");
	tap("btn_sell");
	EXPECT_EQ(textOf("text"), "请选择要出售的道具!");
	play(3);

	const std::string scroll = std::to_string(bronzeScroll) + "/check", pill = std::to_string(advancePill) + "/check";
	// The names cross over: m_gold is the silver that sales bring, while m_money is the gold.
	int silver = player().m_gold;
	tap(scroll);
	tap(pill);
	// Three scrolls bring 1500 and two pills 1000; unmarking the pills leaves 1500. The purse is
	// never marked.
	EXPECT_EQ(textOf("totlePrice"), "2500");
	tap(pill);
	EXPECT_EQ(textOf("sellNum"), "1");
	EXPECT_EQ(textOf("totlePrice"), "1500");
	shot("pack_sale");
	tap("btn_sell");
	EXPECT_TRUE(until([&] { return player().m_gold == silver + 1500; }));
	EXPECT_EQ(textOf("sellNum"), "0");
	EXPECT_EQ(player().getItemNum(bronzeScroll), 0);
	EXPECT_EQ(player().getItemNum(advancePill), 2);
}
