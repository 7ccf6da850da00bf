/*
 * Checks how the player's bag follows the server's replies. Body writes the bytes of a reply, the
 * fixture hands them to the reply handlers, and the tests read the result from player() or from
 * what the recording front was told. Changes reach the screens only through tellChanges, so tests
 * of the bag itself can ignore the front. The last test needs no replies and looks at how reward
 * objects are made and named.
 */
#include "Body.h"
#include "Game/objs/Currency.h"
#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "message/Changes.h"
#include "message/ids/Equip.h"
#include "message/ids/Player.h"
#include "message/MsgEquip.h"
#include "message/MsgPlayer.h"
#include "RecordingFront.h"

class Bag : public ModelTest
{
protected:
	// Writes the kind of bag and its volume of 50; the list that follows must begin with its own
	// number of entries.
	void update(int kind, const Body &list) { receive(REC_EQUIP, S_PACKAGE_UPDATA, Body().i(kind, 50).join(list)); }

	// Keeps the order of the bag, so comparing the result also checks the sorting.
	static std::vector<int> guids(const auto &bag)
	{
		std::vector<int> found;
		for (auto &object : bag)
			found.push_back(object->m_guid);
		return found;
	}
};

using Guids = std::vector<int>;

TEST_F(Bag, NewsChangeInPlaceAppendAndRemove)
{
	update(PACK_ITEM, Body().i(2, smallStaminaPill, 10, 7, bronzeChest, 11, 1));
	// The argument is the guid from the reply, not a place in the list. The pointer is kept to see
	// later whether the same object is updated.
	auto pills = player().getItemByPos(10);
	EXPECT_EQ(guids(player().m_itemList), (Guids{11, 10})); // the chest stands before the pills
	EXPECT_EQ(player().itemVolume, 50);

	update(PACK_ITEM, Body().i(3, smallStaminaPill, 10, 9).gone(11).gone(99)); // 99 was never there
	// Read through the old pointer: the stack was changed in place and not replaced.
	EXPECT_EQ(pills->m_num, 9);
	EXPECT_EQ(guids(player().m_itemList), Guids{10});

	update(PACK_ITEM, Body().i(1, smallStaminaPill, 12, 5));
	// Two stacks of one item add up, 9 + 5 = 14, while a search by data id yields the stack with
	// guid 10.
	EXPECT_EQ(player().getItemNum(smallStaminaPill), 14);
	EXPECT_EQ(player().getItemByDataId(smallStaminaPill)->m_guid, 10);
}

TEST_F(Bag, ComposableStacksAreCounted)
{
	struct Case
	{
		int kind, dataId, count;
		bool enough;
	};
	// The pieces are picked from the table by type and quality, so the test depends on the amounts
	// needed and not on particular ids.
	const PieceCfg *soulS = nullptr, *soulA = nullptr, *gearA = nullptr;
	for (const PieceCfg &piece : tables().all<PieceCfg>()) {
		if (piece.p_type == 5 && piece.quality == Quality_S)
			soulS = &piece;
		else if (piece.p_type == 5 && piece.quality == Quality_A)
			soulA = &piece;
		else if (piece.p_type == 6 && piece.quality == Quality_A)
			gearA = &piece;
	}
	ASSERT_TRUE(soulS && soulA && gearA);
	// The cases stand on both sides of each limit: 30 for an S soul, 15 for an A soul, 5 for A
	// gear. The last one shows that pieces in the treasure bag are not counted, however many there
	// are.
	for (const Case &c :
		 {Case{PACK_CARD_PIECE, soulS->id, 29, false}, Case{PACK_CARD_PIECE, soulS->id, 30, true},
		  Case{PACK_CARD_PIECE, soulS->id, 31, true}, Case{PACK_CARD_PIECE, soulA->id, 14, false},
		  Case{PACK_CARD_PIECE, soulA->id, 15, true}, Case{PACK_EQUIP_PIECE, gearA->id, 4, false},
		  Case{PACK_EQUIP_PIECE, gearA->id, 5, true}, Case{PACK_TREASURE_PIECE, soulS->id, 99, false}}) {
		update(c.kind, Body().i(1, c.dataId, 5, c.count));
		// The sum is compared with a bool, so a sufficient stack must count exactly once: 31
		// pieces still give 1.
		EXPECT_EQ(player().cardCombine() + player().propCombine(), c.enough) << c.kind << " " << c.count;
		// Removes guid 5 again, so the next case starts without a stack.
		update(c.kind, Body().i(1).gone(5));
		EXPECT_EQ(player().cardCombine() + player().propCombine(), 0);
	}
}

TEST_F(Bag, CardsFollowTheServerButKeepTheirLock)
{
	receive(REC_PLAYER, S_PLAYER_ALLCARDINFO, Body().i(3).card(1, 10000).card(2, 13100).card(3, 10000, 2));
	EXPECT_EQ(guids(player().m_cardList), (Guids{3, 2, 1})); // line-up first, then the better one
	auto card = player().getCardById(2);
	EXPECT_EQ(card->spitLevel, (std::array<int, 3>{2, 3, 1}));
	// Set on the client's card only; neither the update nor the full list below may undo it.
	card->isLocked = true;

	// Card 1 had slot -1 before and stayed; it is the state of -1 that removes it now.
	receive(REC_PLAYER, S_PLAYER_UPDATE_TEAM, Body().i(2).card(2, 13100, 0).card(1, 10000, -1, -1));
	EXPECT_EQ(card->m_pos, 0);
	EXPECT_TRUE(card->isLocked);
	EXPECT_EQ(player().getCardById(1), nullptr);

	receive(REC_PLAYER, S_PLAYER_ALLCARDINFO, Body().i(1).card(2, 13100, 0));
	// Looked up again because a full list may have put another object in the place of the old one.
	EXPECT_TRUE(player().getCardById(2)->isLocked);
	receive(REC_PLAYER, S_PLAYER_ADDCARD, Body().card(7, 10000, -1, -1)); // unknown and already gone
	EXPECT_EQ(player().m_cardList.size(), 1);
}

TEST_F(Bag, AnotherPlayersTeamIsNotOurs)
{
	receive(REC_PLAYER, S_PLAYER_VIEW_DATA,
			Body().i(1).card(9, 13104, 0).i(1).equip(3, 21001, 0).i(0, 0).i(7, -1, 9, -1, -1, -1, -1, 5));
	auto other = screens.last<OtherPlayer>();
	ASSERT_TRUE(other);
	EXPECT_EQ(other->player->getFightingCard(1)->m_guid, 9);
	EXPECT_EQ(other->player->getPropByPos(3)->ownerPos, 0);
	// Neither size can be negative, so a sum of 0 means that both lists stayed empty.
	EXPECT_EQ(player().m_cardList.size() + player().m_propList.size(), 0);
}

// News of items and equipment come along with another answer, unless a screen waits for them.
TEST_F(Bag, SideNewsLeaveTheScreensCovered)
{
	struct Case
	{
		int kind;
		const char *open;
		bool covered;
	};
	for (const Case &c :
		 {Case{PACK_ITEM, "UI_shop", true}, Case{PACK_ITEM, "UI_pack", false}, Case{PACK_EQUIP, "UI_equip", true},
		  Case{PACK_EQUIP, "UI_team", false}, Case{PACK_TREASURE, "MainUI", false}}) {
		// Replaces the set, so exactly one form is open in each case.
		screens.forms = {c.open};
		screens.waiting = true;
		update(c.kind, Body().i(0));
		EXPECT_EQ(screens.waiting, c.covered) << c.open;
	}
}

TEST_F(Bag, ChangesAreToldOnceAFrame)
{
	update(PACK_ITEM, Body().i(0));
	update(PACK_ITEM, Body().i(0));
	// Both updates are only noted so far. The first tellChanges tells them as one event, and the
	// second finds nothing left to tell.
	EXPECT_TRUE(screens.payloads.empty());
	tellChanges();
	tellChanges();
	EXPECT_EQ(screens.payloads.size(), 1u);
	EXPECT_TRUE(screens.last<ItemsChanged>());
}

TEST_F(Bag, KeysNeedTheirChest)
{
	struct Case
	{
		int chests, keys, usable;
	};
	// A chest and a key are used together, so the smaller number counts: 3 chests with 5 keys give
	// 3, and so do 5 with 3.
	for (const Case &c : {Case{0, 2, 0}, Case{2, 0, 0}, Case{3, 5, 3}, Case{5, 3, 3}}) {
		// Without this, the stacks of the case before would still be there.
		resetAccount();
		update(PACK_ITEM, Body().i(2, bronzeChest, 1, c.chests, bronzeKey, 2, c.keys));
		// A stack sent with count 0 must still be found in the bag, since the result is used
		// without a null check.
		EXPECT_EQ(player().getItemByPos(1)->checkAvailableNum(), c.usable);
		EXPECT_EQ(player().getItemByPos(2)->checkAvailableNum(), c.usable);
	}
	EXPECT_TRUE(screens.called("toast 主人，您需要一个" + getItemCfg(bronzeChest)->name));
}

TEST_F(Bag, OnlyPlainTreasuresAreMaterial)
{
	update(PACK_TREASURE, Body().i(3).treasure(1).treasure(2).treasure(3, 30101, 0));
	// The third argument is the guid to leave out. Of three treasures with the same data id, only
	// guid 1 remains.
	EXPECT_EQ(player().getObjNum(TYPE_TREASURE, 30101, 2), 1); // 2 is being refined, 3 is worn
	EXPECT_EQ(player().getObjNum(TYPE_GOLD, 0), 0);
}

TEST(Objects, AmountsDecideHowSilverLooks)
{
	struct Case
	{
		int kind, id, count, quality;
		const char *name;
	};
	// The amounts lie at the edges of the qualities: 99999 silver is still A and 100000 is S. The
	// id matters too, as snatched silver has its own name and is S even at 5.
	for (const Case &c :
		 {Case{TYPE_GOLD, 0, 0, Quality_C, "银币"}, Case{TYPE_GOLD, 0, 10000, Quality_B, "银币"},
		  Case{TYPE_GOLD, 0, 99999, Quality_A, "银币"}, Case{TYPE_GOLD, 0, 100000, Quality_S, "银币"},
		  Case{TYPE_GOLD, Currency::snatched, 5, Quality_S, "抢夺"}, Case{TYPE_SOULP, 0, 149, Quality_B, "勾玉"},
		  Case{TYPE_SOULP, 0, 299, Quality_A, "勾玉"}, Case{TYPE_SOULP, 0, 300, Quality_S, "勾玉"}}) {
		auto object = createObj(c.kind, c.id, c.count);
		EXPECT_EQ(object->getQuality(), c.quality) << c.count;
		EXPECT_EQ(object->getName(), c.name);
	}
	EXPECT_EQ(createObj(TYPE_FRIEND, 1, 1), nullptr);
	// A kind that gives no object is left out of the list instead of standing in it as null.
	EXPECT_EQ(createObjs({{TYPE_FRIEND, 1, 1}, {TYPE_DFMONEY, 0, 3}}).size(), 1u);
}
