#pragma once

#include "Game/objs/GameData.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Rows.h"

#include <set>

// What can go into the kiln: partners, equipment or treasures. Any number are melted down, one is reborn. What is
// chosen and confirmed goes to `UI_resolve`. Opened with a `KilnChoice`.
class UI_resolve_list : public FullScreen
{
public:
	void create() override;

private:
	using Thing = std::shared_ptr<GameData>;

	void changed(KilnGoods goods);
	void refresh();
	void redraw();
	void fill(Widget &row, const Thing &thing) const;
	void wireFilters();
	void chooseGrade(int grade, bool isChosen);
	void choose(const Thing &thing);
	std::vector<Thing> chosenThings() const;
	void finish() const;

	KilnChoice choice;
	Tabs tabs;
	Rows<Thing> list;
	std::set<int> chosen; // guids
	std::set<KilnGoods> seen;
};
