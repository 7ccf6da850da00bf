#pragma once

#include "platform/native/ByteStream.h"

enum RankType
{
	RANK_POWER = 1,
	RANK_FAMILY = 2,
	RANK_PEAK = 3,
	RANK_TOWER = 4,
	RANK_ARENA = 5,
};

struct RankRow
{
	int guid = 0;
	std::string name;
	int level = 0;
	std::string fname; // family, "" for none
	int iconid = 0;	   // card of the avatar
	int fid = 0;	   // its costume
	int rank = 0;
	int power = 0; // what is ranked
};

struct FamilyRankRow
{
	int rank = 0;
	std::string name;
	int level = 0;
	std::string leadername;
	int power = 0;
};

// One of the rankings, with the place of the player, or of his family: below 0 for none. Only the list of its type is
// filled.
struct Ranking
{
	int ranktype = 0;
	int myrank = 0;
	int mypower = 0;
	std::vector<RankRow> ranklist;
	std::vector<FamilyRankRow> families;
};

Ranking readRanking(ByteReader &in, RankType type);
