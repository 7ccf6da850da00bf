/*
 * Drives the equipment screens the way a player would and compares what the boards show with the
 * client's own list of gear. The tests prepare the server's account, open a form with a chosen
 * piece, tap its buttons, and then look the piece up again through wornAt or spare. What a partner
 * wears is read from the owner position kept in the piece itself, so a change of clothes shows as
 * another piece answering for the same slot and place.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/OpenWith.h"
#include "message/Changes.h"
#include "message/MsgEquip.h"
#include "message/Present.h"

using EquipTest = ScreenTest;

// Searches by partner slot and body place together; an empty pointer means that nothing is worn
// there, which the tests use as a result of its own.
static std::shared_ptr<Equip> wornAt(int slot, int place)
{
	return player().m_propList.find(
		[=](const Equip &equip) { return equip.ownerPos == slot && equip.m_data->posType == place; });
}

// A negative owner position marks a piece that nobody wears. The wish is captured by reference,
// which is enough because the search is over before the call returns.
static std::shared_ptr<Equip> spare(const std::function<bool(const Equip &)> &isWanted)
{
	return player().m_propList.find([&](const Equip &equip) { return equip.ownerPos < 0 && isWanted(equip); });
}

TEST_F(EquipTest, ChangesWhatAPartnerWears)
{
	constexpr int weapon = 2;
	auto before = wornAt(0, weapon);
	ASSERT_TRUE(before);
	open("UI_equip_Info", ShownObject{before});
	shot("equip_worn");
	tap("btn_change");
	ASSERT_TRUE(opens("UI_equip_change"));
	shot("equip_change");
	tap("btn_strengthen");
	EXPECT_FALSE(GameUIManager::isOpen("UI_equip_change"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_equip_Info"));
	auto now = wornAt(0, weapon);
	ASSERT_TRUE(now);
	EXPECT_NE(now, before);

	// Entry 1 of the current data is read while the new weapon is still on, since taking it off
	// has to lower just this value.
	int attack = player().getCardByPos(0)->getCurData()[1];
	open("UI_equip_Info", ShownObject{now});
	tap("btn_moveOut");
	EXPECT_FALSE(wornAt(0, weapon));
	EXPECT_LT(player().getCardByPos(0)->getCurData()[1], attack);
}

// What the hammer did for the old weapon isn't lost, and doesn't keep the new one in the bag.
TEST_F(EquipTest, OneKeyDressesInNewGearAndMovesTheWork)
{
	constexpr int weapon = 2, broom = 20001, staff = 21001;
	open("UI_team");
	// The broom is hammered in both rounds, but is worn in the first and lies in the bag in the
	// second. The result must be the same.
	for (size_t worn : {0, 1}) {
		change([=](devserver::Account &account) {
			account.gears.clear();
			account.grant({{devserver::GearReward, broom, 1}, {devserver::GearReward, staff, 1}});
			account.gears[worn].ownerSlot = 0;
			account.gears[0].level = 20;
			account.gears[0].spent = 7000;
		});
		tap("page0/oneKey");
		ASSERT_TRUE(wornAt(0, weapon));
		EXPECT_EQ(wornAt(0, weapon)->m_dataId, staff);
		// The level isn't copied from one piece to the other: 7000 spent made a broom of level 20,
		// but makes a staff of level 14.
		EXPECT_EQ(wornAt(0, weapon)->m_level, 14);
		// With two pieces in the account and the staff worn, whatever is spare must be the broom,
		// back at level 1.
		EXPECT_EQ(spare([](const Equip &) { return true; })->m_level, 1);
	}
	shot("equip_one_key");
}

// One better weapon isn't worth breaking a whole set for; the whole better set is.
TEST_F(EquipTest, OneKeyThinksOfSets)
{
	constexpr int weapon = 2, dockers = 21001, watchmen = 21005;
	change([=](devserver::Account &account) {
		account.gears.clear();
		for (int piece = 0; piece < 4; piece++)
			account.grant({{devserver::GearReward, dockers + piece, 1}});
		// Four dockers' pieces, 21001 to 21004, now stand against the single weapon 21005.
		account.grant({{devserver::GearReward, watchmen, 1}});
	});
	open("UI_team");
	tap("page0/oneKey");
	ASSERT_TRUE(wornAt(0, weapon));
	EXPECT_EQ(wornAt(0, weapon)->m_dataId, dockers);
	change([=](devserver::Account &account) {
		// Counting starts at 1 because the weapon was granted before; 21006 to 21008 complete the
		// second set.
		for (int piece = 1; piece < 4; piece++)
			account.grant({{devserver::GearReward, watchmen + piece, 1}});
	});
	tap("page0/oneKey");
	EXPECT_EQ(wornAt(0, weapon)->m_dataId, watchmen);
}

TEST_F(EquipTest, StrengthensUntilTheSilverEnds)
{
	// The account's silver arrives in the player's m_gold, which is what the check against the
	// price of the next blow reads below.
	change([](devserver::Account &account) { account.silver = 20000; });
	auto equip = spare([](const Equip &each) { return each.m_level == 1 && each.getQuality() == Quality_S; });
	open("UI_equip_equipStr", ShownObject{equip});
	tap("btn_auto_up");
	play(0.5f);
	shot("equip_hammer");
	// After half a second the piece already has its final level, while the board is still counting
	// up to it.
	EXPECT_LT(std::stoi(textOf("levelItem/valueNum")), equip->m_level) << "blow after blow";
	ASSERT_TRUE(until([&] { return textOf("levelItem/valueNum") == std::to_string(equip->m_level); }));
	EXPECT_EQ(textOf("needMoney"), std::to_string(equip->curMoney));
	EXPECT_LT(player().m_gold, equip->curMoney);

	// Without silver nothing happens, and the board stays right.
	int level = equip->m_level;
	tap("btn_up");
	play(2);
	EXPECT_EQ(textOf("levelItem/valueNum"), std::to_string(level));
}

// The news of the piece and the blows that led to it may come in either order, in frames of their own.
TEST_F(EquipTest, EndsOnTheSameBoardInWhateverOrderTheServerTells)
{
	auto equip = spare([](const Equip &each) { return each.m_level == 1; });
	// The same piece serves both rounds, so the second one starts from the level that the first
	// one left.
	for (bool newsFirst : {true, false}) {
		int before = equip->m_level;
		open("UI_equip_equipStr", ShownObject{equip});
		// With newsFirst true the inner loop runs news, then blows; with false it runs blows, then
		// news.
		for (bool news : {newsFirst, !newsFirst}) {
			if (news) {
				equip->m_level = before + 3;
				changed(EquipsChanged{});
			} else {
				present("UI_equip_equipStr", StrengthenSteps{{{1, 50}, {2, 90}}});
			}
			play(5);
		}
		EXPECT_EQ(textOf("levelItem/valueNum"), std::to_string(before + 3)) << newsFirst;
		tap("close");
	}
}

TEST_F(EquipTest, ComposesFragmentsInTheBag)
{
	open("UI_equip", FirstTab{1});
	shot("equip_fragments");
	int pieces = player().m_propList.size();
	tap("btn_combine");
	EXPECT_EQ(player().m_propList.size(), pieces + 1);
	EXPECT_EQ(GameUIManager::getCurForm()->name, "UI_equip");
}

TEST_F(EquipTest, AFullRackHasToBeTidiedFirst)
{
	change([](devserver::Account &account) { account.capacity.clear(); });
	open("UI_equip", FirstTab{1});
	// Both counts are taken before the attempt, to compare with after the refusal.
	int gear = player().m_propList.size(), fragments = player().m_propPiece.ObjAtIndex(0)->m_num;
	tap("btn_combine");
	ASSERT_TRUE(until([] { return shown("bt_ok"); }));
	shot("equip_full");
	EXPECT_EQ(textOf("catchNum"), std::to_string(player().m_propPiece.size()) + "/100");
	tap("bt_ok");
	// The counter now gives the number of pieces of gear instead of fragments, so the key has led
	// to the other tab.
	EXPECT_EQ(textOf("catchNum"), std::to_string(gear) + "/100");
	EXPECT_EQ(player().m_propPiece.ObjAtIndex(0)->m_num, fragments);
}
