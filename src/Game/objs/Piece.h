#pragma once

#include "Game/objs/GameData.h"

// What a stack of pieces composes into.
enum PieceType
{
	pieceType_card = 1, // soul stones
	pieceType_equip = 2,
	pieceType_treasure = 3,
};

// A stack of pieces: enough of them compose into a card, a piece of equipment or a treasure.
class Piece : public TableObject<PieceCfg, TYPE_ITEMPOINT>
{
public:
	// Whether there are enough of them. Treasures are composed elsewhere, from one piece of each kind.
	bool isCanCompose() const;

	// Takes over what the server says about this stack.
	void copy(const Piece &news) { *this = news; }

	int m_pieceType = 0;
};

// How many pieces make one, by what they make and its quality; 0 when they make nothing.
int piecesNeeded(int pieceType, int quality);
