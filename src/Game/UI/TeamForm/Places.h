#pragma once

#include "Game/objs/Card.h"
#include "platform/widget/Widget.h"

// A place of the line-up: 0 to 5 in the team, 6 to 11 in the cheer team. `UI_team_soldierInfo` shows who stands there,
// `UI_team_assistList` who could.
struct LineUpPlace
{
	int cardPos = 0;
};

// A card of the player's own that a screen is about.
struct OwnCard
{
	int guid = 0;
};

// A kind of card, whoever owns one: `UI_team_cooView` shows its bonds.
struct CardKind
{
	int id = 0;
};

// A kind of card and the teams that are recommended for it, by the ids of their records.
struct RecommendedTeams
{
	int cardId = 0;
	std::vector<int> teams;
};

// The awakened form of a card flies out of its frame, and back in the end.
struct AwakenedCard
{
	std::shared_ptr<const Card> card;
	std::shared_ptr<Widget> cardBoard; // a copy of the frame
	Point pos;						   // where the frame stands in the window
	std::function<void()> callback;	   // shows the frame again
};

// What a tap on a place leads to: whoever stands there, or the choice of somebody for it.
void openPlace(int slot);

// Opens the advance of a card and asks what it costs.
void openAdvance(int guid);
