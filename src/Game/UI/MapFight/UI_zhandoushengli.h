#pragma once

#include "Game/UI/MapFight/ResultScreen.h"

// A stage was won: the experience rises from where it stood before the battle, and the rewards lie below. Opened with a
// `StageVictory`.
class UI_zhandoushengli : public ResultScreen
{
public:
	void create() override;

private:
	void addWinners();
	void raiseExperience(int lastLevel, double lastExp);
	void fillBar(double from, double to, std::function<void()> done = {});

	float titleAbove = 30; // the board
};
