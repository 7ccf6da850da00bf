#pragma once

#include "platform/base/Signal.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

// A value as it may stand in the query of an address: what would end or break it is escaped, the rest stays.
std::string addressValue(std::string_view value);

// Whether this is an address that the client may open: http or https, nothing else.
bool isWebAddress(const std::string &address);

// One GET request, made on the calling thread, which waits for its end: use it in the background only.
struct HttpGet
{
	std::string address;

	// Longer answers are a failure.
	int64_t longestBody = 4 << 20;

	// Seconds for the whole request, or 0 when only a silence of 10 s ends it (downloads).
	long timeLimit = 10;

	// Takes the answer piece by piece; false breaks the request off.
	std::function<bool(std::string_view piece)> onData;

	// Told now and then how many bytes have come, of how many (0 = unknown); false breaks the request off.
	std::function<bool(int64_t done, int64_t all)> onProgress;

	// Whether the server answered well and everything arrived.
	bool run() const;
};

namespace Utils {
// Asks for an address and hands the answer's body over on the main thread, or nothing after any failure.
void GetConnectByAddress(const std::string &address, const Owner &owner,
						 std::function<void(std::optional<std::string> body)> done);

// Asks for an address and forgets about it.
void sendDataByHttp(const std::string &address);

// Lets a test answer both instead of the network, until it sets nothing again.
void answerHttpWith(std::function<std::string(const std::string &address)> answer);
}
