#pragma once

#include "platform/scene/Geometry.h"

#include <optional>

// Where things stand on a battle field. The own side has the slots 0 to 5, the enemy 100 to 105, the front row first.
namespace Field {
constexpr int enemySlots = 100;
inline bool isOwn(int slot) { return slot < enemySlots; }
inline bool isSlot(int slot) { return slot >= 0 && slot < 2 * enemySlots && slot % enemySlots < 6; }

std::optional<Point> placeOf(int slot);
Point teamCenter(bool own);
Point center();

// How far the field moves on with each wave, and the ground's height.
float mapStep();

// A card's scale by its kind: ordinary, large boss, giant.
float cardScale(int bossKind);
}
