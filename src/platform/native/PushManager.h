#pragma once

#include <functional>
#include <string>
#include <vector>

// Reminders that the phone shows while the client isn't running. The desktop shows none; what would be shown is kept
// here, for tests to read.
namespace PushManager {
struct Notification
{
	int id;
	std::string text;
	int delay; // seconds from now
};

// The reminders that wait to be shown.
extern std::vector<Notification> waiting;

// Has the phone show a text after `delay` seconds, once (`repeats` 1) and with the icon's mark raised by `badge`.
void sendLocalNotification(int id, const std::string &text, int repeats, int delay, int badge);

void cancelAllLocalNotifications();

// The function that plans the reminders anew; the window calls it through `leaving` when the client leaves the
// foreground.
void onLeaving(std::function<void()> plan);
void leaving();
}
