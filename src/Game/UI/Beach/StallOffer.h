#pragma once

#include "message/MsgBeach.h"

// What can be done at a stall, numbered as its keys know it.
enum class StallAction
{
	none,
	occupy,
	assist,
	extend,
	giveUp,
	leaveHelp,
};

// What the player is offered there: up to two keys side by side or one in the middle, and what he should know first.
struct StallOffer
{
	StallAction left = StallAction::none, middle = StallAction::none, right = StallAction::none;
	std::vector<std::string> tips; // one or two lines, with tags
};

// The offer for a stall, by the player's own one of that part of the market: he holds or helps at one, perhaps this.
StallOffer offerFor(const StallRecord &stall, const OwnStall &own);

// Whether the player's own one is this stall.
bool isSame(const StallRecord &stall, const OwnStall &own);
