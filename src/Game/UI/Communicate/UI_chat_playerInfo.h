#pragma once

#include "Game/UI/Boards/PopUp.h"

// Who said something: a friend to be, or somebody to talk to alone. Opened with his line.
class UI_chat_playerInfo : public PopUp
{
public:
	void create() override;
};
