#pragma once

#include "World.h"

namespace devserver {
// How many points somebody has won in the peak battle that runs, or in the last one.
int peakScoreOf(World &world, int player);

// How many battles he has left in it.
int peakBattlesLeft(Account &account);
bool peakRestsToday();
}
