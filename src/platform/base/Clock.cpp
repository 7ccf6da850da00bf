/*
 * Gives the time from the system's clocks or, after `set`, from two starting values that share one
 * progress, `moved`. The local hour, midnight and day all come from `wallSeconds`, so they follow
 * a shift and a stepped clock alike.
 */
#include "platform/base/Clock.h"

#include <atomic>
#include <chrono>
#include <cmath>
#include <ctime>

namespace {
bool isStepped = false;
int64_t wallStart, shifted = 0;
double steadyStart;
std::atomic<double> moved; // a test's server reads it on a thread of its own

std::tm localTime()
{
	std::time_t now = Clock::wallSeconds();
	std::tm parts{};
	localtime_r(&now, &parts);
	return parts;
}
}

int64_t Clock::wallSeconds()
{
	// The shift doesn't count while the clock is stepped.
	if (isStepped)
		return wallStart + int64_t(std::floor(moved));
	return std::time(nullptr) + shifted;
}

int64_t Clock::steadySeconds()
{
	// The sum is rounded down, not its parts: 0.5 and 0.5 give 1.
	if (isStepped)
		return int64_t(std::floor(steadyStart + moved));
	using namespace std::chrono;
	return duration_cast<seconds>(steady_clock::now().time_since_epoch()).count();
}

int Clock::localHour() { return localTime().tm_hour; }

int64_t Clock::nextMidnight()
{
	std::tm parts = localTime();
	// `mktime` puts a day 32 right, so January 31 leads to February 1. The result is the moment
	// itself, in seconds since the epoch.
	parts.tm_mday++;
	parts.tm_hour = parts.tm_min = parts.tm_sec = 0;
	// Lets `mktime` find out whether summer time holds on that day.
	parts.tm_isdst = -1;
	return std::mktime(&parts);
}

int64_t Clock::localDay()
{
	std::tm parts = localTime();
	using namespace std::chrono;
	// Counted from the calendar date, so it changes at local midnight, not at that of UTC.
	return sys_days(year(parts.tm_year + 1900) / (parts.tm_mon + 1) / parts.tm_mday).time_since_epoch().count();
}

void Clock::shift(int64_t seconds) { shifted = seconds; }

void Clock::set(int64_t wall, double steady)
{
	isStepped = true;
	wallStart = wall;
	steadyStart = steady;
	moved = 0;
}

void Clock::advance(double seconds) { moved = moved + seconds; }

void Clock::run() { isStepped = false; }
