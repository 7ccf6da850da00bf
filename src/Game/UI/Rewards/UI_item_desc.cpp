/*
 * Shows one item in a layout that the caller names, which UI_get uses too; without a ShownObject
 * the layout stays unfilled.
 */
#include "Game/UI/Rewards/UI_item_desc.h"

#include "Game/UI/Art/IconItem.h"

void UI_item_desc::create()
{
	PopUp::create();
	showItem("ui_item_desc", "grid", "itemname");
}

void UI_item_desc::showItem(const std::string &layout, const std::string &picture, const std::string &label)
{
	show(layout);
	if (auto *shown = ifGiven<ShownObject>())
		fillObject(*layer, shown->data, {.icon = picture, .name = label, .text = "desc"});
}
