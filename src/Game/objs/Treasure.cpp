#include "Game/objs/Treasure.h"

std::vector<AttributeValue> Treasure::getValue() const
{
	if (!m_curdata.empty())
		return m_curdata;
	std::vector<AttributeValue> values;
	for (const GrowingValue &value : m_data->baseData)
		values.push_back({value.attribute, value.base});
	return values;
}

void Treasure::copy(const Treasure &news)
{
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
