#pragma once

namespace devserver {
struct Account;

// How many fights somebody has left today in the dungeons of soul and silver that are open, and with the jewel
// merchant.
int dungeonFightsLeft(Account &account);
int eggFightsLeft(Account &account);
}
