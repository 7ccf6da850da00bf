#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "Game/tables/Tables.h"

// What several screens work out from the tables in the same way.

// The name of an art's level (both from 1), empty where the art has no name for it.
std::string SpitNameData(int art, int level);

// The body that a card shows: its costume's, else its own; awakened always its own second one. Empty without a record.
std::string cardBody(int cardId, int costumeId, bool awakened = false);
// The icon that a card shows: its costume's, else its own.
std::string cardIcon(int cardId, int costumeId);

// A number as players read it: whole numbers without a point, others with the digits that they need.
std::string numberText(double value);
// An attribute's value in its form: 0 as it stands, 1 hundredths of a percent. Other forms give no text.
std::string valueExchange(double value, int form = 0);
// Name, joiner and value ("攻击" "：" "24"); empty for attribute 0 and unknown ones.
std::string attributeLine(int attribute, double value, const std::string &joiner);

// What `count` more units cost when `bought` were bought today: past the end every unit costs the last price.
int64_t ladderTotal(const ShopCfg &ladder, int bought, int count);
// What the next unit costs.
int ladderPrice(const ShopCfg &ladder, int bought);

// How many pieces make one, by what they make and its quality; 0 when they make nothing.
int piecesNeeded(int pieceType, int quality);

struct TalentRow
{
	const DowerSkillData *talent;
	int openLevel; // the advance level that opens it
	bool locked;
};
// A card's talents in the order in which advancing opens them.
std::vector<TalentRow> talentRows(const CardCfg &card, int advance);

// The intimacy that fills a card's level; 0 where the table has no row.
int favorNeeded(int level, int quality);

// The featured cards in the order in which the player sees them. The camp that the player's core card leads comes
// first; the order stays until another core card is told.
class HotCardOrder
{
public:
	void setCoreCard(int cardId);
	void setTobanTeam();
	void setSefuTeam();
	void setHokuTeam();

	int count() const;
	// The entry of a row, from 0.
	HotCardCfg at(int row) const;

private:
	std::array<int, 3> camps{0, 1, 2};
	bool campsNamed = false;
};
HotCardOrder &hotShowCard();
