#pragma once

#include "Game/objs/Jewel.h"
#include "Game/objs/Treasure.h"

// The bags, by the number that travels with their news and with requests for more room.
enum PackKind
{
	PACK_ITEM = 1,
	PACK_EQUIP = 2,
	PACK_TREASURE = 3,
	PACK_JEWEL = 4,
	PACK_CARD_PIECE = 5, // soul stones
	PACK_EQUIP_PIECE = 6,
	PACK_TREASURE_PIECE = 7,
	PACK_CARD = 8, // only in requests for more room
};

// What strengthening a piece of equipment did, blow by blow.
struct StrengthenSteps
{
	struct Step
	{
		int levels;	  // levels gained
		int nextCost; // silver for the next one
	};
	std::vector<Step> steps;
};

// What the next level of a treasure costs.
struct TreasureCost
{
	int money = 0; // silver
	int itemId = 0;
	int itemNum = 0;
};

// A treasure was refined.
struct TreasureRefined
{
	std::shared_ptr<Treasure> treasure;
};

// Jewels were combined into this one.
struct JewelComposed
{
	std::shared_ptr<Jewel> jewel;
};

// One more of a batch of jewels was, or wasn't, combined.
struct BatchComposed
{
	int result; // 1: one jewel more
};
