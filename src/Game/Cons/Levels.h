#pragma once

#include <array>

// The player levels that open something, in the order in which it opens.

inline constexpr std::array<int, 6> openOpsLevel = {1, 1, 5, 12, 16, 22};		// main slots 0 to 5
inline constexpr std::array<int, 6> openAssistLevel = {25, 30, 40, 50, 60, 80}; // cheer slots 6 to 11
inline constexpr std::array<int, 6> openJewelLevel = {35, 40, 45, 50, 55, 60};	// jewel positions 0 to 5 of a card
