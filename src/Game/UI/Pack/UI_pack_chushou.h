#pragma once

#include "Game/objs/Item.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"

#include <set>

// Items for sale: a tap on a row marks the whole stack, the till adds up what it brings.
class UI_pack_chushou : public FullScreen
{
public:
	void create() override;

private:
	void fill(Widget &row, const std::shared_ptr<Item> &item);
	void refreshList();
	void mark(const Item &item);
	void addUp();
	void sell() const;

	Rows<std::shared_ptr<Item>> goods;
	std::set<int> marked; // guids
};
