/*
 * Names the object that each treasure screen is opened with: an owned treasure that can be
 * refined, or a newly created one for the screens that show pieces.
 */
#include "play/Samples.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"

// One that can be refined.
static ShownObject ownTreasure()
{
	return {player().m_treasureList.find([](const Treasure &each) { return !each.refineItem.empty(); })};
}

static ShownObject inPieces() { return {createObj(TYPE_TREASURE, 30302, 1)}; }

static const Samples treasure = {
	{"UI_treasure_info", ownTreasure},	   {"UI_treasure_show", inPieces},
	{"UI_treasure_pieceShow", inPieces},   {"UI_treasure_str", ownTreasure},
	{"UI_treasure_grade_up", ownTreasure}, {"UI_treasure_grade_success", ownTreasure},
};
