#pragma once

#include "Game/UI/Boards/PopUp.h"

// What the player's worshippers left him, to be claimed; opened with `Worshipped`.
class UI_family_mobai : public PopUp
{
public:
	void create() override;
};
