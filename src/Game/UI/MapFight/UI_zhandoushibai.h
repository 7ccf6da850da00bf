#pragma once

#include "Game/UI/MapFight/ResultScreen.h"

// A battle was lost: what the server says about it, and four ways to grow stronger. Opened with a `Defeat`.
class UI_zhandoushibai : public ResultScreen
{
public:
	void create() override;

protected:
	void showDefeat(const std::string &layout); // with the four ways

private:
	void addShortcuts();
	void leaveFor(const std::function<void()> &go);
};
