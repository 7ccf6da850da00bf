#pragma once

#include "Game/skill/SkillCfg.h"

#include <map>

// The record of a skill id, or nothing.
const SkillCfg *getSkillCfg(int skillId);

// All records by id; several ids may share one.
const std::map<int, std::shared_ptr<const SkillCfg>> &SkillCfgTable();

// Reads records as `data/skills.json` has them. A faulty one is left out; what is wrong with it goes to `faults`.
std::map<int, std::shared_ptr<const SkillCfg>> readSkills(const Json &records, std::vector<std::string> &faults);

// The name that the badge of a cut-in shows. A card's own skills are called as on the card.
std::string skillName(int skillId);
