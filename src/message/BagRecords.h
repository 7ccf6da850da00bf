#pragma once

#include "Game/objs/BagChange.h"
#include "Game/objs/Player.h"
#include "platform/native/ByteStream.h"

// The owned objects as they travel, one by one or as a list of changes.

std::shared_ptr<Card> readCard(ByteReader &in);
std::vector<std::shared_ptr<Card>> readCards(ByteReader &in);

// Equipment, treasures, jewels, items and pieces: a data id of -1 says that the object with the guid is gone.
BagChange<Equip> readEquip(ByteReader &in);
BagChange<Treasure> readTreasure(ByteReader &in);
BagChange<Jewel> readJewel(ByteReader &in);
BagChange<Item> readItem(ByteReader &in);
BagChange<Piece> readPiece(ByteReader &in, PieceType type);

// Costumes never go; their id is also their guid.
BagChange<Fashion> readFashion(ByteReader &in);
