#pragma once

#include "Game/skill/SkillCfg.h"

// A projectile that flies between two points, calls the function there and goes. The caller adds it to the field.
std::shared_ptr<Node> createShot(const ShootData &shoot, Point from, Point to, std::function<void()> onArrive);
