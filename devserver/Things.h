#pragma once

#include "Own.h"

#include <array>

// What an account can own.
namespace devserver {
// What a partner has learnt of the three arts: for hit points, attack and defence. They rise together.
struct Training
{
	int stage = 1;
	std::array<int, 3> gained{}; // what each adds
	std::array<int, 3> change{}; // what the last lesson would add or take
	bool waits = false;			 // that lesson is neither kept nor dropped
	int books = 0;				 // used up so far

	KEPT(Training, stage, gained, change, waits, books)
};

struct Card
{
	int guid = 0;
	int dataId = 0;
	int level = 1;
	int slot = -1; // place in the line-up, 0 to 5 the team and 6 to 11 the cheer team
	int advance = 0;
	int exp = 0;
	int costume = 0;
	Training training;

	KEPT(Card, guid, dataId, level, slot, advance, exp, costume, training)
};

// How close a partner is to the player, with the points towards the next level.
struct Closeness
{
	int level = 0, points = 0;

	KEPT(Closeness, level, points)
};

// A piece of equipment. Its id tells the place on a card where it is worn: 0 head, 1 body, 2 weapon, 3 hands.
struct Gear
{
	int guid = 0;
	int dataId = 0;
	int level = 1;
	int ownerSlot = -1;
	int spent = 0; // silver, on the anvil

	int kind() const { return std::array{2, 1, 0, 3}[size_t(dataId - 1) % 4]; }

	KEPT(Gear, guid, dataId, level, ownerSlot, spent)
};

struct Treasure
{
	int guid = 0;
	int dataId = 0;
	int level = 1;
	int ownerSlot = -1;
	int refined = 0;

	KEPT(Treasure, guid, dataId, level, ownerSlot, refined)
};

struct Jewel
{
	int guid = 0;
	int dataId = 0;
	int ownerSlot = -1;
	int place = -1; // on that card, 0 to 5

	KEPT(Jewel, guid, dataId, ownerSlot, place)
};

// Things of one kind that need no looks of their own, such as potions and pieces.
struct Stack
{
	int guid = 0;
	int dataId = 0;
	int count = 0;

	KEPT(Stack, guid, dataId, count)
};

// A costume for the card that its id names.
struct Costume
{
	int dataId = 0;
	int level = 0;
	int64_t until = -1; // for ever

	KEPT(Costume, dataId, level, until)
};
}
