/*
 * Adds up entries of the same kind and id, in the order they first appear; a count of 0 or less
 * starts no sum.
 */
#include "Reward.h"

#include <algorithm>

using namespace devserver;

Rewards devserver::summed(const Rewards &rewards)
{
	Rewards sums;
	for (const Reward &reward : rewards) {
		auto same = std::ranges::find_if(
			sums, [&](const Reward &sum) { return sum.kind == reward.kind && sum.id == reward.id; });
		if (same != sums.end())
			same->count += reward.count;
		else if (reward.count > 0)
			sums.push_back(reward);
	}
	return sums;
}
