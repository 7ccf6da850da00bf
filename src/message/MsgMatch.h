#pragma once

#include "message/Records.h"

// A player on the arena's ladder.
struct ArenaPlayerRecord
{
	int id = 0;
	std::string name;
	std::string fName; // family, "" for none
	int level = 0;
	int btNum = 0; // battle power
	int range = 0; // rank
	TeamIconList cardForm;
	bool isFight = false; // can be challenged
	int fightIndex = -1;  // its place among those who can be, from 0
};

struct LuckyRank
{
	int rank = 0;
	std::string name;
	int money = 0; // gold won
};

// The arena as the last replies told it.
struct MsgMatch
{
	std::vector<ArenaPlayerRecord> playerList; // opponents, or the top ten
	int rangeNum = 0;						   // the player's rank
	int64_t leftTime = 0;					   // until the steady second at which the daily rewards come
	std::vector<LuckyRank> rankForm;		   // earlier winners
	std::vector<int> luckForm;				   // the lucky ranks of today
};

// The arena has other players to show: see MsgMatch.
struct ArenaChanged
{
	bool topTen = false;
};

struct ArenaShop
{
	struct Row
	{
		int shop_id = 0;
		int shop_type = 0;
		int shop_itemid = 0;
		int shop_itemNum = 0;
		int shop_rongyu = 0; // price in honour
		int shop_num = 0;	 // exchanges left today
		int packItemNum = 0; // owned
		std::string shop_desc;
	};
	std::vector<Row> shopInfo;
};
