/*
 * Ties the names of the family's forms to their classes. GameUIManager::openForm looks a form up
 * by such a name and makes a new object each time it is opened, so nothing is built here.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Family/UI_family_changeNotice.h"
#include "Game/UI/Family/UI_family_damageRank.h"
#include "Game/UI/Family/UI_family_dealRequest.h"
#include "Game/UI/Family/UI_family_fuben.h"
#include "Game/UI/Family/UI_family_fuben_reward.h"
#include "Game/UI/Family/UI_family_main.h"
#include "Game/UI/Family/UI_family_mine.h"
#include "Game/UI/Family/UI_family_mobai.h"
#include "Game/UI/Family/UI_family_mobai_fangshi.h"
#include "Game/UI/Family/UI_family_option.h"
#include "Game/UI/Family/UI_family_rankList.h"
#include "Game/UI/Family/UI_family_rizhi.h"
#include "Game/UI/Family/UI_family_shop.h"
#include "Game/UI/Family/UI_familyfightshengli.h"
#include "Game/UI/Family/UI_familyfightzhunbei.h"
#include "Game/UI/Family/UI_gh_selectboss.h"

// Has to run before any of these forms is opened: for a name it does not know, openForm logs it,
// ends the command and returns null.
void registerFamilyForms()
{
	registerForm<UI_family_main>("UI_family_main");
	// This class has no header of its own name above; its declaration comes in through one of the
	// other includes.
	registerForm<UI_family_create>("UI_family_create");
	registerForm<UI_family_mine>("UI_family_mine");
	registerForm<UI_family_changeNotice>("UI_family_changeNotice");
	registerForm<UI_family_option>("UI_family_option");
	registerForm<UI_family_dealRequest>("UI_family_dealRequest");
	registerForm<UI_family_rankList>("UI_family_rankList");
	registerForm<UI_family_rizhi>("UI_family_rizhi");
	registerForm<UI_family_mobai_fangshi>("UI_family_mobai_fangshi");
	registerForm<UI_family_mobai>("UI_family_mobai");
	registerForm<UI_family_shop>("UI_family_shop");
	// UI_gh_selectboss closes and reopens the chapter list by exactly this string, so the two have
	// to change together.
	registerForm<UI_family_fuben>("UI_family_fuben");
	registerForm<UI_family_fuben_reward>("UI_family_fuben_reward");
	registerForm<UI_family_damageRank>("UI_family_damageRank");
	registerForm<UI_gh_selectboss>("UI_gh_selectboss");
	registerForm<UI_familyfightzhunbei>("UI_familyfightzhunbei");
	registerForm<UI_familyfightshengli>("UI_familyfightshengli");
}
