#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Communicate/MailRow.h"

// The player's mails: all of them, those about battles, friends, and the harbour's notices. Each list is asked for when
// its tab is chosen.
class UI_mail : public FullScreen
{
public:
	void create() override;

private:
	MailList mails;
	Tabs tabs;
};
