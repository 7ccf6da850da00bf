#include "ScreenTest.h"

#include "Game/objs/Player.h"

using PackTest = ScreenTest;

static void keepOnly(devserver::Account &account, std::initializer_list<std::pair<int, int>> items)
{
	account.items.clear();
	for (auto [id, count] : items)
		account.give(id, count);
}

// A key of a row, by the item that stands there.
static std::string rowOf(const char *) { return "bt_do"; }

TEST_F(PackTest, UsesOneAtOnceAndAsksHowManyOfMore)
{
	constexpr int sachet = 1005001; // holds 10 gold
	change([](auto &account) { keepOnly(account, {{sachet, 35}}); });
	open("UI_pack");
	tap("kuochong"); // its answer brings the news
	tap("cancel");
	ASSERT_EQ(textOf("curNum"), "1/100");

	int gold = player().m_money;
	tap("bt_do");
	ASSERT_TRUE(opens("UI_pack_useNum"));
	EXPECT_EQ(textOf("maxNum"), "当前可使用20个");
	tap("btn_10_add");
	tap("btn_10_add"); // 11 and ten more is the limit
	shot("pack_count");
	tap("btn_yes");
	EXPECT_FALSE(GameUIManager::isOpen("UI_pack_useNum"));
	EXPECT_EQ(player().m_money, gold + 200);
	EXPECT_EQ(textOf("num"), "数量：15");
}
