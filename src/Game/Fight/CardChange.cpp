// How a battle card turns into its other form.

#include "Game/Fight/Effects.h"
#include "Game/Fight/Field.h"
#include "Game/Fight/FightCard.h"
#include "Game/Fight/FightLayer.h"
#include "Game/tables/Rules.h"
#include "engine/SoundManager.h"
#include "platform/scene/Sprite.h"

constexpr int darkness = 160;
enum { ownChange = 0, enemyChange = 1 }; // movements of the cut-in

void FightCard::changeCard()
{
	if (!m_data.isDoubleCard) { // it has no other form
		m_isChangOver = true;
		return;
	}
	if (!m_data.s_arousal.empty())
		SoundManager::playEffect("sound/card/" + m_data.s_arousal, true);
	m_isChangOver = false;
	m_isCardA = !m_isCardA;
	if (isOwn())
		changeOwn();
	else
		changeEnemy();
}

// Both forms in the light, over a dark field. The function runs at its "over" or its end, whichever comes first.
std::shared_ptr<Armature> FightCard::cutin(int movement, std::function<void()> onOver)
{
	auto dark = std::make_shared<ColorLayer>(Color{0, 0, 0}, darkness);
	m_fightLayer.addEffectToFg(dark);
	auto over = [dark, onOver, done = std::make_shared<bool>()] {
		if (std::exchange(*done, true))
			return;
		dark->remove();
		onOver();
	};
	auto light = createArmatureEffect("cutin/cutin_skill4", movement,
									  {.onDone = over, .onEvent = [over](const std::string &event) {
										   if (event == "over")
											   over();
									   }});
	for (bool second : {false, true}) {
		auto body = Armature::create("cards/" + cardBody(m_data.id, m_fashion, second));
		if (!body)
			continue;
		body->play(0);
		light->putOnBone(second ? "renwuB" : "renwuA", body, 0);
	}
	m_fightLayer.addEffectToFg(light);
	return light;
}

void FightCard::changeEnemy()
{
	auto light = cutin(enemyChange, [] {});
	light->at = getPosition();
	light->setScale(m_scale);
	SoundManager::playEffect("sound/effect/bianshen.mp3");
	m_showNode->after(0.3f, [this] {
		showBody();
		m_isChangOver = true;
	});
}

void FightCard::changeOwn()
{
	upZorder();
	auto goBack = [this] {
		showBody();
		SoundManager::playEffect("sound/effect/bianshen.mp3");
		m_showNode->run(
			sequence(wait(0.5f), moveTo(0.3f, m_home, ease::soft), call([this] { m_isChangOver = true; })), moveTag);
	};
	auto transform = [weak = weak_from_this(), goBack] {
		auto card = weak.lock();
		if (!card)
			return;
		card->cutin(ownChange, [weak, goBack] {
				if (auto alive = weak.lock())
					goBack();
			})->at = Field::center();
	};
	m_showNode->run(sequence(moveTo(0.3f, Field::center(), ease::soft), call(transform)), moveTag);
}
