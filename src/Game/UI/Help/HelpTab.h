#pragma once

#include "Game/UI/Bars/FullScreen.h"

// One of the three tabs of the help centre: hints, daily tasks, and help for newcomers. Each is a screen of its own and
// takes the place of the others.
class HelpTab : public FullScreen
{
protected:
	void showTab(const std::string &layout);
};
