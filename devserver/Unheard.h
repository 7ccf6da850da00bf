#pragma once

#include "Guest.h"

// An answer may never reach its client: the link breaks, or the game ends. What it gave is told at the next login.
namespace devserver {
void keepUnheard(Account &account, const Rewards &gains);

// The client shows that it is still there.
void showedUp(Account &account);

// `inGame`: the client comes back in the middle of the game, since it has lost the link.
void tellUnheard(Guest &guest, bool inGame);
}
