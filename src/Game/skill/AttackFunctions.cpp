/*
 * Carries an attack from the field to its targets. Each public function decides where effects or
 * projectiles appear and gives them a copy of the Attack, whose shared command and settings thus
 * live as long as they do. Their events or arrivals lead to AttHitTarget, where the card is hurt.
 * Where no attack effect is configured, the functions that would show one hit at once.
 */
#include "Game/skill/AttackFunctions.h"

#include "Game/Fight/Field.h"
#include "Game/Fight/FightLayer.h"
#include "Game/skill/Shot.h"

// ---- a hit ----

static void AttHitTarget(const Attack &attack, const SkillTarget &target, bool spark = true)
{
	FightLayer &field = *attack.field;
	// An effect can outlive its wave. By then another card may stand at the same position, so the
	// wave is compared before the card is looked up.
	FightCard *card = field.m_step == attack.wave ? field.getFightCardById(target.m_pos) : nullptr;
	if (!card)
		return;
	if (spark) {
		auto star = createArmatureEffect("effect/skill_daji");
		star->at = card->getPosition();
		field.addEffectToFg(star);
	}
	if (attack.cfg->m_targetEffect) {
		constexpr int underOthers = -1;
		auto effect = createEffect(*attack.cfg->m_targetEffect);
		effect->at = card->getPosition();
		field.addEffectToFg(effect, underOthers);
	}
	// A copy, because the settings are shared and const while being late differs from hit to hit.
	FightCard::Hit hit = attack.cfg->hit;
	hit.isLate = attack.skill.expired();
	card->behurt(target, hit);
}

static void hitAll(const Attack &attack)
{
	for (const SkillTarget &target : attack.cmd->enemies)
		AttHitTarget(attack, target);
}

// An event of an effect that all targets share: "attevent" and "attstep" hit everybody, "attevent_0" to "attevent_5"
// who stands at that place of either team.
static void AttAllTarget(const Attack &attack, const std::string &event)
{
	constexpr std::string_view single = "attevent_";
	if (event == "attevent" || event == "attstep")
		return hitAll(attack);
	// Exactly one character may follow the prefix: "attevent_3" passes, "attevent_12" is ignored.
	if (!event.starts_with(single) || event.size() != single.size() + 1)
		return;
	// The digit becomes a number, '3' giving 3, and the remainder below folds the positions of
	// both teams onto the same places. The first target that matches ends the search.
	int place = event.back() - '0';
	for (const SkillTarget &target : attack.cmd->enemies)
		if (target.m_pos % Field::enemySlots == place)
			return AttHitTarget(attack, target);
}

// ---- effects on each target ----

static void effectOnEach(const Attack &attack, const std::vector<SkillTarget> &targets, bool spark)
{
	bool silent = false; // one copy is loud enough
	for (const SkillTarget &target : targets) {
		if (!attack.cfg->m_attEffect) {
			AttHitTarget(attack, target, spark);
			continue;
		}
		// A target without a card gets no effect and leaves `silent` as it is, so the first effect
		// that is really created keeps its sound.
		FightCard *card = attack.field->getFightCardById(target.m_pos);
		if (!card)
			continue;
		// The callback runs after this function has returned, so it holds its own copies of the
		// attack and the target.
		auto effect = createEffect(*attack.cfg->m_attEffect,
								   {.silent = silent, .onEvent = [attack, target, spark](const std::string &event) {
										if (event == "attevent")
											AttHitTarget(attack, target, spark);
									}});
		effect->at = card->getPosition();
		attack.field->addEffectToFg(effect);
		silent = true;
	}
}

void AttTargetsEveryEffect(const Attack &attack) { effectOnEach(attack, attack.cmd->enemies, true); }
void BuffOursEveryEffect(const Attack &attack) { effectOnEach(attack, attack.cmd->ours, false); }

// ---- one effect for all ----

static void oneEffect(const Attack &attack, Point at, bool turned)
{
	if (!attack.cfg->m_attEffect)
		return hitAll(attack);
	auto effect = createEffect(*attack.cfg->m_attEffect,
							   {.onEvent = [attack](const std::string &event) { AttAllTarget(attack, event); }});
	effect->at = at;
	effect->rotation = turned ? attack.cfg->m_attEffect->targetRotation : 0;
	attack.field->addEffectToFg(effect);
}

// Null without targets or when the first one has no card; the callers then do nothing.
static FightCard *firstTarget(const Attack &attack)
{
	const auto &targets = attack.cmd->enemies;
	return targets.empty() ? nullptr : attack.field->getFightCardById(targets[0].m_pos);
}

void AttTargetsOneEffectCenter(const Attack &attack)
{
	// The effect is turned when the target is one of the player's own cards, that is, when it has
	// to point the other way.
	if (FightCard *first = firstTarget(attack))
		oneEffect(attack, Field::center(), first->isOwn());
}

void AttTargetsOneEffectTeamCenter(const Attack &attack)
{
	if (FightCard *first = firstTarget(attack))
		oneEffect(attack, Field::teamCenter(first->isOwn()), first->isOwn());
}

void AttTargetsWithOneEffectOfRow(const Attack &attack)
{
	if (FightCard *first = firstTarget(attack))
		oneEffect(attack, {Field::center().x, first->getPosition().y}, false);
}

void AttTargetsWithOneEffectOfCol(const Attack &attack)
{
	if (FightCard *first = firstTarget(attack))
		oneEffect(attack, {first->getPosition().x, Field::teamCenter(first->isOwn()).y}, first->isOwn());
}

void AttEveryTargetAndOneEffectOfSelf(const Attack &attack)
{
	// Here the side is read from the user instead of a target, hence the negation.
	if (FightCard *user = attack.field->getFightCardById(attack.cmd->m_pos))
		oneEffect(attack, user->getPosition(), !user->isOwn());
}

// ---- projectiles ----

static void shootAt(const Attack &attack, const SkillTarget &target, bool spark)
{
	FightCard *user = attack.field->getFightCardById(attack.cmd->m_pos);
	FightCard *card = attack.field->getFightCardById(target.m_pos);
	if (!card || !user || !attack.cfg->m_shootData)
		return;
	const ShootData &shoot = *attack.cfg->m_shootData;
	// Curved shots start from the middle of the field, straight ones from the user.
	Point from = shoot.curves ? Field::center() : user->getPosition();
	attack.field->addEffectToFg(
		createShot(shoot, from, card->getPosition(), [attack, target, spark] { AttHitTarget(attack, target, spark); }));
}

void ShootEveryTargetAndEveryEffect(const Attack &attack)
{
	// The exchange passes true once and false from then on, so only the first projectile brings a
	// spark.
	bool spark = true;
	for (const SkillTarget &target : attack.cmd->enemies)
		shootAt(attack, target, std::exchange(spark, false));
}

void ShotOneTarget(const Attack &attack)
{
	// An index past the end is ignored, which also covers an empty list with index 0.
	if (attack.target < int(attack.cmd->enemies.size()))
		shootAt(attack, attack.cmd->enemies[size_t(attack.target)], true);
}
