/*
 * Stacks two blocks of bonds from the bottom up and then fits the boards to them. form2 is written
 * first and so stands below form1; the height where one block ends is where the next begins, and
 * the last one sizes the boards.
 */
#include "Game/UI/TeamForm/UI_team_cooChange.h"

#include "Game/tables/Tables.h"
#include "message/MsgPlayer.h"
#include "platform/widget/TextLabel.h"

#include <ranges>

void UI_team_cooChange::create()
{
	PopUp::create();
	show("ui_team_cooChange");
	BondChanges changes = given<BondChanges>();
	constexpr float lowest = 10;
	float top = addBonds(changes.form2, "text2", lowest);
	fitBoards(addBonds(changes.form1, "text1", top));
}

// Writes the bonds from y on upwards, their heading above them, and gives where the next ones begin.
float UI_team_cooChange::addBonds(const std::vector<int> &ids, const char *heading, float y)
{
	constexpr float gap = 10;
	Widget &area = widget("listLayer"), &title = widget(heading);
	// A block without bonds hides its heading and hands y on unchanged, so it takes no room.
	title.visible = !ids.empty();
	if (ids.empty())
		return y;
	for (int id : ids)
		if (const TogetherCfg *bond = getTogetherCfg(id)) {
			auto &text = area.make<TextLabel>("", 25.0f);
			text.setOnPaper(true);
			text.setArea(area.size.width);
			text.setMarkup(Markup().color(rgb(0x00ff00)).plain(bond->name + " ").color(rgb(0x7d0000)).plain(bond->dsc));
			text.setBox({0, y, text.size.width, text.size.height});
			y += text.size.height + gap;
		}
	// From y = 10, one text 30 high brings y to 50, where the heading stands; a heading 25 high
	// then gives 50 + 25 + 20 = 95.
	title.setBox({0, y, title.size.width, title.size.height});
	return y + title.size.height + 2 * gap;
}

void UI_team_cooChange::fitBoards(float height)
{
	for (auto [board, rim] : {std::pair("cooChange", 140.0f), {"inner", 30.0f}, {"listLayer", 0.0f}})
		widget(board).resize({widget(board).size.width, height + rim});
}
