/*
 * Compares the stack with the number needed; a need of zero or less means it can't be composed.
 */
#include "Game/objs/Piece.h"

#include "Game/tables/Rules.h"

bool Piece::isCanCompose() const
{
	int needed = piecesNeeded(m_pieceType, getQuality());
	return needed > 0 && m_num >= needed;
}
