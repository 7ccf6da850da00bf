#pragma once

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

// What a tap on a place leads to: whoever stands there, or the choice of somebody for it.
void openPlace(int slot);

// Opens the advance of a card and asks what it costs.
void openAdvance(int guid);
