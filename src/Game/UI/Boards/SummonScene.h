#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/Boards/PopUp.h"

// A partner comes: light gathers in the colour of the draw, he lands in it, and the layout with his name and grade
// opens while he speaks.
//
//	void UI_shop_enlistEffect::create()
//	{
//		SummonScene::create();
//		summon("ui_shop_enlistEffect", given<RecruitedCard>().id, Light::gold);
//		onTap("btn_enlistAgain", ...);
//	}
//
// The layout's keys answer from then on. It opens as well when there is no art for the light or for him.
class SummonScene : public PopUp
{
public:
	void create() override;

protected:
	enum class Light
	{
		bronze,
		silver,
		gold
	};
	void summon(const std::string &layout, int cardId, Light light);

private:
	void fillPanel(const std::shared_ptr<Card> &card);
};
