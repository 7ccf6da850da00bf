#include "Game/UI/TeamForm/CardFacts.h"

#include "Game/Cons/Looks.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/widget/Lookup.h"

void showCardName(Node &root, const Card &card, float middle)
{
	constexpr float gap = 5;
	Widget &name = widget(root, "soldierName"), &advance = widget(root, "addNum");
	name.setText(card.getName());
	name.setTextColor(qualityColor(card.getQuality()));
	advance.setText(card.m_addLevel > 0 ? "+" + std::to_string(card.m_addLevel) : "");
	float width = name.size.width + (card.m_addLevel > 0 ? gap + advance.size.width : 0);
	name.at.x += middle - width / 2 - name.box().x;
	advance.at.x += name.box().x + name.size.width + gap - advance.box().x;
}

void showCardStats(Node &root, const Card &card)
{
	CardStats stats = card.getCurData();
	setNumber(root, "value_life", stats[0]);
	setNumber(root, "value_attack", stats[1]);
	setNumber(root, "value_defence", stats[2]);
}

const std::string &gradeLetter(const Card &card) { return wordsResPath[size_t(card.getQuality()) + 1]; }
