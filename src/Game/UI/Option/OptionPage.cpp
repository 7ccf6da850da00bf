/*
 * One class serves several pages; its name picks the layout, so "UI_option_help" shows
 * "ui_option_help".
 */
#include "Game/UI/Option/OptionPage.h"

void OptionPage::create()
{
	PopUp::create();
	show("ui" + name.substr(2)); // layouts begin in lower case
	if (name == "UI_option_invite") {
		onTap("btn_blogInvite", lead("UI_option_share"));
		onTap("btn_SMSinvite", lead("UI_option_shareFriend"));
	}
}
