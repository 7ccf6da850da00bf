#include "Game/UI/forms.h"

#include "Game/UI/Rewards/UI_get.h"
#include "Game/UI/Rewards/UI_getitem.h"
#include "Game/UI/Rewards/UI_item_desc.h"
#include "Game/UI/Rewards/UI_select_reward.h"

void registerRewardsForms()
{
	registerForm<UI_getitem>("UI_getitem");
	registerForm<UI_get>("UI_get");
	registerForm<UI_item_desc>("UI_item_desc");
	registerForm<UI_select_reward>("UI_select_reward");

	formsToCome({"UI_zaixianjiangli", "UI_qianwang_yuzhou"});
}
