/*
 * Shows one received item by giving showItem a layout of its own.
 */
#include "Game/UI/Rewards/UI_get.h"

void UI_get::create()
{
	PopUp::create();
	showItem("ui_get", "icon", "name");
}
