#include "Game/UI/Rewards/UI_item_desc.h"

#include "Game/UI/Art/IconItem.h"

void UI_item_desc::create()
{
	PopUp::create();
	showItem("ui_item_desc", "grid", "itemname");
}

void UI_item_desc::showItem(const std::string &layout, std::string_view picture, std::string_view label)
{
	show(layout);
	auto *shown = ifGiven<ShownObject>();
	if (!shown || !shown->data)
		return;
	IconItem icon(shown->data);
	icon.ResetWidget(widget(picture));
	icon.ResetWidgetForName(widget(label));
	setMarkup("desc", shown->data->getDesc());
}
