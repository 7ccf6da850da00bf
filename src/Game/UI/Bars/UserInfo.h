#pragma once

#include "platform/widget/TouchLayer.h"

// The strips that screens put on top of their own content.

// Name, level, currencies and meters, always current. Touchable, it leads to the player's page and the VIP privileges.
std::shared_ptr<TouchLayer> createUserInfo(bool touchable = false);

// The three currencies of it alone.
std::shared_ptr<TouchLayer> createPurse();

// The server's announcements pass by, one after another.
std::shared_ptr<TouchLayer> createTopScroll();

// The bottom bar of the family's screens.
std::shared_ptr<TouchLayer> createFamilyMainMenu();

// Sparks at every touch, wherever it is. Twice does no harm.
void createTouchEffectLayer();
