/*
 * Goes through the line-up: previewing a swap, raising and advancing a partner, ordering the
 * battle, and looking at cards and empty places. Results are read from the player's cards on the
 * client, and for the battle order from the server's account as well. Several steps build on the
 * one before, such as the advance that fails without a copy of the card and succeeds once the
 * server has granted it.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/Places.h"
#include "message/ids/Heartbeat.h"
#include "message/Request.h"
#include "platform/widget/TextLabel.h"

using LineUpTest = ScreenTest;

TEST_F(LineUpTest, ShowsWhatASwapDoesToTheBonds)
{
	open("UI_team_assistList", LineUpPlace{0});
	tap("btn_view");
	ASSERT_TRUE(opens("UI_team_cooChange"));
	shot("team_bond_change");
	EXPECT_EQ(textOf("text2"), "失去连携");
	// The window is a preview, so the partner with id 13000 still holds the first place.
	EXPECT_EQ(player().getCardByPos(0)->m_dataId, 13000) << "nobody has moved yet";
}

// From the line-up to a stronger partner: five levels at once, then the last advance.
TEST_F(LineUpTest, MakesAPartnerStronger)
{
	// Looks the partner up on every use, so that the checks see whoever stands there now and not a
	// card kept from before.
	auto first = [] { return player().getCardByPos(0); };
	open("UI_team");
	tap("soldierImage0");
	tap("btn_levelUp");
	ASSERT_TRUE(opens("UI_team_soldierStr"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_soldierInfo"));
	int level = first()->m_level, life = first()->getCurData()[0];
	tap("btn_up_5");
	shot("team_levels");
	EXPECT_EQ(first()->m_level, level + 5);
	EXPECT_GT(first()->getCurData()[0], life);
	EXPECT_EQ(textOf("curLevel"), std::to_string(level + 5));
	play(3);
	// The soul is emptied on the server, so the next tap must leave the level where the five steps
	// brought it.
	change([](devserver::Account &account) { account.soul = 0; });
	tap("btn_up");
	EXPECT_EQ(first()->m_level, level + 5) << "nothing is left to pay with";
	shot("team_no_soul");
	GameUIManager::returnToUI("UI_team");

	tap("soldierImage0");
	tap("btn_advanced");
	ASSERT_TRUE(opens("UI_team_soldierAdvanced"));
	EXPECT_TRUE(shown("resItem"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_team_advanceSuccess")) << "prices are no success";
	shot("team_advance");
	int advance = first()->m_addLevel;
	EXPECT_EQ(textOf("cardNum"), "0/1") << "the last step takes a copy of the card";
	tap("btn_gradeUp");
	// Without the copy the tap changes nothing.
	EXPECT_EQ(first()->m_addLevel, advance);
	// The copy has to be of the partner in the first place, so the account's first card must be
	// that one.
	change([](devserver::Account &account) { account.grant({{devserver::CardReward, account.cards[0].dataId, 1}}); });
	play(3);
	tap("btn_gradeUp");
	ASSERT_TRUE(opens("UI_team_advanceSuccess"));
	shot("team_advanced");
	EXPECT_EQ(first()->m_addLevel, advance + 1);
	// Nobody taps here: the window has to close by itself.
	EXPECT_TRUE(until([] { return !GameUIManager::isOpen("UI_team_advanceSuccess"); }, 4));
	shot("team_highest");
	EXPECT_FALSE(shown("btn_gradeUp")) << "no grade comes after it";
}

// The order that the player leaves behind is the one in which his partners stand in the next battle.
TEST_F(LineUpTest, OrdersTheBattleByDragging)
{
	open("UI_team");
	tap("btn_range");
	play(1);
	// A copy, because the drag changes the list itself.
	auto before = player().m_fightList;
	drag("moveCard1", {0, -290});
	play(1);
	shot("team_order");
	tap("close");
	// moveCard1 is the entry at index 0, and the drag drops it on index 3. The two trade places
	// and the others stay.
	std::swap(before[0], before[3]);
	EXPECT_EQ(player().m_fightList, before);
	// The window was closed first, and by now the server has to know the same order as the client.
	change([&](devserver::Account &account) { EXPECT_EQ(account.order, before); });
}

// A card's details open over whatever shows its picture, a map as well; so do its bonds.
TEST_F(LineUpTest, ShowsBondsOverAMap)
{
	tap("fuben");
	find("70001");
	tap("70001");
	ASSERT_TRUE(opens("UI_selectboss"));
	open("UI_team_soldierShow", ShownObject{player().getCardByPos(0), true});
	find("jibanBoard");
	tap("jibanBoard");
	EXPECT_EQ(textOf("title"), player().getCardByPos(0)->getName());
	shot("team_bonds_over_map");
}

TEST_F(LineUpTest, SaysWhatAnEmptyPlaceNeeds)
{
	// Takes the second partner out of the line-up on the server. The client still shows him until
	// the news arrives, hence the wait below.
	change([](devserver::Account &account) { account.cardAt(1)->slot = -1; });
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false); // any answer brings the news
	open("UI_team");
	ASSERT_TRUE(until([] { return !player().getCardByPos(1); }));
	tap("icon1");
	tap("page1/equip0");
	EXPECT_EQ(textOf("text"), "先请一位伙伴上阵，才好给他穿戴");
	shot("team_empty_place");
}

// The skills of two have the longest names.
TEST_F(LineUpTest, WritesNoTextOverAnother)
{
	// A card made here and not owned by the player, so the boards are filled from its id alone.
	auto dancer = std::make_shared<Card>();
	dancer->setDataId(13019);
	open("UI_team_soldierShow", ShownObject{dancer, false});
	for (const char *board : {"skillBoard", "hetiBoard", "jibanBoard", "dowerBoard"}) {
		std::vector<Rect> texts;
		// Looks at the direct children of a board. Empty labels are skipped, since they write
		// nothing that could cover another text.
		for (auto &child : shown(board)->children())
			if (auto *label = dynamic_cast<TextLabel *>(child.get()); label && !label->text().empty())
				texts.push_back(label->box());
		// Two boxes are apart if one begins at or beyond the end of the other, in either
		// direction. Boxes that touch are fine: one from 0 to 50 and one from 50 on pass. A box is
		// not held against itself.
		for (const Rect &a : texts)
			for (const Rect &b : texts)
				EXPECT_TRUE(&a == &b || a.x >= b.x + b.width || b.x >= a.x + a.width || a.y >= b.y + b.height ||
							b.y >= a.y + a.height)
					<< board;
	}
}
