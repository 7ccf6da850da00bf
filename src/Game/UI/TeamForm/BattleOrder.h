#pragma once

#include "Game/objs/Card.h"
#include "platform/widget/Widget.h"

// The boards on which partners stand before a battle ("ui_team_formation").

// A partner in his frame, to be put on a board.
std::shared_ptr<Widget> standingPartner(const Card &card);

// Where he stands in what holds the board: a little higher, since its lower edge tells who he is.
Point standOn(const Widget &board);

// Tells who stands on a board; nobody without a card.
void nameStand(Widget &board, const Card *card);
