#pragma once

#include "Game/objs/GameData.h"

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
