#pragma once

#include <string>

// What this build of the client is: its version, the store it is made for and the platform it runs on.
namespace config {
// Set once at the start; tests set it to stand for another edition.
struct Build
{
	std::string clientVersion = "1.2.0";
	std::string channelCode = "CGWVOG99";
	int platform = 3;
};
inline Build build;

// "1.2.0"
inline std::string getClientVersion() { return build.clientVersion; }

// The store's code; may be empty.
inline std::string getChannelCode() { return build.channelCode; }

// 1 iOS, 2 Android, 3 desktop.
inline int getGamePlamform() { return build.platform; }
}
