/*
 * Plays the dungeons through the interface: a stage won and the way back to its map, a fight that
 * pays by damage, a refusal for want of level, and the wheel that leads there. The fixture asks
 * for the list by request and reads its rows from the account's MsgActDun, so the counts compared
 * are those of the message and not of a label.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/ids/ActDun.h"
#include "message/MsgActDun.h"
#include "message/Request.h"

class ActDunTest : public ScreenTest
{
protected:
	void enterList()
	{
		request(SEND_ACTDUN, C_ACTDUN_ASKLIST).send();
		ASSERT_TRUE(opens("ActDunList"));
	}

	// Call it only when the list has arrived and holds this id, since the result of the search is
	// dereferenced as it is. The reference points into the account's list, so copy a number that
	// is to be compared later, as the first test does with left.
	static const ActDunRow &dungeon(int id)
	{
		const auto &rows = account<MsgActDun>().dunlist;
		return *std::ranges::find(rows, id, &ActDunRow::id);
	}
};

// One of the two is open every day.
TEST_F(ActDunTest, AStageIsWonAndLeadsBackToItsMap)
{
	enterList();
	shot("dungeons");
	int id = dungeon(ActiveDungeon_EXP).isopen ? ActiveDungeon_EXP : ActiveDungeon_GOLD;
	int left = dungeon(id).num;
	// The experience dungeon pays in jianghun and the other in m_gold, so the same choice is made
	// again when the gain is checked.
	int64_t before = id == ActiveDungeon_EXP ? player().jianghun : player().m_gold;
	tap("dungeon" + std::to_string(id));
	ASSERT_TRUE(opens("ActDun_BossSelect"));
	EXPECT_FALSE(GameUIManager::isOpen("ActDunList"));
	shot("dungeon_map");
	tap("boss1");
	ASSERT_TRUE(opens("ActDun_zhunbei"));
	shot("dungeon_preparation");
	tap("bt_sure");
	ASSERT_TRUE(opens("FightLayer"));
	tap("skip");
	ASSERT_TRUE(opens("UI_zhandoushengli", 120));
	tap("bt_sure");
	ASSERT_TRUE(opens("ActDun_BossSelect"));
	EXPECT_GT(id == ActiveDungeon_EXP ? player().jianghun : player().m_gold, before);
	tap("close");
	EXPECT_TRUE(opens("ActDunList"));
	EXPECT_EQ(dungeon(id).num, left - 1);
}

TEST_F(ActDunTest, DamageBringsEggsAsOftenAsTheyArePaidFor)
{
	enterList();
	tap("sarvo");
	ASSERT_TRUE(opens("UI_jewel_fightStart"));
	shot("eggs");
	size_t jewels = player().m_jewelList.size();
	// With no capacity entered, the box counts as full and the fight is refused; entry 4 then
	// makes the room.
	change([](devserver::Account &account) { account.capacity.clear(); });
	tap("btn_fight");
	EXPECT_EQ(textOf("text"), "宝石匣装满了，先合成几颗，或者扩充一下");
	change([](devserver::Account &account) { account.capacity[4] = 1900; });
	tap("sarvo");
	tap("btn_fight");
	ASSERT_TRUE(opens("FightLayer"));
	tap("skip");
	ASSERT_TRUE(opens("ActDunOver", 120));
	shot("eggs_opened");
	tap("bt_sure");
	EXPECT_GT(player().m_jewelList.size(), jewels);
	EXPECT_EQ(dungeon(ActiveDungeon_JEW).num, 1);

	// One attempt is left here; buying another makes two and costs 50 of m_money, which is a
	// different purse from m_gold.
	int gold = player().m_money;
	tap("btn_more");
	tap("bt_ok");
	EXPECT_TRUE(until([] { return dungeon(ActiveDungeon_JEW).num == 2; }));
	EXPECT_EQ(player().m_money, gold - 50);
}

// Nobody pays for a fight that his level doesn't open yet.
TEST_F(ActDunTest, ADungeonNamesTheLevelThatOpensIt)
{
	change([](devserver::Account &account) { account.level = 34; });
	// The server's account and the client's player are set separately, so that both stand at 34,
	// one short of what the label names.
	player().m_level = 34;
	enterList();
	find("sarvo");
	EXPECT_FALSE(shown("sarvo/btn_more"));
	EXPECT_EQ(textOf("sarvo/opens"), "35级开启");
	int gold = player().m_money;
	// The key for buying is hidden, so the request goes past the screen and the refusal has to
	// come without it.
	request(SEND_ACTDUN, C_ACTDUN_KICKBUYTIME).i(ActiveDungeon_JEW).send();
	play(1);
	EXPECT_EQ(textOf("text"), "需35级才能挑战");
	EXPECT_EQ(player().m_money, gold);
}

// From the home screen's wheel to the dungeons, and on to the tower and the evening's boss.
TEST_F(ActDunTest, TheWheelLeadsToWhateverIsOpen)
{
	tap("weituo");
	EXPECT_TRUE(opens("UI_discovery"));
	for (auto [row, screen] : {std::pair{"dungeon100", "UI_fight_tower"}, {"dungeon99", "UI_rabbit"}}) {
		tap("btn_main");
		tap("huodongfuben");
		ASSERT_TRUE(opens("ActDunList"));
		find(row);
		tap(row);
		EXPECT_TRUE(until([=] { return GameUIManager::getCurForm()->name.starts_with(screen); })) << screen;
	}
}
