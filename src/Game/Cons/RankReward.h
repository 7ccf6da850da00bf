#pragma once

#include <utility>

// The two amounts that a rank of the arena earns; nothing behind rank 50000.
std::pair<int, int> getRandReward(int rank);
