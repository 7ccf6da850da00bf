/*
 * Draws from one generator for each thread, seeded by the system at first use, so `seedRandom`
 * settles only the numbers of the thread that calls it.
 */
#include "platform/base/Random.h"

#include <random>
#include <utility>

static std::mt19937 &generator()
{
	static thread_local std::mt19937 numbers{std::random_device{}()};
	return numbers;
}

int randomBetween(int low, int high)
{
	if (low > high)
		std::swap(low, high);
	return std::uniform_int_distribution<int>(low, high)(generator());
}

// Dividing by 2 to the 32nd brings the draw between 0 and 1.
float randomBetween(float low, float high) { return low + (high - low) * float(generator()()) / 4294967296.0f; }

void seedRandom(uint32_t seed) { generator().seed(seed); }
