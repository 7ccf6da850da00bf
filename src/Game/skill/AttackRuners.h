#pragma once

#include "Game/skill/AttackFunctions.h"
#include "Game/skill/Skill.h"

// The attack of a skill: the user plays a movement and hits whenever it says so; the step ends with the movement. Its
// effects and projectiles go on by themselves.
class CommonSkillAtt : public SkillRuner
{
public:
	CommonSkillAtt(Skill_CommonAtt &skill, std::shared_ptr<const AttCfg> cfg) : SkillRuner(skill), cfg(std::move(cfg))
	{
	}
	void startCmd() override;
	bool runCmd(float) override { return done; }

private:
	void showUse(FightCard &user);

	std::shared_ptr<const AttCfg> cfg;
	Owner life;
	bool done = false;
};

// An attack that reaches its targets one after another.
class SkillAttSpaceTime : public SkillRuner
{
public:
	SkillAttSpaceTime(Skill_CommonAtt &skill, std::shared_ptr<const AttCfg> cfg)
		: SkillRuner(skill), cfg(std::move(cfg))
	{
	}
	void startCmd() override;
	bool runCmd(float dt) override;

private:
	void next();

	std::shared_ptr<const AttCfg> cfg;
	int served = 0;
	float left = 0;
};
