#pragma once

#include "message/Records.h"

// The tower: the floor that the player stands on, its guard and what it holds.
struct TowerStateRecord
{
	int state = 0;	  // 0 climbing, else every floor is cleared and only the resets mean something
	int curFloor = 0; // from 1
	int maxFloor = 0;
	int playerID = 0; // card of the guard
	std::string playerName;
	std::string condition;
	int fightTimes = 0;
	int freeResetCount = 0;
	Rewards rewardList;
	Rewards chestList;		// empty without a chest
	int cleanState = 0;		// 1: a sweep can start, else one is running
	int cleanTime = 0;		// seconds until it clears its next floor
	int cleanTotalTime = 0; // seconds until it ends
	int resetGoldCount = 0;
	int resetCost = 0;	   // gold
	bool newFloor = false; // the player has just come up
};

// The next refresh offers the chest of the floor that was just cleared.
struct TowerChest
{
};

struct TowerRewards
{
	struct Row
	{
		int floor = 0;
		Rewards itemList;
	};
	std::vector<Row> rows;
};

struct TowerRanking
{
	struct Row
	{
		int id = 0;
		std::string name;
		int level = 0;
		std::string family;
		int floor = 0;
		TeamIconList cardForm;
	};
	int rank = 0; // the player's own
	int floor = 0;
	std::vector<Row> rows;
};
