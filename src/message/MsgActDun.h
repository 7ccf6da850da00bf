#pragma once

#include "Game/objs/RewardTriple.h"

#include <string>

enum ActiveDungeon
{
	ActiveDungeon_EXP = 1,
	ActiveDungeon_GOLD = 2,
	ActiveDungeon_JEW = 3,
	ActiveDungeon_BOSS = 99,  // the way to the world boss
	ActiveDungeon_YZZT = 100, // the way to the tower
};

// A row in the list of activity dungeons.
struct ActDunRow
{
	struct Tier
	{
		std::string damage;
		int rewards = 0;
	};
	int id = 0; // ActiveDungeon
	bool isopen = false;
	int num = 0;				// attempts left
	std::vector<Tier> dataForm; // what the jewel dungeon pays for how much damage
};

// The activity dungeons that the server offers, and behind them the tower and the world boss.
struct MsgActDun
{
	std::vector<ActDunRow> dunlist;
};

struct ActDunsChanged
{
};

// A stage of an activity dungeon, before the fight.
struct ActDunInfo
{
	int m_id = 0;	 // ActiveDungeon
	int m_index = 0; // stage, from 1
	int m_num = 0;	 // attempts left
	Rewards drops;
};
