#pragma once

#include "message/Records.h"

#include <array>

enum PeakKind
{
	PEAK_CONTEST = 1, // three opponents to fight
	PEAK_PODIUM = 2,  // the best three, to be looked at
};

struct PeakOpponentRecord
{
	int id = 0;
	std::string name;
	int level = 0;
	int force = 0;	// battle power
	int grade = 0;	// how his score compares, in percent; only in the contest
	int heroID = 0; // card of the avatar
	int fid = 0;	// its costume
};

// The peak battle: the player's standing and three others.
struct PeakState
{
	int cmdType = 0; // PeakKind
	int rank = 0;
	int score = 0;
	int fightCount = 0;
	int buyCount = 0;
	int64_t leftTime = 0; // when the opponents change: seconds since the epoch
	std::array<PeakOpponentRecord, 3> playerList;
};

struct PeakRanking
{
	struct Row
	{
		int id = 0;
		std::string name;
		int level = 0;
		int grade = 0; // score
		TeamIconList cardForm;
	};
	int rank = 0; // the player's own
	int score = 0;
	std::vector<Row> rows;
};

struct PeakRewards
{
	struct Tier
	{
		std::string name;
		Rewards itemList;
	};
	std::vector<Tier> tiers;
};

struct DecisiveShopItem
{
	int shop_id = 0;
	int shop_rongyu = 0; // price in peak coins
	int shop_type = 0;
	int shop_itemid = 0;
	int shop_itemNum = 0;
	int shop_limit = 0; // 0 none, 1 a day, 2 a week, else in all
	int shop_num = 0;	// exchanges left
};

struct PeakShop
{
	int decisivePoint = 0; // peak coins
	std::vector<DecisiveShopItem> rows;
};

// One row of the exchange has changed.
struct PeakShopChange
{
	int decisivePoint = 0;
	DecisiveShopItem item;
};

// Those who have beaten the player.
struct PeakEnemies
{
	struct Row
	{
		int id = 0;
		std::string name;
		int level = 0;
		int grade = 0; // battle power
		int lost = 0;  // points that the player lost
		TeamIconList cardForm;
	};
	std::vector<Row> rows;
};

struct PeakAttempts
{
	int fightCount = 0;
	int buyCount = 0;
};
