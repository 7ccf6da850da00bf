#include "platform/native/Device.h"

#include "platform/base/Log.h"
#include "platform/native/Files.h"
#include "platform/native/Http.h"

#include <sys/utsname.h>
#include <sys/wait.h>
#include <unistd.h>

#include <random>

std::string Utils::getPhoneModel()
{
	utsname names;
	return uname(&names) == 0 ? std::string(names.sysname) + " " + names.machine : "desktop";
}

std::string Utils::getMacAddress()
{
	std::string path = VogFileUtils::getWritablePath() + "device";
	auto stored = VogFileUtils::loadOutputstreamToFile(path);
	std::string address = stored ? stored->s() : "";
	if (address.empty()) {
		std::random_device random;
		char text[18];
		// The second bit of the first byte says that the address was chosen, not built in.
		std::snprintf(text, sizeof text, "%02x:%02x:%02x:%02x:%02x:%02x", (random() & 0xFC) | 2, random() & 0xFF,
					  random() & 0xFF, random() & 0xFF, random() & 0xFF, random() & 0xFF);
		address = text;
		VogFileUtils::saveOutputstreamToFile(path, ByteWriter().s(address));
	}
	return address;
}

std::string Utils::getStandardTime(double seconds)
{
	auto whole = int64_t(std::clamp(seconds, 0.0, 1e9));
	char text[32];
	std::snprintf(text, sizeof text, "%02lld:%02d:%02d", (long long)(whole / 3600), int(whole / 60 % 60),
				  int(whole % 60));
	return text;
}

bool Utils::openUrlIn(const std::string &address)
{
	if (!isWebAddress(address)) {
		logLine("an address that isn't one of the web was not opened");
		return false;
	}
	// The browser becomes nobody's child, so that nobody has to wait for its end.
	pid_t child = fork();
	if (child == 0) {
		if (fork() == 0)
			execlp("xdg-open", "xdg-open", address.c_str(), static_cast<char *>(nullptr));
		_exit(0);
	}
	return child > 0 && waitpid(child, nullptr, 0) == child;
}
