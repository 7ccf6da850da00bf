#pragma once

#include "Game/objs/Treasure.h"
#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgEquip.h"

// A treasure on the jeweller's bench: one level at a time, for silver and essence. The server names each price. Opened
// with a `ShownObject`.
class UI_treasure_str : public FullScreen
{
public:
	void create() override;

private:
	void askPrice();
	void strengthen();
	void take(const TreasureCost &news);
	void strike(const Treasure &treasure);
	void showTreasure();
	void showCost();

	int guid = 0;
	std::optional<TreasureCost> cost; // of the next level
	bool striking = false;			  // the hammer is still on its way
};
