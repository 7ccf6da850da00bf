#pragma once

#include "Game/skill/MoveRuners.h"

// Steps that change what the field looks like, make a sound or just wait.

class SkillWait : public TimedRuner
{
public:
	SkillWait(Skill_CommonAtt &skill, float seconds) : TimedRuner(skill) { left = seconds; }
};

class SkillSound : public SkillRuner
{
public:
	SkillSound(Skill_CommonAtt &skill, std::string file) : SkillRuner(skill), file(std::move(file)) {}
	void startCmd() override;

private:
	std::string file;
};

enum class EffectPlace
{
	center,
	topright,
	edge,	// the middle of the user's own edge of the window, facing the field
	ground, // the middle, below the cards
};

class SkillCreateEffect : public SkillRuner
{
public:
	SkillCreateEffect(Skill_CommonAtt &skill, EffectCfg effect, EffectPlace place)
		: SkillRuner(skill), effect(std::move(effect)), place(place)
	{
	}
	void startCmd() override;

private:
	EffectCfg effect;
	EffectPlace place;
};

// What the skill has done to all enemies together, as one large number.
class SkillZongShangHai : public SkillRuner
{
public:
	using SkillRuner::SkillRuner;
	void startCmd() override;
};

// Darkens the cards that aren't raised afterwards, or lights them up again.
class SkillBlackBack : public SkillRuner
{
public:
	SkillBlackBack(Skill_CommonAtt &skill, bool on) : SkillRuner(skill), on(on) {}
	void startCmd() override;

private:
	bool on;
};

// Brings all who take part to the front, the user last.
class SkillUpZorder : public SkillRuner
{
public:
	using SkillRuner::SkillRuner;
	void startCmd() override;
};
