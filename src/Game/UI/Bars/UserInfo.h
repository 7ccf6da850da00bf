#pragma once

#include "engine/Value.h"
#include "platform/widget/TouchLayer.h"

// The strip along the upper edge of most screens: name, level, currencies and meters, always current. Touchable, it
// leads to the player's page and the VIP privileges.
std::shared_ptr<TouchLayer> createUserInfo(bool touchable = false);

// The three currencies of it alone.
std::shared_ptr<TouchLayer> createPurse();

// Shows how full something is on a bar, and beside it in numbers: 96/120.
void showMeter(Node &screen, const char *bar, const char *text, const Value &value);
