#pragma once

#include "Game/objs/Jewel.h"
#include "Game/UI/Boards/PopUp.h"

// Three jewels become one of the next level, and that one is shown next, to go on from there. Opened with a
// `ShownObject`.
class UI_jewel_str : public PopUp
{
public:
	void create() override;

private:
	void showJewel();

	Jewel jewel; // as it is told; the bag's own may have been used up
};
