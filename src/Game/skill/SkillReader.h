#pragma once

#include "Game/skill/SkillCfg.h"

// Reads one skill record and notes the art that it needs. It throws a text at the first thing that it doesn't know.
class SkillReader
{
public:
	SkillCfg read(const Json &record);

private:
	SkillCfg::Step step(const Json &json);
	SkillCfg::Step attackStep(const Json &json);
	SkillCfg::Step moveStep(const std::string &to);
	SkillCfg::Step cutinStep(const std::string &armature, const std::string &key);
	EffectCfg effect(const std::string &written);

	SkillCfg skill;
};
