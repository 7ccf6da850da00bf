/*
 * Ties the names of the gift screens to their classes. The names must match those used to open and
 * close them, as in the table of benefits.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Gifts/UI_3chongli.h"
#include "Game/UI/Gifts/UI_activity_awardList.h"
#include "Game/UI/Gifts/UI_activity_giftList.h"
#include "Game/UI/Gifts/UI_bank.h"
#include "Game/UI/Gifts/UI_fengceqiandao.h"

void registerGiftsForms()
{
	registerForm<UI_activity_awardList>("UI_activity_awardList");
	registerForm<UI_bank>("UI_bank");
	registerForm<UI_3chongli>("UI_3chongli");
	registerForm<UI_fengceqiandao>("UI_fengceqiandao");
	registerForm<UI_activity_giftList>("UI_activity_giftList");
}
