#pragma once

#include "Game/UI/Boards/PopUp.h"

// Who the player is and what he has. Stamina and energy go on growing while it is open, and say when they are full.
class UI_playerInfo : public PopUp
{
public:
	void create() override;

private:
	void showMeters();
};
