#pragma once

#include "Game/UI/Boards/PopUp.h"

// The server's notices, one below the other, as they stood when it opened.
class UI_option_notice : public PopUp
{
public:
	void create() override;
};
