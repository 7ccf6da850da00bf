#pragma once

#include "Game/objs/GrabTarget.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"

// Treasures of which the player has a fragment: what is missing can be taken from others, what is whole is put
// together. A truce keeps his own fragments safe.
class UI_grab : public FullScreen
{
public:
	void create() override;

private:
	void refresh();
	void showTreasures(const char *place, const std::vector<GrabTarget> &targets);
	void updateFreeTime(int64_t seconds);
	void freeFight();

	Tabs tabs;
	Ref<Widget> guideDeco; // the cell of the first amulet, for the tutorial
};
