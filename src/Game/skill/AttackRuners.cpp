/*
 * Runs an attack either on the events of the user's movement or on a timer that takes one target
 * after another. Both fill in an Attack and pass it to the configured function.
 */
#include "Game/skill/AttackRuners.h"

#include "Game/Fight/FightLayer.h"

static Attack attackOf(const Skill_CommonAtt &skill, const std::shared_ptr<const AttCfg> &cfg)
{
	return {&skill.field(), skill.field().m_step, skill.life().watch(), skill.command(), cfg};
}

void CommonSkillAtt::showUse(FightCard &user)
{
	if (!cfg->m_useEffect)
		return;
	auto effect = createEffect(*cfg->m_useEffect);
	effect->at = user.getPosition();
	effect->rotation = user.isOwn() ? 0 : 180;
	skill.field().addEffectToFg(effect);
}

void CommonSkillAtt::startCmd()
{
	FightCard *user = skill.user();
	// With no movement to wait for, the attack goes off right here and the step is over.
	done = !user || cfg->m_userAction.empty();
	if (!user)
		return;
	showUse(*user);
	if (done) {
		cfg->m_attFun(attackOf(skill, cfg));
		return;
	}
	user->frameEvents.add(life, [this](const std::string &event) {
		if (event == "attevent")
			cfg->m_attFun(attackOf(skill, cfg));
	});
	user->movementEnds.add(life, [this, user](const std::string &) {
		// Lets only the first end through; otherwise the end of "idle" would start "idle" again.
		if (std::exchange(done, true))
			return;
		user->playAction("idle");
	});
	user->playAction(cfg->m_userAction);
}

void SkillAttSpaceTime::next()
{
	Attack attack = attackOf(skill, cfg);
	attack.target = served++;
	cfg->m_attFun(attack);
	// Adding keeps the overshoot: at -0.05 with a spacing of 0.2, the next one follows after 0.15.
	left += cfg->m_spaceTime;
}

void SkillAttSpaceTime::startCmd() { next(); }

bool SkillAttSpaceTime::runCmd(float dt)
{
	left -= dt;
	if (left > 0)
		return false;
	if (served >= int(skill.command()->enemies.size()))
		return true;
	next();
	return false;
}
