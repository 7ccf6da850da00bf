#pragma once

#include "World.h"

namespace devserver {
// How many floors of the tower somebody has cleared at his best.
int towerFloorsOf(World &world, int player);
}
