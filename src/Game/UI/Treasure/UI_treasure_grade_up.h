#pragma once

#include "Game/objs/Treasure.h"
#include "Game/UI/Bars/FullScreen.h"

// Refining: the treasure as it is and as it will be, side by side, and what that takes. Opened with a `ShownObject`.
class UI_treasure_grade_up : public FullScreen
{
public:
	void create() override;
	void free() override; // the board of the last success goes, too

private:
	void showTreasure();

	int guid = 0;
};

// Goes there and tells whether it did. A treasure that can't be refined any further says so instead.
bool openRefining(const std::shared_ptr<Treasure> &treasure);
