/*
 * Fills the parts that the treasure screens share, on whatever node it is given, by widget name.
 * showTreasure writes plate, name, story and present values itself, then leaves the locked values
 * to showLocked and the partners to showBonds. It keeps no state.
 */
#include "Game/UI/Treasure/TreasureSheet.h"

#include "Game/Cons/Looks.h"
#include "Game/objs/Treasure.h"
#include "Game/tables/Rules.h"
#include "Game/UI/Art/GearArt.h"
#include "Game/UI/Art/IconItem.h"
#include "platform/widget/ListView.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/TextLabel.h"

constexpr float lineStep = 25;

// What a higher level unlocks is grey until then.
static void showLocked(Node &screen, const Treasure &treasure)
{
	Lines lines(widget(screen, "lockedItem"), lineStep);
	for (const LockedValue &value : treasure.m_data->lockData) {
		// Entries without a positive value take no line, so no gap is left for them.
		if (value.value <= 0)
			continue;
		std::string text = attributeLine(value.attribute, value.value, "+");
		Widget &line = lines.add();
		// The unlock level itself counts as reached: a value for level 20 is grey at 19 and in its
		// usual colour at 20.
		if (treasure.m_level < value.unlockLevel) {
			text += "(" + std::to_string(value.unlockLevel) + "级解锁)";
			line.setTextColor(wordColor(color_Grey));
		}
		line.setText(text);
	}
}

static void fillBond(Widget &board, const TreasureBond &bond)
{
	const CardCfg &card = recordOrEmpty<CardCfg>(bond.cardId);
	setText(board, "cooName", bond.name);
	setPicture(board, "icon", card.icon_path);
	setText(board, "name", card.name);
	widget(board, "name").setTextColor(qualityColor(card.quality));
	setText(board, "valueNum", card.name + bond.text);
}

static void showBonds(Node &screen, const std::vector<TreasureBond> &bonds)
{
	Widget &board = widget(screen, "cooBoard");
	if (bonds.empty()) {
		board.removeChildren();
		board.setPicture("skin/row"); // the tray has a niche for a face
		auto &notice = board.make<TextLabel>("该宝物没有联携", 25.0f, wordColor(color_Words));
		notice.at = {board.size.width / 2, board.size.height / 2};
		return;
	}
	auto &list = widget<ListView>(screen, "infoScroll");
	// The board is both the model for the clones and the row of the first bond, so three bonds
	// need two clones, for indices 1 and 2.
	for (size_t i = 1; i < bonds.size(); i++)
		fillBond(list.append(board.clone()), bonds[i]);
	fillBond(board, bonds[0]);
}

void showTreasure(Node &screen, const Treasure &treasure)
{
	showPlate(widget(screen, "soldierImage"), treasure, treasure.m_data->image_path);
	setText(screen, "decoName", treasure.getName());
	widget(screen, "decoName").setTextColor(qualityColor(treasure.getQuality()));
	setText(screen, "textInfo", treasure.getDesc());
	showValues(widget(screen, "valueItem"), treasure.getValue(), "+", lineStep);
	showLocked(screen, treasure);
	showBonds(screen, treasure.m_data->cooData);
	// Comes last, when the rows are in place and the list has its full length.
	widget<ListView>(screen, "infoScroll").jumpToTop();
}
