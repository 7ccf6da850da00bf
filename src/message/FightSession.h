#pragma once

#include "message/FightData.h"

#include <string>
#include <variant>

enum FightType
{
	FIGHT_TYPE_SCRIPT = 0, // told by a content script alone
	FIGHT_TYPE_PVE = 1,
	FIGHT_TYPE_PVE_JUQING = 2, // story battle
	FIGHT_TYPE_PVP = 3,
	FIGHT_TYPE_PVE_JINGBI = 4, // coin dungeon
};

// How a battle ended. Each kind has a result screen of its own.

struct StageOver
{
	int result = 0; // 1 won, 2 lost
	std::string msg;
	Rewards rewards;
};

// A treasure snatch or an arena battle.
struct SnatchResult
{
	int fightType = 0; // 1 snatch, 2 arena
	int iswin = 0;	   // above 0 won; 2 in a snatch: with the piece
	std::string enemyName;
	std::string msg;
	int batNum = 0; // the opponent's battle power
	Rewards itemForm;
	Rewards rewardForm;		  // the boxes to choose from
	bool fight_again = false; // the battle before was a replay
};

struct WorldBossOver
{
	bool isBeat = false;
	int damage = 0;
	int rongyu = 0; // honour
};

struct FamilyDungeonOver
{
	std::string str1;
	std::string str2;
	std::string str3;
	Rewards objs;
};

struct ActDunFailed
{
	std::string str;
	Rewards objs;
};

using FightOverData =
	std::variant<std::monostate, StageOver, SnatchResult, WorldBossOver, FamilyDungeonOver, ActDunFailed>;

// A battle as the server has decided it: where it is fought, its waves and its result. The replies fill it in, the
// battle screen plays it and keeps it until the next one begins, so that it can be watched again.
struct FightSession
{
	int map = 0;
	int group = 0; // how many waves are played
	bool canjump = false;
	int fighttype = FIGHT_TYPE_PVE;
	std::string nameA;
	std::string nameB;
	std::vector<std::shared_ptr<const FightData>> waves;
	FightOverData overdata;
	bool fight_again = false; // it is being watched again
	bool worldBoss = false;

	// The player's level and experience before the battle, for the bar of the victory screen.
	int lastLevel = 1;
	double lastExp = 0;
};

// The battle that comes next or was the last. Who plays it keeps it; the result may still arrive meanwhile.
std::shared_ptr<FightSession> fightSession();

// Starts a new, empty battle that remembers the player's level and experience of now.
void beginFight();

// The result of an attack on the world boss. It comes before its battle begins or after: it goes to the attack that has
// none yet, else to the next one.
void keepBossResult(const WorldBossOver &over);
