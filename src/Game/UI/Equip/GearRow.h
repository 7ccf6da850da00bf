#pragma once

#include "Game/objs/Equip.h"

class Node;
class Widget;

// What lists show of an owned piece of equipment, treasure or partner.
struct GearFacts
{
	int level = 0;
	int place = -1; // of its wearer in the line-up, -1 in the bag
	std::vector<AttributeValue> adds;
	int refined = -1; // how often a treasure was refined, -1 when it can't be
};
GearFacts factsOf(const GameData &gear);

// Fills "ui_equip_item": a piece of equipment or a treasure with its values, each written as name, joiner and number. A
// tap on its picture tells more.
void fillGearRow(Widget &row, const std::shared_ptr<GameData> &gear, const std::string &joiner);

// Shows a piece of equipment large: its plate, name, rank and stars. The name's label is the one that the layout has.
void showEquip(Node &screen, const Equip &equip, const std::string &nameLabel);

// Shows in a corner of a picture how often the treasure was refined.
void showRefined(Widget &row, const GearFacts &facts);
