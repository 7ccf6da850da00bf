/*
 * Supplies made-up data for the screens about snatching treasure fragments: the owners, the result
 * of one fight and that of ten in a row.
 */
#include "play/Samples.h"

#include "Game/objs/Objects.h"
#include "Game/objs/Player.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/IconItem.h"
#include "message/FightSession.h"
#include "message/MsgGrab.h"
#include "message/Present.h"

// Opens the form itself instead of returning a message, because it needs two steps: the treasure
// first, then the news that fills the list.
static void whoHasIt()
{
	open("UI_grabList", ShownObject{createObj(TYPE_TREASURE, 30101)});
	present("UI_grabList", GrabListChanged{}); // the owners that the account knows
}

static SnatchResult victory(int kind, int won)
{
	Rewards gains = {{TYPE_GOLD, 0, 86000}, {TYPE_EXP, 0, 420}};
	// A value of 2 puts the fragment in front of the other gains.
	if (won == 2)
		gains.insert(gains.begin(), {TYPE_ITEMPOINT, 3301014, 1});
	return {kind,
			won,
			"大云港的提灯匠人",
			"",
			12345678,
			gains,
			{{TYPE_ITEM, amuletEssence, 2}, {TYPE_PGOLD, 0, 10}, {TYPE_ITEM, advancePill, 1}}};
}

static TenSnatches tenSnatches()
{
	TenSnatches all{3301014, {}, {{TYPE_ITEM, amuletEssence, 8}, {TYPE_PGOLD, 0, 20}}};
	for (int k = 0; k < 10; k++)
		all.resForm.push_back({420, 123456, 2});
	return all;
}

static const Samples grab = {
	{"UI_grabList", whoHasIt},
	{"UI_grabResult", [] { return victory(1, 2); }},
	{"UI_grab_ten", tenSnatches},
};
