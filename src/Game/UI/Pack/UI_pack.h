#pragma once

#include "Game/objs/Item.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"

// The bag: every stack of items that the player owns, with a button for those that can be used.
class UI_pack : public FullScreen
{
public:
	void create() override;

private:
	void refreshItem();

	Rows<std::shared_ptr<Item>> items;
};

// Shows a stack in a row that has a picture, a name, a count and a description for it.
void showStack(Widget &row, const std::shared_ptr<Item> &item);
