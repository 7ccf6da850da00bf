#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Boards/PopUp.h"

// What a place in the ranking of the limited recruiting brings.
struct RankReward
{
	std::string rank_name;	// who holds it now
	std::string rank_level; // "第4-10名"
	int rank_limit = 0;		// points that it takes
	Rewards item;
};

// The rewards of all places: a list of them is what it is opened with.
class UI_activity_super_reward : public PopUp
{
public:
	void create() override;
};
