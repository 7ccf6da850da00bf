#pragma once

#include "Game/objs/Treasure.h"
#include "Game/UI/Boards/PopUp.h"

// A treasure that is still in pieces, and how many of each the player has: all of them compose into it, else he goes
// snatching. Opened with a `ShownObject` that holds the treasure as its record describes it: `createObj(TYPE_TREASURE,
// id, 1)`.
class UI_treasure_pieceShow : public PopUp
{
public:
	void create() override;

private:
	void layOutPieces();
	void refreshPieceNum();

	std::shared_ptr<Treasure> treasure;
};
