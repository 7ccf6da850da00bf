#include "Game/objs/Piece.h"

int piecesNeeded(int pieceType, int quality)
{
	if (quality < Quality_A)
		return 0;
	if (pieceType == pieceType_card)
		return quality == Quality_A ? 15 : 30;
	if (pieceType == pieceType_equip)
		return quality == Quality_A ? 5 : 10;
	return 0;
}

bool Piece::isCanCompose() const
{
	int needed = piecesNeeded(m_pieceType, getQuality());
	return needed > 0 && m_num >= needed;
}
