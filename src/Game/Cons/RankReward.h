#pragma once

#include <utility>

namespace rankReward {
// The ranks from `bottom` to `top` earn the two bases, and a step more for every place before `top`.
struct Band
{
	int top;
	int bottom;
	int base1;
	int base2;
	int step1;
	int step2;
};

inline constexpr std::pair<int, int> topTen[] = {{3000, 100000}, {2500, 85000}, {2300, 80000}, {2100, 75000},
												 {2000, 71000},	 {1990, 68000}, {1980, 65000}, {1970, 61000},
												 {1960, 58000},	 {1950, 55000}};

inline constexpr Band bands[] = {
	{50000, 20000, 100, 1000, 0, 0}, {19999, 10000, 200, 2000, 0, 0}, {9999, 5000, 300, 3000, 0, 0},
	{4999, 2000, 400, 4000, 0, 0},	 {1999, 1000, 500, 5000, 0, 0},	  {999, 800, 600, 6000, 0, 5},
	{799, 600, 700, 7000, 0, 5},	 {599, 400, 800, 8000, 0, 5},	  {399, 200, 900, 9000, 0, 5},
	{199, 100, 1000, 10000, 1, 10},	 {99, 11, 1100, 15000, 2, 15},
};
}

// The two amounts that a rank of the arena earns, honour and silver; nothing behind rank 50000.
inline std::pair<int, int> getRandReward(int rank)
{
	if (rank >= 1 && rank <= 10)
		return rankReward::topTen[rank - 1];
	for (const rankReward::Band &band : rankReward::bands) {
		if (rank <= band.top && rank >= band.bottom) {
			int above = band.top - rank;
			return {band.base1 + above * band.step1, band.base2 + above * band.step2};
		}
	}
	return {0, 0};
}
