/*
 * Feeds four jewel screens with samples.
 */
#include "play/Samples.h"

#include "Game/objs/Player.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Jewel/UI_muiltcompose.h"
#include "Game/UI/OpenWith.h"

// Takes the first jewel in the player's list, so the list must not be empty when a sample opens.
static ShownObject ownJewel() { return {player().m_jewelList.ObjAtIndex(0), true}; }

static const Samples jewel = {
	{"UI_jewel_info", ownJewel},
	{"UI_jewel_str", ownJewel},
	{"UI_jewel_select",
	 [] {
		 return GearPlace{5, 0};
	 }},
	{"UI_muiltcompose",
	 [] {
		 return JewelKind{40107, "紫玉髓"};
	 }},
};
