#pragma once

#include <functional>
#include <string>

class Widget;

// What stands round the time, and what happens at its end.
struct CountDown
{
	std::string atZero = {}; // in place of everything else; without it the time stays at 00:00:00
	std::string before = {}; // with tags, such as "距离重置时间："
	std::string after = {};	 // behind the time
	std::function<void()> done = {};
};

// Shows on a label or button how long something still takes, as "00:12:30". It goes by real time, so it is right again
// after the player has been away. A new one on the same widget takes the place of the old.
void countDown(Widget &shown, double seconds, const CountDown &look = {});
