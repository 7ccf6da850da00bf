/*
 * Shows the partner that a draw brought and offers another draw at the price given. After a free
 * draw that key is hidden and the info key moves to the middle.
 */
#include "Game/UI/Activities/UI_Act_choujiang.h"

#include "platform/scene/Stage.h"

std::string recruitPrice(int gold)
{
	return gold > 0 ? "[i icon_jinbi.png][c 0xffff00] " + std::to_string(gold) : "免费抽取1次";
}

void UI_Act_choujiang::create()
{
	SummonScene::create();
	auto draw = given<FairRecruit>();
	summon("ui_act_choujiang", draw.id, Light::gold);
	setVisible("btn_enlistAgain", !draw.free);
	if (draw.free)
		widget("btn_soldierInfo").at.x = VogWinCenterX();
	setMarkup("needgold", recruitPrice(draw.act_needGold));
	onTap("btn_enlistAgain", [this, again = draw.again] {
		// The next draw is asked for before the form closes; without a function the key just
		// closes it.
		if (again)
			again();
		closeForm();
	});
}
