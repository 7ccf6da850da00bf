#pragma once

class Widget;

// Where a reward stands. The replies count it in ways of their own; screens turn those into this.
enum class ClaimState
{
	notYet,
	claimable,
	claimed,
};

// Switches a claim button off, on, or puts the stamp "已领取" in its place. `justNow` lets the stamp come down.
void setClaimButton(Widget &button, ClaimState state, bool justNow = false);
