#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerFamilyForms()
{
	formsToCome({"UI_family_main", "UI_family_dealRequest", "UI_family_mine", "UI_family_mobai",
				 "UI_family_mobai_fangshi", "UI_family_rizhi", "UI_family_shop", "UI_family_rankList",
				 "UI_family_fuben", "UI_family_fuben_reward", "UI_family_damageRank", "UI_family_changeNotice",
				 "UI_family_option", "UI_gh_selectboss", "UI_familyfightzhunbei", "UI_familyfightshengli"});
}
