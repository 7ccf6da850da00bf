#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgTower.h"

// The tower: the floor that the player stands on, its guard, and what it gives. Whoever was higher up before can let
// the floors below be swept, or have them at once for gold. Clouds cover the way from one floor to the next.
class UI_fight_tower : public FullScreen
{
public:
	void create() override;

private:
	void refresh(const TowerStateRecord &state);
	void refreshOnly();
	void showFloor();
	void showRewards();
	void showChest();
	void showGuard();
	void showResets();
	void showSweep();
	void watchSweep();
	void passClouds();

	TowerStateRecord tower;
	bool chestWaits = false; // the next refresh offers the chest of the floor that was just cleared
	float scale = 1;		 // of the guard, by the window's height
	Ref<Node> highlight, clouds;
};
