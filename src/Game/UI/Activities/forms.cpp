/*
 * Ties the screens of the activities to the names by which forms are opened; a caller has to pass
 * exactly the string given here, which is the class name in each case.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Activities/UI_Act_choujiang.h"
#include "Game/UI/Activities/UI_activity_super_reward.h"
#include "Game/UI/Activities/UI_Activitys.h"
#include "Game/UI/Activities/UI_mufu_valuable.h"
#include "Game/UI/Activities/UI_mufu_valuableView.h"

void registerActivitiesForms()
{
	registerForm<UI_Activitys>("UI_Activitys");
	registerForm<UI_Act_choujiang>("UI_Act_choujiang");
	registerForm<UI_activity_super_reward>("UI_activity_super_reward");
	registerForm<UI_mufu_valuable>("UI_mufu_valuable");
	registerForm<UI_mufu_valuableView>("UI_mufu_valuableView");
}
