#pragma once

#include "Game/objs/Player.h"

// The orders in which a player finds what he owns, for `List::sort`: each tells whether `a` belongs after `b`.

// The line-up by place, then the best of the others.
bool sortCard(const Card &a, const Card &b);

// What is worn, then the best; weapon, helmet, clothes and gauntlets within a quality.
bool sortEquip(const Equip &a, const Equip &b);

// What is worn, then the best, the refining crystals last.
bool sortTreasure(const Treasure &a, const Treasure &b);

// Chests beside their keys, then what is used most.
bool sortItem(const Item &a, const Item &b);

// What can be composed, then the best, then the most.
bool sortPiece(const Piece &a, const Piece &b);

// What is worn, then the highest level.
bool sortJewel(const Jewel &a, const Jewel &b);

// Those who can be given energy, then those who are online.
bool sortFriend(const Friend &a, const Friend &b);
