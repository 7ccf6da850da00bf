#pragma once

#include "Game/UI/Boards/PopUp.h"

// Another player who was met on the way: to be fought, avoided, or left standing. Opened with an `ExploreOpponent`.
class UI_discover_pvp : public PopUp
{
public:
	void create() override;
};
