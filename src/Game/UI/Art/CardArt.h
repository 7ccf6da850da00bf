#pragma once

#include "Game/objs/Card.h"
#include "platform/scene/Node.h"

#include <optional>

// How a partner stands on a screen or in a frame.
struct CardArt
{
	float scale = 1;
	Point feet = {};   // where they are in the holder
	int movement = 1;  // 0 rests, 1 greets once and then rests
	bool badge = true; // the mark of the role, to the left of the figure
	Point badgeAt = {-150, 290};
};

// Shows a card as a figure in what it wears, in place of the one that the holder showed before.
Node &showCardArt(Node &holder, const Card &card, const CardArt &look = {});

// The same for a card that nobody here owns, in its own clothes or a costume.
Node &showCardArt(Node &holder, int cardId, const CardArt &look = {}, int costume = 0);
