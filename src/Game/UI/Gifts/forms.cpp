#include "Game/UI/forms.h"

#include "Game/UI/Gifts/UI_activity_awardList.h"
#include "Game/UI/Gifts/UI_activity_giftList.h"
#include "Game/UI/Gifts/UI_bank.h"

void registerGiftsForms()
{
	formsToCome({"UI_3chongli", "UI_fengceqiandao"});
	registerForm<UI_activity_awardList>("UI_activity_awardList");
	registerForm<UI_bank>("UI_bank");
	registerForm<UI_activity_giftList>("UI_activity_giftList");
}
