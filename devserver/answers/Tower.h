#pragma once

#include "World.h"

namespace devserver {
// How many floors of the tower somebody has cleared at his best.
int towerFloorsOf(World &world, int player);

// In the chest on every fifth floor, for who comes up there for the first time.
constexpr int goldOfTowerChest = 20;

// How often he can still begin it anew today without paying.
int towerResetsLeft(Account &account);
}
