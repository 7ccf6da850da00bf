// How a battle card turns into its other form.

#include "engine/SoundManager.h"
#include "Game/Fight/Effects.h"
#include "Game/Fight/FightCard.h"
#include "Game/Fight/FightLayer.h"
#include "Game/tables/Rules.h"

enum
{
	ownChange = 0,
	enemyChange = 1
}; // movements of the cut-in

void FightCard::changeCard()
{
	if (!m_data.isDoubleCard) { // it has no other form
		m_isChangOver = true;
		return;
	}
	if (!m_data.s_arousal.empty())
		SoundManager::playEffect("sound/card/" + m_data.s_arousal, true);
	m_isChangOver = false;
	// From here on getRes names the new form, while the picture keeps the old one until showBody
	// runs.
	m_isCardA = !m_isCardA;
	if (isOwn())
		changeOwn();
	else
		changeEnemy();
}

// Turns round like a coin, with the other form on its back.
void FightCard::changeOver()
{
	// The form is swapped at 0.3 s, when the card has no width and the swap can't be seen. At 0.6
	// s "changeover" begins, and its end brings smoke and idle in movementEnded.
	constexpr float half = 0.3f;
	m_showNode->run(sequence(scaleTo(half, 0, m_scale * 1.2f), call([this] { showBody(); }), scaleTo(half, m_scale),
							 call([this] { playAction("changeover"); })));
}

// Both forms in a flood of light.
std::shared_ptr<Armature> FightCard::cutin(int movement, std::function<void()> onOver)
{
	auto light = createArmatureEffect("cutin/cutin_skill4", movement, untilOver(std::move(onOver)));
	for (bool second : {false, true}) {
		auto body = loadArmature("cards/" + cardBody(m_data.id, m_fashion, second));
		body->play(0);
		light->putOnBone(second ? "renwuB" : "renwuA", body, 0);
	}
	return light;
}

// An enemy changes on its own place: the shade leaves and the new body shows after the same 0.3 s,
// without waiting for the end of the light.
void FightCard::changeEnemy()
{
	constexpr float seconds = 0.3f;
	m_fightLayer.shadeAll().run(sequence(wait(seconds), removeSelf()));
	auto light = cutin(enemyChange, [] {});
	light->at = getPosition();
	light->setScale(m_scale);
	m_fightLayer.addEffectToFg(light);
	SoundManager::playEffect("sound/effect/bianshen.mp3");
	m_showNode->after(seconds, [this] {
		showBody();
		m_isChangOver = true;
	});
}

void FightCard::changeOwn()
{
	upZorder();
	m_showNode->run(sequence(moveTo(0.3f, Field::center(), ease::soft), call([this] { changeInTheMiddle(); })),
					moveTag);
}

void FightCard::changeInTheMiddle()
{
	Ref<> dark = m_fightLayer.shadeAll();
	// The card may be destroyed before the light is over, so it is held weakly; the shade has to
	// go in either case.
	auto light = cutin(ownChange, [weak = weak_from_this(), dark] {
		if (dark)
			dark->remove();
		if (auto card = weak.lock())
			card->goBackChanged();
	});
	light->at = Field::center();
	m_fightLayer.addEffectToFg(light);
}

void FightCard::goBackChanged()
{
	showBody();
	SoundManager::playEffect("sound/effect/bianshen.mp3");
	// With 0.5 s of rest and 0.3 s of way, the change counts as over 0.8 s after the new body has
	// shown.
	m_showNode->run(sequence(wait(0.5f), moveTo(0.3f, m_home, ease::soft), call([this] { m_isChangOver = true; })),
					moveTag);
}
