#pragma once

#include "Game/UI/Boards/PopUp.h"

// What the player gets next for staying in the game, and how long it still takes. The answer to the claim closes it.
class UI_zaixianjiangli : public PopUp
{
public:
	void create() override;

private:
	void countDown();

	int leftTime = 0;
	int64_t lastSecond = 0;
};
