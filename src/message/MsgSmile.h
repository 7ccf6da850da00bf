#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

// How close the player is to one of his cards.
struct IntimacyEntry
{
	int id = 0; // card
	int level = 0;
	bool isNew = false;
};

// What an intimacy level gives.
struct IntimacyBonus
{
	int unlockLevel = 0;
	int attribute = 0;
	int value = 0;
};

// Everything about the card that the intimacy screen shows.
struct IntimacyRecord
{
	int id = 0; // card
	int level = 0;
	int exp = 0;							// points towards the next level
	std::map<int, IntimacyBonus> valueForm; // the bonus of level L stands at L
};

// The cards that know the player, and the one that is shown.
struct MsgSmile
{
	// How many cards of a quality are new.
	int newCards(int quality) const;

	// The player has seen the cards of a quality.
	void updateNewNum(int quality);

	bool isFirst = true; // no list has arrived yet: its cards aren't new
	std::vector<IntimacyEntry> soldierList;
	std::optional<IntimacyRecord> curData;
};

// The card that is shown has risen, with the bonuses that this brought, a line each.
struct IntimacyRose
{
	int64_t levels = 0;
	std::string text;
};

// A gift has brought the card that is shown so many points.
struct IntimacyGained
{
	int points = 0;
};
