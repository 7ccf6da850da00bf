/*
 * Reads the small records that replies share; a list travels as its count followed by its rows.
 */
#include "message/Records.h"

#include <algorithm>

// The fields of a record stand in braces, which are filled from left to right.

RewardTriple readReward(ByteReader &in) { return {in.i(), in.i(), in.i()}; }

Rewards readRewards(ByteReader &in) { return in.list(in.i(), readReward); }

RewardTriple readLooseReward(ByteReader &in)
{
	// The whole list is read even if it is longer than three, so that the next field is found.
	auto values = readInts(in);
	// Missing numbers become 0: a list of 5 and 7 gives 5, 7, 0.
	values.resize(std::max<size_t>(values.size(), 3));
	return {values[0], values[1], values[2]};
}

TeamIconList readTeamIcons(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return TeamIcon{in.i(), in.i()}; });
}

std::vector<int> readInts(ByteReader &in) { return in.list(in.i(), readInt); }

std::vector<std::string> readTexts(ByteReader &in) { return in.list(in.i(), readText); }

// Adds in 64 bits, as INT32_MAX + 1 would overflow; that value stays INT32_MAX, while 0 becomes 1.
int readFromZero(ByteReader &in) { return int(std::min<int64_t>(int64_t(in.i()) + 1, INT32_MAX)); }

int readInt(ByteReader &in) { return in.i(); }

std::string readText(ByteReader &in) { return in.s(); }
