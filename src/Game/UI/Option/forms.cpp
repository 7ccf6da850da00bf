#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerOptionForms()
{
	formsToCome({"UI_option", "UI_option_notice", "UI_option_invite", "UI_option_share", "UI_option_shareFriend",
				 "UI_option_help", "UI_option_reward"});
}
