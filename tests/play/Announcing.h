#pragma once

#include "message/Account.h"
#include "message/UIMessage.h"

// Lets the strip of announcements say something all the time: what it covers is seen in every picture. To be called
// each frame.
inline void keepAnnouncing()
{
	auto &waiting = account<UIMessage>().systemRadio;
	if (waiting.empty())
		waiting.emplace_back().words = "恭喜星河下的小渔夫在码头招募到SS级伙伴，灯火一下子亮了半条街！";
}
