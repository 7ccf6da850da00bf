#pragma once

#include "message/Records.h"

// A boss that waits in the exploration.
struct ExploreBoss
{
	int card_id = 0;
	std::string card_name;
	int card_level = 0; // grade, from 1
	int leftTime = 0;	// seconds
};

// The exploration screen's counters.
struct ExploreData
{
	std::vector<ExploreBoss> cardInfo;
	int curTimes = 0;
	int totalTimes = 0;
	int epLeftTime = 0;	  // seconds until the next attempt
	int needVipLevel = 0; // player level from which one tap explores everything
};

// Another player who was met on the way.
struct ExploreOpponent
{
	int oppoId = 0;
	std::string oppoName;
	int oppoLevel = 0;
	int oppobattlePower = 0;
	int gold = 0; // silver
	int exp = 0;
	int shengwang = 0; // honour
	TeamIconList info;
};

enum ExploreFind
{
	EXPLORE_COINS = 0,
	EXPLORE_OBJECT = 1,
	EXPLORE_BOSS = 2,
	EXPLORE_PLAYER = 3,
	EXPLORE_PLAYER_TOO = 4,
};

// What one step has found; only the fields of its type are filled.
struct ExploreStep
{
	int rewardType = 0; // ExploreFind
	int gold_num = 0;	// silver
	int gouyu_num = 0;
	int baoji_num = 0; // how lucky it was, 0 to 3
	RewardTriple item;
	int cardId = 0;
	std::string cardName;
	int cardLevel = 0; // grade, from 1
	ExploreOpponent opponent;
};

// The fight with a boss, before it begins.
struct ExploreBossFight
{
	int dunId = 0;
	int cardPos = 0;
	int bossId = 0;
	int fightNum = 0;
	int use_stm = 0; // stamina
	std::string bossName;
	int challegeLeftTime = 0;
	int challegeLeftHp = 0; // percent
	int gold_num = 0;
	int gouyu_num = 0;
	Rewards rewardItems;
};

// The rewards for a number of explorations.
struct ExploreRewards
{
	struct Row
	{
		int times = 0;
		Rewards items;
		bool claimed = false;
	};
	int allTimesDays = 0; // explorations completed
	std::vector<Row> rows;
};

// Which of these rewards were claimed, row by row.
struct ExploreClaims
{
	std::vector<bool> claimed;
};

// Whether one of these rewards waits.
struct ExploreRedDot
{
	bool lit = false;
};
