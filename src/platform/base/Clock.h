#pragma once

#include <cstdint>

// The times of the client and of the devserver. They are read here and nowhere else, so that a test can set them and
// play five minutes in a blink.
namespace Clock {
// Whole seconds since the epoch, as the phone's owner set them: for server times and notifications.
int64_t wallSeconds();

// Whole seconds that only ever go forward: for gaps and time-outs. "3 s" means that the counter moved by 3.
int64_t steadySeconds();

// Hour of the day and seconds until the next midnight, by the local calendar.
int localHour();
int64_t nextMidnight();

// Counts the days of the local calendar: one more after each midnight.
int64_t localDay();

// Moves the real wall clock by so many seconds, to play at another time of the day.
void shift(int64_t seconds);

// Stops the real clocks and shows these instead; `advance` moves both on, `run` shows the real ones again. Tests only.
void set(int64_t wall, double steady);
void advance(double seconds);
void run();
}
