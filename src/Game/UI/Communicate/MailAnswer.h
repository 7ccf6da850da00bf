#pragma once

#include "Game/UI/Boards/PopUp.h"

// Who gets the answer, by his player id.
struct WhomToAnswer
{
	int player = 0;
};

// A sheet for an answer to somebody who has left a word. Opened with a `WhomToAnswer`.
class MailAnswer : public PopUp
{
public:
	void create() override;

private:
	void send(const WhomToAnswer &whom);
};
