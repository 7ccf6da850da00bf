#pragma once

#include "Account.h"

// What a player is given while he isn't there. It waits in his list of awards until he fetches it.
namespace devserver {
void keepAward(Account &account, const std::string &title, const std::string &text, const Rewards &rewards);
}
