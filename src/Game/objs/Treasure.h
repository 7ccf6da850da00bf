#pragma once

#include "Game/objs/GameData.h"
#include "Game/objs/RewardTriple.h"

#include <optional>

// A treasure: an amulet or a ring, which can be strengthened and refined, or the crystal that refining uses up.
class Treasure : public TableObject<TreasureCfg, TYPE_TREASURE>
{
public:
	// What it adds to its wearer.
	std::vector<AttributeValue> getValue() const { return sentOrBase(m_curdata, m_data->baseData); }

	// What refining adds at this level, one below and one above. Nothing outside the levels 0 to 10, and nothing for
	// treasures that can't be refined.
	std::optional<AttributeValue> getRefineInfo() const { return refineBonus(m_refine_level); }
	std::optional<AttributeValue> getPrevRefineInfo() const { return refineBonus(m_refine_level - 1); }
	std::optional<AttributeValue> getNextRefineInfo() const { return refineBonus(m_refine_level + 1); }

	// Whether it can be used up to refine others: it is neither worn nor improved.
	bool isMaterial() const { return ownerPos < 0 && m_level <= 1 && m_refine_level <= 0; }

	// Takes over what the server says about this treasure.
	void copy(const Treasure &news);

	int m_level = 0;
	int ownerPos = -1; // line-up slot of its wearer, -1 in the bag
	std::vector<int> lockValue;
	int m_refine_level = -1;
	Rewards refineItem; // what the next refining costs; empty when there is none
	std::vector<AttributeValue> m_curdata;

private:
	std::optional<AttributeValue> refineBonus(int level) const;
};
