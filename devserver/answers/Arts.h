#pragma once

#include "Account.h"

namespace devserver {
// Whether the player has been to a lesson in the three arts; the first one brings some books.
bool hasBeenTaught(Account &account);
}
