#pragma once

// What some screens are opened with, for those who open them from elsewhere.

// The tab to show first, counted from 0.
struct FirstTab
{
	int tab = 0;
};

// The page of the line-up to show first; 0 leaves it to the screen.
struct TeamPage
{
	int turnWhere = 0;
};

// A place on a partner of the line-up that is to be filled: `UI_equip_change` lists what fits there.
struct GearPlace
{
	int stationId = 0; // the partner's place in the line-up
	int posType = 0;   // 0 helmet, 1 clothes, 2 weapon, 3 gauntlets, 4 amulet, 5 ring
};

// What the kiln takes, numbered as its tabs and its requests.
enum class KilnGoods
{
	partners,
	equipment,
	treasures
};

// The kiln's list of what can be melted down, or, for a rebirth, set back to its beginning.
struct KilnChoice
{
	KilnGoods goods = KilnGoods::partners;
	bool rebirth = false;
};

// A soul stone, or another piece: `UI_team_dropView` shows where it is found.
struct DropsOf
{
	int pieceId = 0;
};
