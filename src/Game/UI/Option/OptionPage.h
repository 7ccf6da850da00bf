#pragma once

#include "Game/UI/Boards/PopUp.h"

// A page that says what its layout says: help, invitation and sharing.
class OptionPage : public PopUp
{
public:
	void create() override;
};
