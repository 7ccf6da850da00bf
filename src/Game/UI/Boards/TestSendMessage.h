#pragma once

#include "Game/UI/Boards/PopUp.h"

// Sends the server any request by its numbers. Only test builds have the key that opens it.
class TestSendMessage : public PopUp
{
public:
	void create() override;

private:
	int number(std::string_view field);
};
