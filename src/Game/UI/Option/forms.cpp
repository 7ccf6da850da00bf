/*
 * Ties the names of the settings screens to their classes. The four plain pages share
 * `OptionPage`, so another such page needs a name here and a layout to match.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Option/OptionPage.h"
#include "Game/UI/Option/UI_option.h"
#include "Game/UI/Option/UI_option_notice.h"
#include "Game/UI/Option/UI_option_reward.h"

void registerOptionForms()
{
	registerForm<UI_option>("UI_option");
	registerForm<UI_option_notice>("UI_option_notice");
	registerForm<UI_option_reward>("UI_option_reward");
	for (const char *page : {"UI_option_help", "UI_option_invite", "UI_option_share", "UI_option_shareFriend"})
		registerForm<OptionPage>(page);
}
