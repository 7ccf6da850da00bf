#pragma once

#include "message/Request.h"

#include <string>

// What several screens ask the server for.

// The recharge screen, which opens with the answer.
void requestRecharge();

// Another player's line-up, which opens with the answer.
void viewLineup(int playerId);

// The evening's boss: the entrance, or the fight itself while it is on.
void requestWorldBoss();

// The training of the line-up's first partner.
void requestTrainingArts();

// What the player does on an event's page: the page's own number for it, and what it needs.
Request eventAction(const std::string &eventId, int operation);
template <typename... Numbers> void sendEventAction(const std::string &eventId, int operation, Numbers... numbers)
{
	Request action = eventAction(eventId, operation);
	(action.i(numbers), ...);
	action.send();
}
