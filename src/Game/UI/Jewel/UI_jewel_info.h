#pragma once

#include "Game/UI/Boards/PopUp.h"

// One jewel: what it adds and to whom. The player's own on a partner can be changed, taken off and combined from here.
// Opened with a `ShownObject`.
class UI_jewel_info : public PopUp
{
public:
	void create() override;
};
