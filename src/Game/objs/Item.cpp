/*
 * Pairs chests with their keys to find how many of an item can be used.
 */
#include "Game/objs/Item.h"

#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "message/Front.h"

struct ChestAndKey
{
	int chest;
	int key;
};

static constexpr ChestAndKey chests[] = {{bronzeChest, bronzeKey}, {silverChest, silverKey}, {goldChest, goldKey}};

static const ChestAndKey *chestOf(int item)
{
	for (const ChestAndKey &pair : chests) {
		if (pair.chest == item || pair.key == item)
			return &pair;
	}
	return nullptr;
}

bool Item::isTreasureBox() const { return chestOf(m_dataId); }

int Item::checkAvailableNum() const
{
	const ChestAndKey *pair = chestOf(m_dataId);
	if (!pair)
		return m_num;
	int available = m_num;
	for (int part : {pair->chest, pair->key}) {
		int held = player().getItemNum(part);
		if (held <= 0) {
			if (const ItemCfg *missing = getItemCfg(part))
				front().toast("主人，您需要一个" + missing->name);
			return 0;
		}
		// The chest comes first and sets the amount, replacing this stack's own number; the key
		// then limits it. 3 chests and 2 keys give 2, whichever of them was asked about.
		available = part == pair->chest ? held : std::min(available, held);
	}
	return available;
}
