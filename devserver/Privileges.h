#pragma once

#include <string>

namespace devserver {
// How often a day a VIP level allows something. The text that the player reads about his privileges is what holds:
//
//     privilege(account.vipLevel, "每天可购买体力丹") // "2.每天可购买体力丹3次": 3
//
// 0 for what the level doesn't promise.
int privilege(int vipLevel, const std::string &promise);
}
