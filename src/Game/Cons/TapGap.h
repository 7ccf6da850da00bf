#pragma once

#include "platform/base/Clock.h"

#include <optional>

// Keeps a hurried finger from asking the server twice: a tap counts only so many whole seconds after the last one that
// did.
//
//	if (taps.counts(2))
//		request(...).send();
class TapGap
{
public:
	bool counts(int seconds)
	{
		int64_t now = Clock::steadySeconds();
		if (last && now < *last + seconds)
			return false;
		last = now;
		return true;
	}

private:
	std::optional<int64_t> last;
};
