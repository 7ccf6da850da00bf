#pragma once

#include "platform/widget/TouchLayer.h"

// The server's announcements pass by, one after another. The game has one such strip, over all screens.
std::shared_ptr<TouchLayer> createTopScroll();
