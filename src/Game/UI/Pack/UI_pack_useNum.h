#pragma once

#include "Game/objs/Item.h"
#include "Game/UI/Boards/CountPicker.h"
#include "Game/UI/Boards/PopUp.h"

// A stack of which more than one can be used now.
struct UsableItem
{
	std::shared_ptr<Item> data;
	int maxNum = 1;
};

// Asks how many of an item to use.
class UI_pack_useNum : public PopUp
{
public:
	void create() override;

private:
	CountPicker picker;
};

// Uses so many of a stack, with the sound of it.
void useItem(const Item &item, int count);
