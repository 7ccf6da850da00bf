/*
 * Lists a piece's attributes: the sent values if there are some, else the record's base values.
 */
#include "Game/objs/Equip.h"

std::vector<AttributeValue> Equip::getValue() const
{
	if (!m_value.empty())
		return m_value;
	std::vector<AttributeValue> values;
	for (const GrowingValue &value : m_data->baseData)
		values.push_back({value.attribute, value.base});
	return values;
}
