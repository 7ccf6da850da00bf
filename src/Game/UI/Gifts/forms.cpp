#include "Game/UI/forms.h"

#include "Game/UI/Gifts/UI_activity_giftList.h"

void registerGiftsForms()
{
	formsToCome({"UI_activity_awardList", "UI_3chongli", "UI_fengceqiandao", "UI_bank"});
	registerForm<UI_activity_giftList>("UI_activity_giftList");
}
