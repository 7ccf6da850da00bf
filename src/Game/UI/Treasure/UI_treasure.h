#pragma once

#include "Game/objs/Treasure.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"

// The treasure bag: amulets, rings, and the crystals that refining takes.
class UI_treasure : public FullScreen
{
public:
	void create() override;

	// The tutorial points at the first treasure.
	Widget *getWidget(std::string_view widgetName) override;

private:
	void refreshTreasure();

	Rows<std::shared_ptr<Treasure>> treasures;
};
