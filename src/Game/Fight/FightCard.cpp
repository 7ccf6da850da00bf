/*
 * Runs one card of a battle: its movements, values, hits, death and entrances. playAction starts a
 * movement of the frame in m_showNode together with a gesture of the figure on it. When the
 * movement ends, the listener from the constructor hands its name to movementEnded, which picks
 * what follows, and then to movementEnds. m_state links hits to movements: behurt sets it to hurt,
 * the end of a movement brings it back to normal, and a dying card takes no more hits.
 */
#include "Game/Fight/FightCard.h"

#include "engine/CommonUitls.h"
#include "engine/SoundManager.h"
#include "Game/Fight/BuffEffects.h"
#include "Game/Fight/Effects.h"
#include "Game/Fight/FightLayer.h"
#include "Game/Fight/NumEffect.h"

constexpr int fullRage = 10000;

FightCard::FightCard(const FightCardRecord &record, const CardCfg &data, FightLayer &field)
	: m_id(record.slot), m_data(data), m_isBoss(record.bossKind), m_fashion(record.fashion),
	  m_hp(record.hp, record.maxHp), m_mp(fullRage / 2, fullRage), m_scale(Field::cardScale(record.bossKind)),
	  m_fightLayer(field), m_drop(record.soulDrop), m_dropList(record.drops)
{
	frameEvents.newestFirst = movementEnds.newestFirst = true;
	// Comes first, because everything below works on the nodes and bars that it makes.
	buildView();
	playAction("idle");
	m_hp.setValue(record.hp);
	setMp(record.rage);

	SoundAndEffectEventListener(*m_showNode);
	m_showNode->frameEvent.add([this](const Armature::FrameEvent &event) { frameEvents(event.text); });
	m_showNode->loopCompleted.add([this](const std::string &ended) {
		std::string movement = ended; // what follows may already play the next one
		movementEnded(movement);
		movementEnds(movement);
	});
}

// The frame's listeners hold `this`, so the frame has to leave the field together with the card.
FightCard::~FightCard() { m_showNode->remove(); }

void FightCard::playAction(const std::string &action)
{
	constexpr int looping = 1;
	m_showNode->play(action + (isOwn() ? "_up" : "_down"), looping);
	moveFigure(action);
}

// A strike lands 0.2 s after its beginning; it waits so long that this is when the card's own blow does.
void FightCard::moveFigure(const std::string &action)
{
	struct Gesture
	{
		const char *movement;
		float delay;
	};
	static const std::map<std::string, Gesture> gestures{
		{"atk1", {"strike", 0.06f}},  {"tuci", {"strike", 0.05f}}, {"atk3", {"strike", 0.28f}},
		{"skill", {"strike", 0.36f}}, {"hurt", {"hurt", 0}},	   {"move", {"walk", 0}},
		{"fen", {"fall", 0}},
	};
	auto play = [this](auto movement) {
		for (Armature *body : {bodyA, bodyB})
			if (body)
				body->play(movement);
	};
	// A gesture that still waits from the action before would otherwise break into this one.
	m_ren->stopAction(figureTag);
	play(0);
	auto gesture = gestures.find(action);
	// For "atk3" the strike starts at 0.28 s and so lands at 0.48 s. The flag stays set until the
	// next action, and behurt asks it before it plays a reaction.
	isStriking = gesture != gestures.end() && gesture->second.movement == std::string("strike");
	if (gesture != gestures.end())
		m_ren->run(sequence(wait(gesture->second.delay), call([play, name = gesture->second.movement] { play(name); })),
				   figureTag);
}

static bool isAction(const std::string &movement, const char *action)
{
	return movement == std::string(action) + "_up" || movement == std::string(action) + "_down";
}

void FightCard::movementEnded(const std::string &movement)
{
	if (isAction(movement, "changeover")) // some hits play it too, while the card may be changing
		LandSmoke();
	if (isAction(movement, "change")) {
		changeOver();
	} else if (isAction(movement, "fen")) {
		// In a PvE battle the fallen card vanishes here; elsewhere it stays as visible as it was.
		m_showNode->visible = m_showNode->visible && !m_fightLayer.isPve();
		playAction("fen1");
	} else if (m_state == hurt) {
		// Whichever movement ends clears the state, so a hit that played no reaction doesn't leave
		// the card hurt for good.
		m_state = normal;
		playAction("idle");
	} else if (isAction(movement, "changeover") || isAction(movement, "jump") || isAction(movement, "shanduo")) {
		playAction("idle");
	}
}

void FightCard::standHome()
{
	// A move still under way would carry the card off its place again.
	m_showNode->stopAction(moveTag);
	m_showNode->at = m_home;
	m_showNode->setScale(m_scale);
	if (!m_deadEd)
		playAction("idle");
}

// ---- values ----

void FightCard::setMp(int rage)
{
	m_mp.setValue(rage);
	// At 10000 the full sign takes the place of the rage bar on the same bone, and the glow
	// appears.
	constexpr int bar = 1, fullSign = 2;
	aura->visible = m_mp.isFull();
	m_showNode->showDisplay("tama", m_mp.isFull() ? fullSign : bar);
}

void FightCard::setValue(int hp, int rage)
{
	setMp(rage);
	setHp(hp);
}

void FightCard::addValueEffect(const FightCmd &cmd)
{
	createNumEffect(0, cmd.m_value, *this);
	setValue(cmd.m_hp, cmd.m_mp);
}

void FightCard::addEffect(const FightCmd &cmd)
{
	enum
	{
		once,
		comes,
		goes
	};
	// Lasting effects hang on the card and are counted in m_EffectCard. A single one is put into
	// the field at the place where the card is now, doesn't follow it, and leaves after one pass.
	if (cmd.m_state == comes) {
		m_EffectCard.addEffect(cmd.m_effectid);
	} else if (cmd.m_state == goes) {
		m_EffectCard.removeEffect(cmd.m_effectid);
	} else if (auto effect = createBuffEffect(cmd.m_effectid); effect && cmd.m_state == once) {
		constexpr int aboveNumbers = 20;
		leaveAtEnd(*effect);
		effect->at = getPosition();
		m_fightLayer.addNumber(effect, aboveNumbers);
	}
}

// ---- hits and death ----

int FightCard::share(int amount, int parts) { return parts > 1 ? int(std::floor(double(amount) / parts)) : amount; }

void FightCard::behurt(const SkillTarget &target, const Hit &hit)
{
	if (m_state == dying)
		return;
	if (hit.shakes)
		m_fightLayer.shake();
	// share rounds down: in 3 parts, 100 shows as 33 and -100 as -34 at each hit.
	createNumEffect(target.m_info, share(target.m_value, hit.parts), *this);
	if (!hit.isLate)
		setHp(target.m_hp);
	const std::string reaction = target.m_info & FS_V_SHANBI ? "shanduo" : hit.action;
	if (!reaction.empty() && !isStriking) // a late hit of the skill before must not swallow the card's own blow
		playAction(reaction);
	// Comes after the reaction, so that the movement of the death replaces it and not the other
	// way round.
	if (target.m_info & FS_V_SIWANG)
		dead(hit.end);
	else
		m_state = hurt;
}

bool FightCard::dead(DeadEffect end)
{
	// A second deadly hit ends here, so souls and chest are dropped once.
	if (m_deadEd)
		return false;
	m_deadEd = true;
	m_state = dying;
	if (!isOwn() && m_drop > 0)
		m_fightLayer.dropSoul(getPosition(), m_drop);
	// Holds the field and copies of the card's values, not the card, because `end` may call it
	// later, when the card has moved or gone.
	auto leaveChest = [&field = m_fightLayer, has = !m_dropList.empty(), place = getPosition()] {
		if (has && field.isPve())
			field.dropChest(place);
	};
	if (end) {
		end(*this, leaveChest);
	} else {
		playAction("fen");
		leaveChest();
	}
	return true;
}

// ---- entrances ----

void FightCard::Appear()
{
	Node &view = *m_showNode;
	view.visible = true;
	view.opacity = 0;
	view.setScale(3);
	upZorder();
	SoundManager::playEffect("sound/bg/battle_arise.mp3");
	// Falls from triple size: 0.12 s to fade in and 0.45 s on the way down, so smoke, shake and
	// sound come at 0.57 s.
	view.run(sequence(fadeIn(0.12f), scaleTo(0.45f, m_scale, ease::in), call([this] {
						  LandSmoke();
						  m_fightLayer.shake();
						  SoundManager::playEffect("sound/bg/battle_drop.mp3");
					  })));
}

// The figure rises from its card, which leans back a little, and both come to rest again.
void FightCard::walk(float delay, float duration)
{
	// Both sequences last delay + duration + 0.3 s, which makes 1 s for 0.2 and 0.5, so figure and
	// card come to rest together. The figure's sequence runs without figureTag, since
	// playAction("move") in the other one stops what has that tag.
	constexpr float lean = 0.93f, settle = 0.3f;
	m_ren->run(sequence(together(moveBy(delay, {0, 26}, ease::out), scaleTo(delay, 1.08f)), wait(duration),
						together(moveBy(settle, {0, -26}, ease::in), scaleTo(settle, 1))));
	m_showNode->run(sequence(scaleTo(delay, m_scale, m_scale * lean), call([this] { playAction("move"); }),
							 wait(duration), call([this] { playAction("idle"); }), scaleTo(settle, m_scale),
							 call([this] {
								 LandSmoke();
								 m_fightLayer.shake();
							 })));
}

void FightCard::LandSmoke()
{
	struct Puff
	{
		Point at;
		float turn;
	};
	for (const Puff &puff : {Puff{{100, 0}, 0}, Puff{{-100, 0}, 180}, Puff{{0, 140}, 270}}) {
		auto &dust = m_showNode->make<Particles>("particle/pe_yan.plist");
		dust.at = puff.at;
		dust.rotation = puff.turn;
	}
}

void FightCard::upZorder() { m_showNode->setZ(m_fightLayer.getFrontZ()); }

void FightCard::setNameVisible(bool visible) { nameLabel->visible = visible; }
