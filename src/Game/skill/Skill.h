#pragma once

#include "Game/skill/SkillCfg.h"

#include <deque>

// One step of a skill while it plays.
class SkillRuner
{
public:
	explicit SkillRuner(Skill_CommonAtt &skill) : skill(skill) {}
	virtual ~SkillRuner() = default;

	virtual void startCmd() {}
	virtual bool runCmd(float /*dt*/) { return true; } // from the next frame on; true when the step is done
	virtual void cancel() {}						   // the skill ends before the step is done

protected:
	Skill_CommonAtt &skill;
};

// One use of a skill on the battle field. It plays its record's steps one after another and in the end gives every card
// the values that the command carries. It may be ended at any moment and then leaves the field as if it had played out.
class Skill_CommonAtt
{
public:
	explicit Skill_CommonAtt(const SkillCfg &record) : m_SkillCfg(record) {}

	void startCmd(FightLayer &field, std::shared_ptr<const SkillCmd> used);
	bool runCmd(float dt); // false when all steps are done
	void endCmd();

	FightLayer &field() const { return *m_FightLayer; }
	const std::shared_ptr<const SkillCmd> &command() const { return cmd; }
	const Owner &life() const { return playing; }

	// Cards on the field now, or nothing.
	FightCard *user() const;
	FightCard *firstTarget() const;
	std::vector<FightCard *> partners() const; // both, or none

	const SkillCfg &m_SkillCfg;

private:
	void settle();

	FightLayer *m_FightLayer = nullptr;
	std::shared_ptr<const SkillCmd> cmd;
	std::deque<std::unique_ptr<SkillRuner>> m_cmdList;
	std::unique_ptr<SkillRuner> m_curCmdRuner;
	Owner playing;
};

namespace SkillManager {
// A new playing of that skill, or nothing for an unknown id.
std::unique_ptr<Skill_CommonAtt> createSkill(int skillId);
}
