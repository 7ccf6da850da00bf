/*
 * Plays the end of a card on copies in the foreground while the real card is merely made
 * invisible. The copy takes its place from the card at the start, and from then on the effect runs
 * by itself. The caller's function is handed to the effect and called when the animation is
 * through.
 */
#include "Game/skill/DeadEffects.h"

#include "Game/Fight/Effects.h"
#include "Game/Fight/FightLayer.h"
#include "Game/skill/CardHalf.h"

// ---- cut in two ----

enum
{
	acrossCut = 0,
	downCut = 1
}; // movements of the slash

static void chop(FightCard &card, int movement, std::function<void()> onDone)
{
	// One picture serves both halves; each draws only its own side of the cut.
	PicturePtr whole = CardHalf::takePicture(*card.copyCard());
	auto slash = createArmatureEffect("ChopCard/effect_cut", movement, {.onDone = std::move(onDone)});
	slash->at = card.getPosition();
	constexpr int halfDisplay = 1;
	slash->putOnBone("up", std::make_shared<CardHalf>(whole, movement == acrossCut, true), halfDisplay);
	slash->putOnBone("down", std::make_shared<CardHalf>(whole, movement == acrossCut, false), halfDisplay);
	card.m_showNode->visible = false;
	card.m_fightLayer.addEffectToFg(slash);
}

void DeadEffectChopHCard(FightCard &card, std::function<void()> onDone) { chop(card, acrossCut, std::move(onDone)); }
void DeadEffectChopVCard(FightCard &card, std::function<void()> onDone) { chop(card, downCut, std::move(onDone)); }

// ---- burnt ----

namespace {
// What is left of the card stands above a line of fire that rises.
class BurningCard : public Node
{
public:
	BurningCard(const FightCard &card, std::function<void()> onDone) : onDone(std::move(onDone))
	{
		at = card.getPosition();
		setScale(card.m_scale);
		rest = std::make_shared<Node>();
		rest->size = {512, 512};
		rest->anchor = {0.5f, 0};
		// Whatever lies outside the box is cut off. Its anchor is at the bottom, so its lower edge
		// follows the line of fire.
		rest->clips = true;
		copy = card.copyCard();
		// This node already has the card's scale; without the reset it would be applied twice.
		copy->setScale(1);
		rest->add(copy);
		add(rest);
		smoke = std::make_shared<Particles>("particle/pe_yanwu.plist");
		fire = std::make_shared<Particles>("particle/pe_huoyan.plist");
		fire->setPosition(ParticleRecipe::Position::grouped);
		add(smoke);
		add(fire);
		placeLine();
		onFrame([this](float dt) { burn(dt); });
	}

private:
	void placeLine()
	{
		rest->at = smoke->at = fire->at = {0, line};
		copy->at = {0, -line};
	}
	void burn(float dt)
	{
		constexpr float speed = 300, top = 260;
		// From -150 to 260 at 300 a second takes about 1.4 seconds.
		line += speed * dt;
		placeLine();
		if (line <= top)
			return;
		// Taken out of the node first, since removing it may destroy it together with its members.
		auto done = std::move(onDone);
		remove();
		if (done)
			done();
	}

	std::shared_ptr<Node> rest;
	std::shared_ptr<Armature> copy;
	std::shared_ptr<Particles> smoke, fire;
	std::function<void()> onDone;
	float line = -150;
};
}

void DeadEffectBurn(FightCard &card, std::function<void()> onDone)
{
	card.m_fightLayer.addEffectToFg(std::make_shared<BurningCard>(card, std::move(onDone)));
	card.m_showNode->visible = false;
}

// ---- thrown out ----

void DeadEffectThrowOut(FightCard &card, std::function<void()> onDone)
{
	constexpr float seconds = 0.5f, far = 500, whirl = 1200;
	auto copy = card.copyCard();
	copy->at = card.getPosition();
	// Own cards fly off downwards, enemies upwards.
	Point away{0, card.isOwn() ? -far : far};
	// The copy turns 1200 degrees, three and a third rounds, on its way. Removal stands last,
	// after the caller's function has run.
	copy->run(sequence(together(moveBy(seconds, away), rotateBy(seconds, whirl)), call([done = std::move(onDone)] {
						   if (done)
							   done();
					   }),
					   removeSelf()));
	card.m_fightLayer.addEffectToFg(copy);
	card.m_showNode->visible = false;
}
