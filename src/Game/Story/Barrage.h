#pragma once

#include <string>

// Flies a line of chat across the upper half of the window.
void createBarrage(const std::string &text);
