#pragma once

#include "platform/scene/Sprite.h"

#include <cstdint>

class FightCard;

// A number in picture digits with its sign: what is lost has a minus, what is gained (0 or less) a plus.
std::shared_ptr<VogNumLabel> createNumLable(const std::string &fontImage, int64_t value);

// Shows what a hit did to a card: a number, or the word for a dodge, and the word for a block. `flags` are HitFlags.
void createNumEffect(int flags, int value, const FightCard &card);
