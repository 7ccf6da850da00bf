#pragma once

#include "Game/UI/Boards/PopUp.h"

// A stage of an activity dungeon before the fight: attempts and what may drop. Opened with the server's `ActDunInfo`.
class ActDun_zhunbei : public PopUp
{
public:
	void create() override;
};

// The jewel dungeon before the fight: which damage brings how many golden eggs.
class UI_jewel_fightStart : public PopUp
{
public:
	void create() override;

private:
	void showTiers();
};
