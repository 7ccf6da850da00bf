#pragma once

#include <string>

// Whether what the player wrote can be sent: something, and no whole book. If not, he is told why; the field keeps it.
bool canSay(const std::string &text);
