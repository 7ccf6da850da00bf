#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Activities/Activity.h"
#include "Game/UI/Art/ClaimButton.h"

class ListView;

// A claim state as these pages send it: 0 not yet, 1 can be claimed, 2 claimed; nothing for any other number.
std::optional<ClaimState> claimState(int sent);

// A page with rewards that are claimed one by one, for things done while the event lasts. False when its body can't be
// read.
bool showClaimRows(Activity &page, ByteReader &body, const std::string &layout, const std::string &title);

// Adds a row with a text and rewards side by side.
Widget &addRewardRow(ListView &list, const std::string &text, const Rewards &rewards);
