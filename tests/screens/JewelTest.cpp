/*
 * Wears, swaps, takes off and fuses jewels through their screens, and reads the outcome from the
 * player's own jewel list. A jewel's ownerPos tells who wears it, with a negative value for
 * nobody, and posType tells the place. The helpers below search by these on every call, so they
 * show the state after the last tap.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Jewel/UI_muiltcompose.h"
#include "Game/UI/OpenWith.h"

using JewelTest = ScreenTest;

// Gives an empty pointer when the place is bare, which the tests use to check that a jewel came
// off.
static std::shared_ptr<Jewel> wornAt(int slot, int place)
{
	return player().m_jewelList.find([=](const Jewel &each) { return each.ownerPos == slot && each.posType == place; });
}

static int spare(int id)
{
	return player().m_jewelList.count([=](const Jewel &each) { return each.m_dataId == id && each.ownerPos < 0; });
}

static int lifeOf(int slot) { return player().getCardByPos(slot)->getCurData()[0]; }

// The first partner wears all six kinds. What the second one wears stands first in the list, chalcedony before ruby.
TEST_F(JewelTest, APartnerWearsOneOfEachKind)
{
	constexpr int chalcedony = 0, ruby = 1;
	auto worn = wornAt(0, chalcedony), other = wornAt(1, chalcedony);
	open("UI_jewel_select", GearPlace{0, ruby});
	shot("jewel_choice");
	// The first jewel offered is the second partner's chalcedony. The first partner already wears
	// one in another place, so it must not go into the ruby's, and the window stays open.
	tap("btn");
	EXPECT_TRUE(GameUIManager::isOpen("UI_jewel_select")) << "a second chalcedony";
	EXPECT_EQ(other->ownerPos, 1);
	tap("close");

	int life = lifeOf(0);
	open("UI_jewel_info", ShownObject{worn, true});
	shot("jewel_worn");
	tap("btn_change");
	tap("btn");
	EXPECT_FALSE(GameUIManager::isOpen("UI_jewel_info"));
	// The jewel has moved from the second partner to the first, and the one it replaced belongs to
	// nobody.
	EXPECT_EQ(wornAt(0, chalcedony), other);
	EXPECT_EQ(worn->ownerPos, -1);
	int weaker = lifeOf(0);
	EXPECT_LT(weaker, life);

	open("UI_jewel_info", ShownObject{other, true});
	tap("btn_off");
	EXPECT_FALSE(wornAt(0, chalcedony));
	// Life has to fall twice: with the lesser jewel, then with none.
	EXPECT_LT(lifeOf(0), weaker);
}

TEST_F(JewelTest, ThreeBecomeOneOnItsWearerToo)
{
	auto jewel = wornAt(1, 0);
	// Two spare ones and the worn one make the three that a fusion takes.
	change([&](devserver::Account &account) { account.grant({{devserver::JewelReward, jewel->m_dataId, 2}}); });
	int id = jewel->m_dataId, others = spare(id);
	open("UI_jewel_list");
	shot("jewel_bag");
	tap("chBox_multi_compose");
	shot("jewel_kinds");
	open("UI_jewel_str", ShownObject{jewel, true});
	ASSERT_TRUE(until([&] { return spare(id) == others + 2; }));
	shot("jewel_fusion");
	int life = lifeOf(1);
	tap("btn_combine");
	play(0.3f);
	shot("jewel_fused");
	// The two granted jewels are used up and the older spares remain. The result, one id higher,
	// stays on the wearer.
	EXPECT_EQ(spare(id), others);
	EXPECT_EQ(wornAt(1, 0)->m_dataId, id + 1);
	EXPECT_GT(lifeOf(1), life);
}

TEST_F(JewelTest, ComposesAKindStepByStep)
{
	open("UI_muiltcompose", JewelKind{40107, "紫玉髓"});
	shot("jewel_batch");
	int first = spare(40101), second = spare(40102);
	ASSERT_EQ(first, 5);
	tap("btn");
	// The goal is 40107, but one tap takes a single step: three of 40101 become one 40102. Of
	// five, two are left, which the label shows.
	EXPECT_EQ(spare(40101), first - 3);
	EXPECT_EQ(spare(40102), second + 1);
	EXPECT_EQ(textOf("num"), "数量:2");
}
