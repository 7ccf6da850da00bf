#pragma once

#include "News.h"

namespace devserver {
// How many things a bag holds; the player can buy more room.
int capacityOf(const Account &account, int bag);

// Whether the bag for items, gear, treasures, jewels or partners takes one more. If not, the player is told where to
// tidy up.
bool hasRoom(Guest &guest, BagKind bag);
}
