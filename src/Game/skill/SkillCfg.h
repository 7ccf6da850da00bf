#pragma once

#include "Game/Fight/Effects.h"
#include "Game/Fight/FightCard.h"
#include "platform/base/Json.h"

#include <optional>

struct Attack;
class Skill_CommonAtt;
class SkillRuner;

// Something that flies to a target.
struct ShootData
{
	EffectCfg showdata;
	std::string tuowei;	 // particles that it trails, or ""
	bool curves = false; // flies in a bow from the middle of the field, not straight from the user
};

// One attack of a skill: what the user does, what is seen, and when and how the targets are hit.
struct AttCfg
{
	std::string m_userAction; // hits at each "attevent" of this movement; "" at once
	std::optional<EffectCfg> m_useEffect;
	void (*m_attFun)(const Attack &) = nullptr;
	std::optional<EffectCfg> m_attEffect, m_targetEffect;
	std::optional<ShootData> m_shootData;
	float m_spaceTime = 0; // seconds between one target and the next
	FightCard::Hit hit;
};

// How a skill looks: steps that follow each other. It holds no rule of the game; the outcome comes with the command.
struct SkillCfg
{
	using Step = std::function<std::unique_ptr<SkillRuner>(Skill_CommonAtt &)>;

	int id = 0;
	std::string name; // of those that belong to no single card
	std::vector<Step> m_cmdRunerlist;

	bool hitsEnemies = false;

	// What the steps will show, to be loaded beforehand.
	std::vector<EffectCfg> effects;
	std::vector<std::string> pictures, sounds;
};
