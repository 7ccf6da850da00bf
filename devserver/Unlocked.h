#pragma once

#include "World.h"

namespace devserver {
// Gives an account everything: the highest level, a full purse, every card and thing, a team that is dressed, and a
// story played to its end. For trying and testing screens.
void unlock(World &world, Account &account);
}
