#pragma once

#include "Game/skill/Skill.h"

// Steps that interrupt the fight to show who acts.

// A band across the window with the skill's name and the body of its user, or of both partners. Enemies, and own cards
// of lower quality, get a small badge with the name instead.
class CutInRenwu : public SkillRuner
{
public:
	CutInRenwu(Skill_CommonAtt &skill, std::string armature, std::string key)
		: SkillRuner(skill), armature(std::move(armature)), key(std::move(key))
	{
	}
	~CutInRenwu() override;
	void startCmd() override;
	bool runCmd(float) override { return !dark; }
	void cancel() override;

private:
	void showBadge(FightCard &user, float letters);
	void showBand(const std::vector<FightCard *> &figures);
	std::shared_ptr<Node> nameOfSkill() const;

	std::string armature, key;
	Ref<> dark, band;
};

// The user shouts one of his lines.
class CutinTuCao : public SkillRuner
{
public:
	using SkillRuner::SkillRuner;
	void startCmd() override;
	bool runCmd(float dt) override { return (left -= dt) <= 0; }

private:
	float left = 0;
};
