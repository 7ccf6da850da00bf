#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Communicate/MailRow.h"

// The letters about the player's stalls.
class UI_fight_beach_mail : public FullScreen
{
public:
	void create() override;

private:
	MailList mails;
};
