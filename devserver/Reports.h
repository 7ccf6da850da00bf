#pragma once

#include "Battle.h"

namespace devserver {
// Keeps a battle for those whom it concerned, who watch it from a mail; gives its number. Both names stand in `field`.
int keepReport(World &world, const Battle &battle, const FieldOfBattle &field);

// Plays it back to a player.
void replay(Guest &guest, int id);
}
