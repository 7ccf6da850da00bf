#pragma once

#include <string>

// Says what gold or rank is missing for, and leads to the recharge screen. It waits for what is queued.
void offerRecharge(const std::string &reason);
