#pragma once

#include "Guest.h"

#include <functional>
#include <string>

namespace devserver {
// A red dot that follows what waits for the player, whatever he does meanwhile and when a new day begins. It stays dark
// until his level opens the feature that it leads to.
//
//     static const Dot prayers{RD_QIFU, "UI_qifu_main", [](Guest &guest) { return prayersLeft(guest) > 0; }};
class Dot
{
public:
	Dot(int dot, const std::string &feature, std::function<bool(Guest &guest)> waits);
};

// Lights those dots under which something waits, and puts out the others.
void setDots(Guest &guest);

// Does so, and tells the client what has changed. `tellChanges` includes it.
void tellDots(Guest &guest);
}
