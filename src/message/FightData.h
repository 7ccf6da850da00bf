#pragma once

#include "Game/objs/RewardTriple.h"

#include <memory>

// What a battle is played from: waves, each with two teams and the list of what happens. Hit points and rage run from
// 0 to 10000. The own side stands at the slots 0 to 5, the enemy at 100 to 105.

enum class FightCmdId
{
	Fihgt = 1, // holds the command queue while the battle screen is open
	Start = 2,
	Skill = 3,
	talk = 4,
	StepOver = 5, // the wave is over
	Wait = 6,
	ContinueFihgt = 7,
	AddCard = 8,
	Over = 9,
	Reset = 10,
	WaitForData = 11,
	Fun = 12,
	addRound = 13,
	Effect = 14,
	changeCard = 15,
	ValueEffect = 16,
	CardDead = 17,
	SetValue = 18,
};

// One thing that happens in a battle. Only the fields of its kind mean something; what content scripts add derives
// from it.
struct FightCmd
{
	explicit FightCmd(FightCmdId id) : id(id) {}
	virtual ~FightCmd() = default;

	FightCmdId id;
	int m_pos = 0;	 // the slot that it happens to
	int m_value = 0; // the number shown
	int m_hp = 0;	 // hit points and rage afterwards
	int m_mp = 0;
	int m_effectid = 0; // status effect, and whether it plays once (0), comes (1) or goes (2)
	int m_state = 0;
	int m_round = 0;
	double m_time = 0; // seconds
};

// What a hit did to a target.
enum HitFlags
{
	FS_V_MINGZHONG = 1, // hit
	FS_V_SHANBI = 2,	// dodged
	FS_V_BAOJI = 4,		// critical
	FS_V_GEDANG = 8,	// blocked
	FS_V_FANJI = 16,	// struck back
	FS_V_FANTAN = 32,	// reflected
	FS_V_XIXUE = 64,	// drained
	FS_V_SIWANG = 128,	// died
};

struct SkillTarget
{
	int m_pos = 0;
	int m_info = 0;	 // HitFlags
	int m_value = 0; // the number shown
	int m_hp = 0;
	int m_mp = 0;
};

// A card uses a skill, alone or with partners; `m_pos` is the slot of the user.
struct SkillCmd : FightCmd
{
	SkillCmd() : FightCmd(FightCmdId::Skill) {}

	int m_skillId = 0;
	std::vector<SkillTarget> enemies;
	std::vector<SkillTarget> ours;
	std::vector<int> partners;
};

// A card as it stands at the start of a wave. Without hit points it isn't there at all.
struct FightCardRecord
{
	int slot = 0;
	int cardId = 0;
	int fashion = 0;
	int maxHp = 10000;
	int hp = 0;
	int rage = 0;
	int bossKind = 0; // 1 larger, 2 giant in the middle of its team
	int soulDrop = 0; // what flies to the counter when it dies
	Rewards drops;
};

// One wave of a battle.
struct FightData
{
	bool iswin = false; // only then does the next wave follow
	int fightId = 0;
	int fightRound = 30; // the last round
	std::vector<FightCardRecord> mteam;
	std::vector<FightCardRecord> oteam;
	std::vector<std::shared_ptr<const FightCmd>> cmdlist;
};
