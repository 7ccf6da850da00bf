/*
 * Ties the names of the shop's screens to their classes, so that they can be opened by a string.
 * The string has to match what callers pass to open or queueForm, and registerShopForms has to run
 * before the first such call.
 */
#include "Game/UI/forms.h"

#include "Game/UI/Shop/UI_BuyBoard.h"
#include "Game/UI/Shop/UI_qifu_main.h"
#include "Game/UI/Shop/UI_qifu_reward.h"
#include "Game/UI/Shop/UI_shop.h"
#include "Game/UI/Shop/UI_shop_enlistEffect.h"
#include "Game/UI/Shop/UI_shop_enlistTen.h"
#include "Game/UI/Shop/UI_shop_enlistView.h"
#include "Game/UI/Shop/UI_shop_giftView.h"
#include "Game/UI/Shop/UI_tevani_main.h"

void registerShopForms()
{
	registerForm<UI_shop>("UI_shop");
	registerForm<UI_shop_enlistEffect>("UI_shop_enlistEffect");
	registerForm<UI_shop_enlistTen>("UI_shop_enlistTen");
	registerForm<UI_shop_enlistView>("UI_shop_enlistView");
	registerForm<UI_shop_giftView>("UI_shop_giftView");
	registerForm<UI_BuyBoard>("UI_BuyBoard");
	registerForm<UI_tevani_main>("UI_tevani_main");
	registerForm<UI_qifu_main>("UI_qifu_main");
	registerForm<UI_qifu_reward>("UI_qifu_reward");
}
