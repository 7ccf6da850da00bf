/*
 * Orders the bags and the friend list by building a tuple for each object and comparing tuples
 * from left to right, so a later field matters only when the earlier ones are equal. False is
 * smaller than true, so objects whose flag is false come first. Equal keys give false both ways,
 * as sorting needs.
 */
#include "Game/objs/SortOrders.h"

#include "Game/tables/ItemIds.h"

#include <tuple>

// What comes first has the smaller key, so `a` belongs after `b` when its key is larger. Where the higher value comes
// first, it stands in the key turned round.
static int64_t down(int value) { return -int64_t(value); }

static auto key(const Card &card)
{
	bool reserve = !card.isInTeam();
	// Place 2 in the line-up gives (false, 2, 0, 0); a reserve of quality 4 with id 1001 gives
	// (true, 0, -4, -1001) and comes after it.
	return std::tuple(reserve, reserve ? 0 : card.m_pos, reserve ? down(card.getQuality()) : 0,
					  reserve ? down(card.m_dataId) : 0);
}

static auto key(const Equip &equip)
{
	// Indexed by `posType`: at equal quality weapons come first, then helmets, clothes and
	// gauntlets. A type outside 0 to 3 gets 5 and comes last.
	static constexpr int rank[] = {2, 3, 1, 4}; // helmet, clothes, weapon, gauntlets
	int type = equip.m_data->posType;
	return std::tuple(equip.ownerPos < 0, down(equip.getQuality()), type >= 0 && type < 4 ? rank[type] : 5,
					  down(equip.m_dataId));
}

static auto key(const Treasure &treasure)
{
	constexpr int refiningCrystal = 35200;
	// The crystal's flag stands before quality, so it goes behind the other treasures of its
	// group, worn or unworn, however good it is.
	return std::tuple(treasure.ownerPos < 0, treasure.m_dataId == refiningCrystal, down(treasure.getQuality()),
					  down(treasure.m_dataId));
}

// The place of an item's kind in the bag.
static int rankOf(const Item &item)
{
	static constexpr int chests[] = {goldChest, goldKey, silverChest, silverKey, bronzeChest, bronzeKey};
	static constexpr int families[] = {1011, 1010, 1006, 1007, 1005, 1004, 1008, 1009, 1001, 1002, 1101,
									   1102, 1103, 1104, 1105, 1106, 1107, 1108, 1109, 1110, 1003};
	auto chest = std::find(std::begin(chests), std::end(chests), item.m_dataId);
	if (chest != std::end(chests))
		return int(chest - chests);
	// Families follow the six chest places: id 1010005 is found at index 1 and gets 7. A family
	// outside the list gets 6 + 21 = 27, the last place.
	return int(std::size(chests) +
			   (std::find(std::begin(families), std::end(families), item.m_dataId / 1000) - families));
}

static auto key(const Item &item) { return std::tuple(rankOf(item), down(item.getQuality()), down(item.m_dataId)); }

static auto key(const Piece &piece)
{
	return std::tuple(!piece.isCanCompose(), down(piece.getQuality()), down(piece.m_num), down(piece.m_dataId));
}

static auto key(const Jewel &jewel)
{
	// The id isn't turned round, so at equal level the smaller id comes first.
	return std::tuple(jewel.ownerPos < 0, down(jewel.m_data->level), jewel.m_data->id);
}

static auto key(const Friend &other) { return std::tuple(!other.isGiveEnergy, !other.m_isOnline); }

bool sortCard(const Card &a, const Card &b) { return key(a) > key(b); }
bool sortEquip(const Equip &a, const Equip &b) { return key(a) > key(b); }
bool sortTreasure(const Treasure &a, const Treasure &b) { return key(a) > key(b); }
bool sortItem(const Item &a, const Item &b) { return key(a) > key(b); }
bool sortPiece(const Piece &a, const Piece &b) { return key(a) > key(b); }
bool sortJewel(const Jewel &a, const Jewel &b) { return key(a) > key(b); }
bool sortFriend(const Friend &a, const Friend &b) { return key(a) > key(b); }
