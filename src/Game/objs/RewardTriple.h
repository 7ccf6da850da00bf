#pragma once

#include <vector>

// So many of something, as it travels: every reward, drop, price and cost is one.
struct RewardTriple
{
	int type = 0; // TYPE_...
	int id = 0;	  // the number of its record; of no account for currencies
	int num = 0;
};

using Rewards = std::vector<RewardTriple>;
