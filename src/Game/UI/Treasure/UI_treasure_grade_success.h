#pragma once

#include "Game/UI/Boards/PopUp.h"

// A treasure was refined: it drops in with what that has added. Opened with a `ShownObject`; a tap leads back.
class UI_treasure_grade_success : public PopUp
{
public:
	void create() override;
};
