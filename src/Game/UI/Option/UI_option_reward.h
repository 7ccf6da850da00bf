#pragma once

#include "Game/UI/Boards/PopUp.h"

// Takes gift codes, one after another. The server says what each has brought.
class UI_option_reward : public PopUp
{
public:
	void create() override;
};
