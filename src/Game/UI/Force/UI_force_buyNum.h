#pragma once

#include "Game/UI/Boards/CountPicker.h"
#include "Game/UI/Boards/PopUp.h"

constexpr int attemptsADay = 20; // and as many more can be bought

struct PeakPurchase
{
	int itemNum = 0;  // that can still be bought today; below 0 any number
	int priceId = 10; // gold for each
};

// Asks how many more battles of the peak the player wants to buy.
class UI_force_buyNum : public PopUp
{
public:
	void create() override;

private:
	void sure();

	CountPicker picker;
};
