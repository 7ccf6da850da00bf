/*
 * Updates a treasure from a newer copy and looks up the refining bonus by kind and quality.
 */
#include "Game/objs/Treasure.h"

void Treasure::copy(const Treasure &news)
{
	// The assignment replaces the whole object, so the locks held here are set aside and put back.
	auto locks = std::move(lockValue);
	*this = news;
	lockValue = std::move(locks);
}

std::optional<AttributeValue> Treasure::refineBonus(int level) const
{
	constexpr int amulet = 4, ring = 5;
	const TreasureRefineCfg *bonus = getTreasureRefineCfg(level);
	bool blue = m_data->quality == Quality_A, purple = m_data->quality == Quality_S;
	if (bonus && m_data->posType == amulet && (blue || purple))
		return blue ? bonus->defense_blue : bonus->defense_purple;
	if (bonus && m_data->posType == ring && (blue || purple))
		return blue ? bonus->ring_blue : bonus->ring_purple;
	return {};
}
