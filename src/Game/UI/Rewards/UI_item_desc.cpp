#include "Game/UI/Rewards/UI_item_desc.h"

#include "Game/UI/Common/IconItem.h"

void UI_item_desc::create()
{
	PopUp::create();
	show("ui_item_desc");
	auto *shown = given<ShownObject>();
	if (!shown || !shown->data)
		return;
	IconItem icon(shown->data);
	icon.ResetWidget(widget("grid"));
	icon.ResetWidgetForName(widget("itemname"));
	setMarkup("desc", shown->data->getDesc());
}
