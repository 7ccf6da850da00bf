#pragma once

#include "Game/objs/GameData.h"

// A piece of equipment: a helmet, clothes, a weapon or gauntlets. It grows by being strengthened and belongs to a set.
class Equip : public TableObject<GearCfg, TYPE_EQUIP>
{
public:
	// What it adds to its wearer.
	std::vector<AttributeValue> getValue() const { return sentOrBase(m_value, m_data->baseData); }

	// Takes over what the server says about this piece.
	void copy(const Equip &news) { *this = news; }

	int m_level = 1;
	int ownerPos = -1;				// line-up slot of its wearer, -1 in the bag
	int curMoney = 0;				// silver that the next strengthening costs
	std::array<bool, 4> gearsets{}; // which pieces of its set are there, in the set's order
	std::vector<AttributeValue> m_value;
};
