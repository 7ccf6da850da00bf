#pragma once

#include <functional>
#include <string>

class Widget;

// Shows on a label or button how long something still takes, as "00:12:30", and then `atZero`. It goes by real time, so
// it is right again after the player has been away. A new one on the same widget takes the place of the old.
void countDown(Widget &shown, double seconds, const std::string &atZero, std::function<void()> done = {});
