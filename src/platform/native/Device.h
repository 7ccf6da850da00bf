#pragma once

#include <cstdint>
#include <string>

// What the client asks of the phone, or of the computer that stands in for one.
namespace Utils {
// The kind of device, as servers are told it.
std::string getPhoneModel();

// An address that tells installations apart, in the form of a network address. It is made at random once: no real
// address leaves the device.
std::string getMacAddress();

// A length of time as "HH:MM:SS"; below 0 counts as 0, fractions are dropped.
std::string getStandardTime(double seconds);

// Opens a web address in the user's browser; anything but http and https is refused. No shell ever sees it.
bool openUrlIn(const std::string &address);
}
