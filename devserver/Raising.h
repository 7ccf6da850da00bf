#pragma once

#include "Account.h"

// What it takes to raise things. The kiln gives all of it back.
namespace devserver {
constexpr int refiningCrystal = 35200;

// A partner's next advance: silver, then pills; the last one takes a copy of the card as well.
Price priceOfAdvance(const Card &card);

// A treasure's next level: silver, then essence. And its next refining: nothing when there is none.
Price priceOfLevel(const Treasure &treasure);
Price priceOfRefining(const Treasure &treasure);

// What has gone into something since it was new.
Price spentOn(const Card &card);
Price spentOn(const Gear &gear);
Price spentOn(const Treasure &treasure);
}
