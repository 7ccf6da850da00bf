#pragma once

#include "Game/objs/RewardTriple.h"

enum PlaqueState
{
	PLAQUE_DARK = 0,
	PLAQUE_LIT = 1,
	PLAQUE_STAR = 2, // lit, with its star
};

// The prayer board: four plaques to be lit by choosing among five.
struct PrayerState
{
	struct Plaque
	{
		int id = 0; // picture
		int state = PLAQUE_DARK;
	};
	int qifuLeftCount = 0;	 // prayers left today
	int freeUpdateCount = 0; // free refreshes left
	int needGold = 0;
	int needItemNum = 0;	 // prayer cards owned
	int rewardFuXingNum = 0; // stars for lighting all four
	int curFuXingNum = 0;	 // stars gathered
	std::vector<Plaque> ups;
	std::vector<Plaque> downs;
	bool rewardDot = false; // a star reward waits
};

// All four plaques are lit: their stars fly to the others.
struct PrayerAnswered
{
};

struct PrayerRewards
{
	struct Row
	{
		int fenshu = 0; // stars needed
		int state = 0;	// 0 too few, 1 can be taken, 2 taken
		RewardTriple item;
	};
	int zongfuxingshu = 0; // stars gathered
	std::vector<Row> rows;
};
