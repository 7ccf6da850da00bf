#pragma once

namespace devserver {
class World;

// A player's rank in the arena, 0 for who hasn't been there.
int arenaRank(World &world, int player);
}
