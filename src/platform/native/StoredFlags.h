#pragma once

#include <string>

// Switches that the installation remembers apart from the player's options, such as which steps were reported. They
// survive updates; a switch that was never set is off.
bool getStoredFlag(const std::string &key);
void setStoredFlag(const std::string &key, bool on);
