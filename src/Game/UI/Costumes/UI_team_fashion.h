#pragma once

#include "Game/UI/Bars/FullScreen.h"

class Card;
class LookStrip;

// A partner tries on his costumes on a small stage. What stands in the light can be worn, or bought for good. Opened
// with an `OwnCard`.
class UI_team_fashion : public FullScreen
{
public:
	void create() override;

private:
	void addLooks(const Card &card);
	void openCurtains();
	void updateCurInfo();

	int guid = 0;
	std::vector<int> costumes; // the first is 0: the partner's own look
	LookStrip *looks = nullptr;
};
