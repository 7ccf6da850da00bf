#pragma once

#include "platform/armature/Armature.h"

#include <map>
#include <variant>

// The small effects that a battle shows on cards besides skills: numbers, words, marks, and what lasts while a status
// does. The server names them by id.
struct BuffEffectCfg
{
	std::string armature; // "buff/skill_B45"
	std::variant<int, std::string> action;
	std::string bone; // shows one display of this bone, "" leaves all as they are
	int display = 0;
};

enum BuffEffectId
{
	EFFECT_GEDANG = 3004, // "blocked"
	EFFECT_SHANBI = 3009, // "dodged"
	EFFECT_NUMBER = 10001,
	EFFECT_NUMBER_BAOJI = 10002,
};

const std::map<int, BuffEffectCfg> &EffectCfgTable();

// An armature that plays the effect; who puts it somewhere also takes it away. Nothing for an unknown id.
std::shared_ptr<Armature> createBuffEffect(int effectId);
