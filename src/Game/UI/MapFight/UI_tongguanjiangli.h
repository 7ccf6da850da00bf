#pragma once

#include "Game/UI/Boards/PopUp.h"

// The chapter whose reward is looked at, the place that was tapped, and what to do when the reward is claimed.
struct ChapterReward
{
	int m_fubenId = 70000;
	Point m_beginPosition = {};
	std::function<void()> m_fun = {};
};

// What clearing a whole chapter earns, and the button that claims it.
class UI_tongguanjiangli : public PopUp
{
public:
	void create() override;

private:
	void showButton(const ChapterReward &reward);
};
