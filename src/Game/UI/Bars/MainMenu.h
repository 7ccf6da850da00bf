#pragma once

#include "platform/widget/TouchLayer.h"

// The bar with six keys along the lower edge of most screens: home, team, strengthening, people, shop and bag. Two of
// them raise a small board of further keys. Each screen has a bar of its own.
std::shared_ptr<TouchLayer> createMainMenu();
