/*
 * Shows the drawn partner in the light of his group and prepares the next draw from it.
 */
#include "Game/UI/Shop/UI_shop_enlistEffect.h"

#include "Game/UI/Shop/Recruiting.h"
#include "message/ids/Gacha.h"

void UI_shop_enlistEffect::create()
{
	SummonScene::create();
	auto [grade, card] = given<RecruitedCard>();
	summon("ui_shop_enlistEffect", card,
		   grade == C_GACHA_TONGZU	? Light::bronze
		   : grade == C_GACHA_YINZU ? Light::silver
									: Light::gold);

	RecruitGroup group(grade);
	// Free draws are left out both here and in the key's payment, so the cost shown is the cost
	// asked.
	showCost(*layer, group, {"textLayer1", "curNum", "textLayer2", "needMoney"});
	setText("needRes", group.oneScroll);
	onTap("btn_enlistAgain", [grade = grade, payment = group.payment(false)] { recruit(grade, payment); });
}
