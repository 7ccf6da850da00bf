#pragma once

#include "message/Account.h"
#include "message/Front.h"

// The exploration that goes on by itself: while it does, the screens on its way answer no taps and close on their own.
struct AutoExplore
{
	static constexpr float autoTimeDelay = 0.5f; // seconds

	int autoLevel = 0; // 0 off, 1 armed, 2 running

	static bool running() { return account<AutoExplore>().autoLevel == 2 && front().isOpen("UI_discovery"); }
};

// Tells the exploration screen to take its next step.
struct NextExploreStep
{
};
