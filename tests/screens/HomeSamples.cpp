/*
 * Gives a sample sub-menu four keys and ties it to a key of MainUI, which must exist by then.
 */
#include "play/Samples.h"

#include "Game/UI/GameUIManager.h"
#include "Game/UI/Home/UI_subMenu.h"

static SubMenu presents()
{
	Widget &key = *GameUIManager::getUIFormByName("MainUI")->getWidget("upBtn115");
	return {Ref(key), "ui_subitem_libaoSpc", {"bt_1", "bt_2", "bt_3", "bt_4"}, {}};
}

static const Samples home = {{"UI_subMenu", presents}};
