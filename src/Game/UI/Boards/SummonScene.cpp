/*
 * Plays the arrival of a card and then opens the panel about it. summon builds everything at once,
 * with the panel filled but hidden, and the rest follows the light's animation: a frame event
 * brings the figure into motion, and the end of the movement reveals the panel. A derived form
 * calls create before summon, since summon adds to the layer.
 */
#include "Game/UI/Boards/SummonScene.h"

#include "engine/SoundManager.h"
#include "Game/UI/Art/AddArmature.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"

void SummonScene::create()
{
	PopUp::create();
	fillsWindow = true;
}

void SummonScene::summon(const std::string &layout, int cardId, Light light)
{
	constexpr float lightScale = 1.47f, figureScale = 1.1f;
	// Silver is 1, so it plays movement 1 first and 1 + 3 = 4 afterwards. A new light needs this
	// number raised and both its movements in order.
	constexpr int lights = 3; // each has a movement, and one for afterwards
	const Point middle{VogWinCenterX(), VogWinCenterY()}, feet{0, -150};

	auto sky = std::make_shared<Sprite>("places/summon_night.jpg");
	sky->at = middle;
	// From back to front: the sky at -3, the effect for high quality at -2, the circle with the
	// figure at -1.
	layer->add(sky, -3);
	auto card = std::make_shared<Card>();
	card->setDataId(cardId);
	Widget &panel = load(layout);
	panel.visible = false;
	fillPanel(card);

	SoundManager::playEnlistSucces();
	Armature &circle = addArmature(*layer, "UIRes/zhaohuan/zhaohuan", int(light), middle, -1);
	circle.setScale(lightScale);
	auto figure = std::make_shared<Node>();
	showCardArt(*figure, *card, {.scale = figureScale, .movement = 0, .badge = false});
	// The figure hangs on a bone, so it follows the circle's animation; `feet` sets it 150 lower.
	circle.putOnBone("ren", figure, 0, feet);
	// The same node is drawn again, this time without the fixed movement 0.
	circle.frameEvent.add(owner(), [figure, card](const Armature::FrameEvent &) { // he comes into sight
		showCardArt(*figure, *card, {.scale = figureScale, .badge = false});
	});
	circle.onEnd(owner(), [this, &circle, &panel, card, light, middle] {
		circle.play(int(light) + lights);
		if (card->getQuality() >= Quality_S)
			addArmature(*layer, "UIRes/effect_C1_2/effect_C1_2", 0, middle, -2).setScale(1.8f);
		// Made visible at opacity 0 first, so that it fades in from nothing.
		panel.visible = true;
		panel.opacity = 0;
		panel.run(fadeIn(0.2f));
		card->playCardEffect(CARD_EFFECT_COMMON);
	});
}

void SummonScene::fillPanel(const std::shared_ptr<Card> &card)
{
	Widget &name = widget("soldierName");
	name.setText(card->getName());
	name.setTextColor(qualityColor(card->getQuality()));
	setPicture("soldierMark", gradeLetter(*card));
	showRole(widget("role"), *card);
	onTap("btn_soldierInfo", [card] { open("UI_team_soldierShow", ShownObject{card}); });
}
