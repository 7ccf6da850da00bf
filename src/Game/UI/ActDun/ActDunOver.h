#pragma once

#include "Game/UI/MapFight/ResultScreen.h"

// What a fight in an activity dungeon came to, and what it brought. Opened with an `ActDunFailed`.
class ActDunOver : public ResultScreen
{
public:
	void create() override;
};
