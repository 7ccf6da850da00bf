#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerActivitiesForms()
{
	formsToCome({"UI_Activitys", "UI_activity_giftList", "UI_activity_awardList", "UI_activity_super_reward",
				 "UI_Act_choujiang", "UI_3chongli", "UI_fengceqiandao", "UI_bank", "UI_mufu_valuable",
				 "UI_mufu_valuableView"});
}
