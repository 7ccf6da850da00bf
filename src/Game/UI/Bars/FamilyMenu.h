#pragma once

#include "platform/widget/TouchLayer.h"

// The bottom bar of the family's screens.
std::shared_ptr<TouchLayer> createFamilyMainMenu();
