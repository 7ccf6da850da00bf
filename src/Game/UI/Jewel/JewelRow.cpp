/*
 * Turns a jewel into the picture and texts of a list row, and offers its attribute line and growth
 * test separately.
 */
#include "Game/UI/Jewel/JewelRow.h"

#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/widget/Lookup.h"

std::string jewelValue(const Jewel &jewel, const std::string &joiner)
{
	return attributeLine(jewel.m_data->att.attribute, jewel.m_data->att.value, joiner);
}

// At its highest level a jewel is finished: 4 of 5 can grow, 5 of 5 cannot.
bool canGrow(const Jewel &jewel) { return jewel.m_data->level < jewel.m_data->maxlv; }

void fillJewelRow(Widget &row, const std::shared_ptr<Jewel> &jewel)
{
	fillObject(row, jewel, {.icon = "icon", .name = "name", .details = true});
	setText(row, "pos", wearerText(jewel->ownerPos));
	setText(row, "value", jewelValue(*jewel, ":"));
}
