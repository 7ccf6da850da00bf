#pragma once

#include "World.h"

namespace devserver {
// How many floors of the tower somebody has cleared at his best.
int towerFloorsOf(World &world, int player);

// How often he can still begin it anew today without paying.
int towerResetsLeft(Account &account);
}
