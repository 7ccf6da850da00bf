#pragma once

#include "Game/objs/GameData.h"
#include "Game/UI/Boards/CountPicker.h"
#include "Game/UI/Boards/PopUp.h"

// What a board asks the player: how many of an object, at what price.
struct Quantity
{
	std::shared_ptr<GameData> object;
	CountPicker picker;
	std::function<int64_t(int count)> price; // of so many together
	std::function<void(int count)> buy;

	std::string title = {};	   // "" keeps "购买道具"
	std::string owned = {};	   // below the name
	bool rises = false;		   // says that each costs more than the one before
	std::string currency = {}; // before the price, such as "需要荣誉:"; "" for gold coins
};

// Asks how many to buy, shows the total on its key, and closes when the player has confirmed. Every shop has it under a
// name of its own:
//
//	open("UI_fightshop_buyNum", Quantity{.object = good, .picker = CountPicker(left), .price = ..., .buy = ...});
class QuantityBoard : public PopUp
{
public:
	void create() override;

private:
	void showPrice(int count);
	void sure();

	Quantity quantity;
};
