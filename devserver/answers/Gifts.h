#pragma once

#include "Account.h"

namespace devserver {
// Whether all gifts of the opening days have been fetched.
bool openingGiftsOver(Account &account);
}
