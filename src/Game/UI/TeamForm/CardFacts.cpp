/*
 * Writes what a card holds into widgets that are looked up by name under a given root, so any
 * layout with these names can use the functions. They keep no state of their own: a screen calls
 * them again after the card has changed. bondsOf, stoneCount and the picture lookups touch no
 * widget and leave the placing to the caller.
 */
#include "Game/UI/TeamForm/CardFacts.h"

#include "Game/Cons/Looks.h"
#include "Game/UI/Art/CardArt.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/BaseForm.h"
#include "platform/widget/Lookup.h"

void showCardName(Node &root, const Card &card)
{
	Widget &name = widget(root, "soldierName"), &advance = widget(root, "addNum");
	name.setText(card.getName());
	name.setTextColor(qualityColor(card.getQuality()));
	advance.setText(card.m_addLevel > 0 ? "+" + std::to_string(card.m_addLevel) : "");
	// Comes after both texts are set, since their widths decide the place. Without an advance the
	// gap is 0 too, so the name alone is centred.
	centreTogether(name, advance, card.m_addLevel > 0 ? 5 : 0);
}

void showCardStats(Node &root, const Card &card)
{
	CardStats stats = card.getCurData();
	setNumber(root, "value_life", stats[0]);
	setNumber(root, "value_attack", stats[1]);
	setNumber(root, "value_defence", stats[2]);
}

void showCardBoard(Node &root, const Card &card)
{
	constexpr float feet = 70; // above the frame's lower edge
	Widget &board = widget(root, "cardBoard");
	board.setPicture(cardFrame(card));
	setPicture(board, "soldierMark", gradeLetter(card));
	// The feet are counted from the board's middle: a frame 400 high gives 70 - 200 = -130.
	showCardArt(board, card, {.feet = {0, feet - board.size.height / 2}, .badge = false});
}

void showRole(Widget &badge, const Card &card)
{
	size_t role = size_t(card.m_data->roletype);
	// Role 0 has no badge. A negative role becomes a huge number in size_t and fails the upper
	// bound, so it can't index the table.
	badge.visible = role > 0 && role < CardType_Res.size();
	if (badge.visible)
		badge.setPicture(CardType_Res[role]);
}

void fillCardRow(Widget &row, const std::shared_ptr<Card> &card)
{
	IconItem icon(card);
	icon.ResetWidget(widget(row, "icon"));
	icon.ResetWidgetForName(widget(row, "soldierName"), 0, card->m_addLevel);
	setText(row, "soldierLevel", "等级：" + std::to_string(card->m_level));
	setPicture(row, "mark", gradeLetter(*card));
	onTap(row, "icon", [card] { open("UI_team_soldierShow", ShownObject{card, true}); });
}

std::vector<NamedText> bondsOf(const Card &card, Color lit)
{
	std::vector<NamedText> bonds;
	for (size_t i = 0; i < card.m_data->jiban.size(); i++) {
		const BondRow &bond = card.m_data->jiban[i];
		// m_cooperation may be shorter than the list of bonds; a bond without an entry counts as
		// inactive.
		bool isLit = i < card.m_cooperation.size() && card.m_cooperation[i] == 1;
		bonds.push_back(
			{bond.name, bond.text, isLit ? lit : wordColor(color_Grey), wordColor(isLit ? color_Words : color_Grey)});
	}
	return bonds;
}

std::string stoneCount(int held, int needed)
{
	std::string count = std::to_string(held);
	// 3 of 10 makes the 3 red and turns back to white for the rest; 10 of 10 stays plain.
	if (held < needed)
		count = "[c 0xFF0000]" + count + "[c 0xFFFFFF]";
	return "魂石数量(" + count + "/" + std::to_string(needed) + ")";
}

// Both picture tables are read one entry further than the quality: quality 0 takes entry 1.
const std::string &gradeLetter(const Card &card) { return wordsResPath[size_t(card.getQuality()) + 1]; }
const std::string &cardFrame(const Card &card) { return cardResPath[size_t(card.getQuality()) + 1]; }
