/*
 * Lays a board over the line-up that shows the cheer places and the bonds of the partners in the
 * main places. The constructor loads the layout, sets the taps and calls refresh, which reads
 * everything anew from the player; it has to be called again when the team or the level changes. A
 * place counts from 1 in widget names, from 0 in openAssistLevel and from firstPlace in the
 * line-up.
 */
#include "Game/UI/TeamForm/CheerTeam.h"

#include "engine/SoundManager.h"
#include "Game/Cons/Levels.h"
#include "Game/Cons/Looks.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/TeamForm/CardFacts.h"
#include "Game/UI/TeamForm/LineUpPage.h"
#include "Game/UI/TeamForm/Places.h"
#include "platform/widget/Lookup.h"

constexpr int firstPlace = 6; // of the cheer team in the line-up

CheerTeam::CheerTeam()
{
	takesEveryTouch = true;
	addColorBg(this);
	load("ui_team_assistView");
	onTap(*this, "close", [this] {
		SoundManager::playCloseFormEffect();
		remove();
	});
	// "assistSoldier_3" opens place 6 + 3 - 1 = 8 of the line-up.
	for (int place = 1; place <= int(openAssistLevel.size()); place++)
		onTap(*this, "assistSoldier_" + std::to_string(place), [place] { openPlace(firstPlace + place - 1); });
	refresh();
}

void CheerTeam::refresh()
{
	for (int place = 1; place <= int(openAssistLevel.size()); place++)
		showPlace(place);
	showBonds();
}

void CheerTeam::showPlace(int place)
{
	const std::string number = std::to_string(place);
	int openLevel = openAssistLevel[size_t(place) - 1];
	bool open = player().m_level >= openLevel;
	auto card = player().getCardByPos(firstPlace + place - 1);

	// The tap handler itself doesn't check the level, so a closed place must not take touches.
	widget(*this, "assistSoldier_" + number).setTouch(open);
	// The sign blinks only where a partner could be put now: the place is open and empty.
	blink(widget(*this, "addMark_" + number), open && !card);
	setText(*this, "openLevel_" + number, open ? "" : std::to_string(openLevel) + "级");
	setPicture(*this, "image" + number, card ? card->getIcon() : "UI_board/teamItem_gold.png");
	Widget &name = widget(*this, "name_" + number);
	name.setText(card ? card->getName() : "");
	if (card)
		name.setTextColor(qualityColor(card->getQuality()));
}

// ---- the bonds ----

static std::vector<NamedText> linesFor(const Card &card)
{
	auto bonds = bondsOf(card, wordColor(color_Words));
	for (NamedText &bond : bonds)
		bond.name += ":";
	if (bonds.empty())
		bonds.push_back({"该伙伴没有联携", "", wordColor(color_Grey), {}});
	return bonds;
}

void CheerTeam::showBonds()
{
	constexpr TextColumns columns{.name = 12, .text = 129, .width = 225, .bottom = 20, .gap = 5, .letters = 20};
	auto &list = widget<ListView>(*this, "listLayer");
	// Read before the list is cleared, and restored only after layOut, when the new rows have
	// their places. A refresh thus leaves the reader about where he was.
	float stood = list.percent();
	list.clear();
	list.setGap(5);
	list.setItemModel("ui_team_cooItem");
	for (size_t slot = 0; slot < openOpsLevel.size(); slot++) {
		auto card = player().getCardByPos(int(slot));
		// Skips places that are empty or not yet open, so rows don't correspond to slots.
		if (!card || player().m_level < openOpsLevel[slot])
			continue;
		Widget &scroll = list.appendModel();
		setText(scroll, "soldierName", card->getName());
		widget(scroll, "soldierName").setTextColor(qualityColor(card->getQuality()));
		float height = addNamedTexts(scroll, linesFor(*card), columns);
		scroll.resize({scroll.size.width, height + 68});
	}
	list.layOut();
	list.jumpToPercent(stood);
}
