#include "Game/UI/forms.h"

#include "Game/UI/BaseForm.h"

void registerShopForms()
{
	formsToCome({"UI_shop", "UI_shop_enlistEffect", "UI_shop_enlistTen", "UI_shop_enlistView", "UI_shop_giftView",
				 "UI_tevani_main", "UI_qifu_main", "UI_qifu_reward", "UI_BuyBoard"});
}
