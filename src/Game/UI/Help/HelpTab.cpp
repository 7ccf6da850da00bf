/*
 * Does what the help tabs share: it closes the other tabs, shows the layout and ties the three tab
 * keys, two of which ask the server while the third opens its form directly.
 */
#include "Game/UI/Help/HelpTab.h"

#include "Game/UI/GameUIManager.h"
#include "message/ids/Help.h"
#include "message/Request.h"

void HelpTab::showTab(const std::string &layout)
{
	// The form's own name is passed over, or it would close itself.
	for (const char *tab : {"UI_xiaozhushou", "UI_meirirenwu", "UI_xinshoubangzhu"})
		while (tab != name && GameUIManager::isOpen(tab)) // asked for twice, it lies there twice
			GameUIManager::closeUIFormByName(tab);
	show(layout, Above::nothing);
	onTap("bt_xiaozhushou", [] { request(SEND_HELP, C_SMALL_HELPER).send(); });
	onTap("bt_meirirenwu", [] { request(SEND_HELP, C_DAILYTASK_VIEWLIST).send(); });
	onTap("bt_xinshoubangzhu", lead("UI_xinshoubangzhu"));
}
