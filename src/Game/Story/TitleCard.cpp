/*
 * Plays the title over the main scene: it fades in while shrinking from scale 4 to 2, snaps to 1
 * with a sound and a shake, sends off an echo and fades after two seconds. One sequence on the
 * title drives all of it, and the card swallows touches until it removes itself.
 */
#include "Game/Story/TitleCard.h"

#include "engine/SoundManager.h"
#include "Game/Fight/Shakes.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/TouchLayer.h"

static std::shared_ptr<Sprite> picture()
{
	auto title = std::make_shared<Sprite>("story/showtext.jpg");
	title->at = {VogWinCenterX(), VogWinCenterY()};
	return title;
}

// A second picture flies off the first towards the player.
static void echo(Node &card)
{
	constexpr int aboveAll = 999;
	auto flying = picture();
	flying->run(together(fadeOut(0.3f), scaleTo(0.3f, 2)));
	card.add(flying, aboveAll);
}

static void fade(Node &card, Node &dark)
{
	// The card waits just as long as the dark layer and the title take to fade, so that both are
	// gone from sight before it is removed with them.
	dark.run(fadeOut(0.3f));
	card.run(sequence(wait(0.3f), removeSelf()));
}

void showTitleCard()
{
	constexpr int aboveScreens = 999;
	auto card = std::make_shared<TouchLayer>(-aboveScreens);
	card->takesEveryTouch = true;
	VogGetMainScene().add(card, aboveScreens);
	auto &dark = card->make<ColorLayer>();
	auto title = picture();
	title->setScale(4);
	title->opacity = 0;
	title->run(sequence(wait(0.5f), together(fadeIn(0.3f), scaleTo(0.3f, 2)),
						call([] { SoundManager::playEffect("sound/effect/cutin.mp3"); }), scaleTo(0.02f, 1),
						createXieShake(), wait(0.3f), call([layer = card.get()] { echo(*layer); }), wait(2),
						call([layer = card.get(), &dark] { fade(*layer, dark); }), fadeOut(0.3f)));
	card->add(title);
}
