#include "play/Samples.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/OpenWith.h"

static ShownObject ownGear() { return {player().m_propList.ObjAtIndex(0)}; }

// The place of what is owned, on a partner who doesn't wear it.
static GearPlace emptyPlace() { return {5, player().m_propList.ObjAtIndex(0)->m_data->posType}; }

static const Samples equip = {
	{"UI_equip_Info", ownGear},
	{"UI_equip_show", ownGear},
	{"UI_equip_equipStr", ownGear},
	{"UI_equip_change", emptyPlace},
	{"UI_resolve_list", [] { return KilnChoice{KilnGoods::equipment}; }},
};
