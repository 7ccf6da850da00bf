#pragma once

#include "Game/UI/BaseForm.h"
#include "message/Request.h"

// On the screens before a fight: while the exploration goes on by itself, the fight begins after so many seconds
// without a tap, and the screen's keys don't answer. If the server turns it down, the player takes over.
void fightAlone(BaseForm &screen, float seconds, const Request &fight);

void onTapByHand(BaseForm &screen, std::string_view key, std::function<void()> function);

// Asks whether the player really gives the fight up.
void offerToGiveUp(std::function<void()> giveUp);
