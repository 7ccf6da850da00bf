#pragma once

#include "platform/base/Clock.h"

// Lets a test play at another time of the day, of the client's clock and the server's.
struct OtherTime
{
	OtherTime(int hour, int minute) { set(hour, minute); }
	~OtherTime() { Clock::shift(0); }

	// The contests rest on Sundays: another day is taken then.
	static void set(int hour, int minute)
	{
		constexpr int64_t day = 24 * 3600;
		Clock::shift(0);
		bool sunday = Clock::localDay() % 7 == 3;
		int64_t midnight = Clock::nextMidnight() - (sunday ? 0 : day);
		Clock::shift(midnight + hour * 3600 + minute * 60 - Clock::wallSeconds());
	}
};
