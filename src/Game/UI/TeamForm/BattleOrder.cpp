/*
 * Makes a partner's figure for a formation board, finds the point for it and labels the board. The
 * point counts in the board's parent, so the figure is added beside the board, not into it.
 */
#include "Game/UI/TeamForm/BattleOrder.h"

#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"

std::shared_ptr<Widget> standingPartner(const Card &card)
{
	auto item = MyGui::createGui("ui_team_cardItem");
	item->anchor = {0.5f, 0.5f};
	setPicture(*item, "cardImage", cardFrame(card));
	showCardArt(widget(*item, "cardImage"), card, {.scale = 0.5f, .feet = {0, -60}, .badge = false});
	showRole(widget(*item, "cardType"), card);
	return item;
}

Point standOn(const Widget &board)
{
	constexpr float higher = 28;
	Rect place = board.box();
	// A board at {100, 50}, 120 wide and 160 high, gives {160, 158}.
	return {place.x + place.width / 2, place.y + place.height / 2 + higher};
}

void nameStand(Widget &board, const Card *card)
{
	// Done before the early return, so that a board whose partner has left doesn't keep his name.
	for (const char *label : {"level", "name"})
		setVisible(board, label, card != nullptr);
	if (!card)
		return;
	setText(board, "level", "LV." + std::to_string(card->m_level));
	Markup name;
	name.color(qualityColor(card->getQuality())).plain(card->getName());
	if (card->m_addLevel > 0)
		name.color(rgb(0x00ff00)).plain(" +" + std::to_string(card->m_addLevel));
	widget(board, "name").setMarkup(name);
}
