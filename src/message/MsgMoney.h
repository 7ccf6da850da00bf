#pragma once

#include <cstdint>

// When stamina and energy grow again: seconds since the epoch.
struct MsgMoney
{
	int64_t tiliTime = 0;	 // the next point of stamina
	int64_t tiliAllTime = 0; // all of it
	int64_t jingliTime = 0;	 // the next point of energy
	int64_t jingliAllTime = 0;
};

// The line-up has become stronger or weaker; told at once, to be shown above everything.
struct BattlePowerChanged
{
	int64_t change;
};
