/*
 * Reduces equipment, treasures and partners to common facts and draws them into list rows.
 * fillGearRow takes these facts from factsOf and passes them to showRefined; other lists can use
 * the two on their own.
 */
#include "Game/UI/Equip/GearRow.h"

#include "Game/Cons/Looks.h"
#include "Game/objs/Card.h"
#include "Game/objs/Treasure.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/widget/Lookup.h"

// The runtime type decides which fields are read. Partners bring no values, and an unknown type
// gets the defaults: level 0, place -1, not refinable.
GearFacts factsOf(const GameData &gear)
{
	if (auto *equip = dynamic_cast<const Equip *>(&gear))
		return {equip->m_level, equip->ownerPos, equip->getValue()};
	if (auto *treasure = dynamic_cast<const Treasure *>(&gear)) {
		bool canBeRefined = treasure->getRefineInfo().has_value();
		return {treasure->m_level, treasure->ownerPos, treasure->getValue(),
				canBeRefined ? treasure->m_refine_level : -1};
	}
	if (auto *card = dynamic_cast<const Card *>(&gear))
		return {card->m_level, card->m_pos, {}};
	return {};
}

void showEquip(Node &screen, const Equip &equip, const std::string &nameLabel)
{
	constexpr int mostStars = 5;
	showPlate(widget(screen, "soldierImage"), equip, equip.m_data->image_path);
	Widget &name = widget(screen, nameLabel);
	IconItem(std::make_shared<Equip>(equip)).ResetWidgetForName(name);
	setText(screen, "rank", "品级" + std::to_string(equip.m_data->rank));
	// Stars fill from the highest number down, two more than the quality: quality 1 gives star >
	// 2, so star3 to star5 show. From quality 3 on all five do.
	for (int star = 1; star <= mostStars; star++)
		setVisible(screen, "star" + std::to_string(star), star > mostStars - equip.getQuality() - 2);
}

void showRefined(Widget &row, const GearFacts &facts)
{
	// A treasure refined 0 times still shows its number; only -1 hides the label.
	setVisible(row, "label_refine_level", facts.refined >= 0);
	setNumber(row, "label_refine_level", facts.refined);
}

void fillGearRow(Widget &row, const std::shared_ptr<GameData> &gear, const std::string &joiner)
{
	GearFacts facts = factsOf(*gear);
	IconItem icon(gear);
	icon.ResetWidget(widget(row, "icon"));
	icon.addShowInfo(widget(row, "icon"));
	icon.ResetWidgetForName(widget(row, "itemInfo"));
	setPicture(row, "mark", wordsResPath[size_t(gear->getQuality()) + 1]);
	setText(row, "level", "LV:" + std::to_string(facts.level));
	setText(row, "itemOwenr", wearerText(facts.place));
	showRefined(row, facts);
	bool isCrowded = std::ranges::count_if(facts.adds, [](const AttributeValue &add) { return add.value > 0; }) > 2;
	showValues(widget(row, "itemDescrib"), facts.adds, joiner, isCrowded ? 26 : 30);
}
