#pragma once

#include "Game/objs/GameData.h"

// What using an item does, by the id of its record divided by 1000.
enum ItemType
{
	ITEM_TYPE_TILI = 1001,			// stamina pill
	ITEM_TYPE_JINGLI = 1002,		// energy pill
	ITEM_TYPE_QINMI = 1003,			// intimacy gift
	ITEM_TYPE_GOUYU = 1004,			// magatama
	ITEM_TYPE_JINBI = 1005,			// gold
	ITEM_TYPE_YAOSHI = 1006,		// chest or key
	ITEM_TYPE_FASHION = 1010,		// costume
	ITEM_TYPE_SELECT_REWARD = 1011, // pack from which the player chooses
};

// A stack of items of one kind.
class Item : public TableObject<ItemCfg, TYPE_ITEM>
{
public:
	int getItemType() const { return m_data->type(); }

	// Whether it is a chest or a key.
	bool isTreasureBox() const;

	// How many can be used now: all of them, but a chest only with its own key and the other way round. What is
	// missing is said in a short text.
	int checkAvailableNum() const;

	// Takes over what the server says about this stack.
	void copy(const Item &news) { *this = news; }
};
