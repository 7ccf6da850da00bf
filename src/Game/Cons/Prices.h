#pragma once

// Prices that no reply tells the client: what it shows is what the server takes.

// Worshipping somebody of the family.
constexpr int silverForBow = 20000, goldForToast = 20, goldForFeast = 100;

// A stall in the market: more in the golden district, and there at night.
constexpr int staminaForStall = 5, goldForGolden = 50, goldAtNight = 20;
constexpr int goldToExtend[] = {10, 20}; // each time for as long again
