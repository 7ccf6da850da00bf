#pragma once

#include "Guest.h"

namespace devserver {
// Asks the client for the next guide of its tutorial, when the player has come that far; looked at behind every answer.
void askForGuide(Guest &guest);
}
