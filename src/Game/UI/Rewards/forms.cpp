/*
 * Registers the reward screens by name, so that whoever opens one needs only its name and the data
 * it expects, not its class.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Rewards/UI_get.h"
#include "Game/UI/Rewards/UI_getitem.h"
#include "Game/UI/Rewards/UI_item_desc.h"
#include "Game/UI/Rewards/UI_qianwang_yuzhou.h"
#include "Game/UI/Rewards/UI_select_reward.h"
#include "Game/UI/Rewards/UI_zaixianjiangli.h"

void registerRewardsForms()
{
	registerForm<UI_getitem>("UI_getitem");
	registerForm<UI_get>("UI_get");
	registerForm<UI_item_desc>("UI_item_desc");
	registerForm<UI_select_reward>("UI_select_reward");
	registerForm<UI_zaixianjiangli>("UI_zaixianjiangli");
	registerForm<UI_qianwang_yuzhou>("UI_qianwang_yuzhou");
}
