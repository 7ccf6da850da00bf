#include "Battle.h"

#include <gtest/gtest.h>

using namespace devserver;

static int countOf(const std::string &part, const std::string &whole)
{
	int count = 0;
	for (size_t at = whole.find(part); at != std::string::npos; at = whole.find(part, at + 1))
		count++;
	return count;
}

// The two of a pair strike together, once in a battle however many waves it has, and only while both are there.
TEST(Battles, APairStrikesTogetherOnce)
{
	World world(SOURCE_DIR "/data");
	constexpr int launcher = 13000, partner = 13003, skill = 2400005, pairSkillUsed = 8;
	auto someone = [&](int place, int card, int attack) {
		Strength strength{{1'000'000, attack, 100}};
		strength.gifts[PairSkillChance] = 10000;
		return fighter(world, place, card, strength);
	};
	auto record = [&](const Side &own) {
		std::string all;
		for (const Battle::Wave &wave : fight(own, {{someone(0, 10000, 100)}, {someone(0, 10000, 100)}}).waves)
			all += wave.record.bytes;
		return all;
	};
	std::string together = ByteWriter().b(pairSkillUsed).b(1).b(2).b(1).b(4).i(skill).bytes;
	EXPECT_EQ(countOf(together, record({someone(1, launcher, 300'000), someone(4, partner, 300'000)})), 1);
	std::string look = ByteWriter().i(skill).bytes;
	EXPECT_EQ(countOf(look, record({someone(1, launcher, 300'000), someone(4, 13001, 300'000)})), 0);
}
