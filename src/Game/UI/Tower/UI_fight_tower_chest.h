#pragma once

#include "Game/objs/RewardTriple.h"
#include "Game/UI/Boards/PopUp.h"

// What a chest of the tower holds.
struct ShownChest
{
	Rewards item;
	bool isGet = false;			// it is the player's now; else he only looks
	Point m_beginPosition = {}; // where the chest stands in the window
};

// The player has taken the chest, and climbs on.
struct ChestCollected
{
};

// The open chest grows out of the one that stands in the tower.
class UI_fight_tower_chest : public PopUp
{
public:
	void create() override;
	void free() override;

private:
	ShownChest chest;
};
