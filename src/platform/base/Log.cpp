/*
 * Writes lines to the error stream and counts them. `logOnce` remembers each text it was given,
 * behind a lock, as threads call it too.
 */
#include "platform/base/Log.h"

#include <atomic>
#include <cstdio>
#include <mutex>
#include <unordered_set>

static std::atomic<int> written = 0;

void logLine(std::string_view text)
{
	written++;
	std::fprintf(stderr, "%.*s\n", int(text.size()), text.data());
}

void logOnce(const std::string &text)
{
	static std::mutex lock;
	static std::unordered_set<std::string> told;
	std::lock_guard guard(lock);
	if (told.insert(text).second)
		logLine(text);
}

int loggedLines() { return written; }
