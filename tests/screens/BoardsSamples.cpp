/*
 * Pairs screen names with functions that make fixed content for them. Most return a value to show,
 * while the family menu's function calls createFamilyMenu() itself.
 */
#include "play/Samples.h"

#include "Game/objs/Objects.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Boards/QuantityBoard.h"
#include "Game/UI/Boards/UI_menu.h"
#include "Game/UI/Boards/UI_topboard.h"
#include "Game/UI/Boards/Waiting.h"

static Quantity tickets()
{
	return {.object = createObj(TYPE_ITEM, smallStaminaPill, 2),
			.picker = CountPicker(15),
			.price = [](int count) { return 30 * count; },
			.owned = "共拥有3个"};
}

static Quantity paidInHonour()
{
	// Takes the object, picker and price over from tickets(), so three cost 90 here too and a
	// change there shows in both.
	Quantity quantity = tickets();
	quantity.title = "兑换道具";
	quantity.currency = "需要荣誉:";
	return quantity;
}

static const Samples boards = {
	{"UI_topboard",
	 [] {
		 return Board{"主人，要把灯点起来吗？", "点灯", {}, "再等等"};
	 }},
	{"UI_menu",
	 [] {
		 createFamilyMenu("族务", {{"加为好友", {}}, {"查看队伍", {}}, {"逐出家族", {}}});
	 }},
	{"UI_shop_buyNum", tickets},
	{"UI_fightshop_buyNum", paidInHonour},
	{"GameLoading", [] { return Loading{[](int) {}}; }},
};
