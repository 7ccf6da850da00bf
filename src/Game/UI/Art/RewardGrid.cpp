/*
 * Lays out rewards as a grid, a strip or a fixed row of pictures, and leaves the content of the
 * cells to IconItem and fillObject. The number of rewards decides how many stand in a row, and
 * with that the row's layout and the size of the board around it.
 */
#include "Game/UI/Art/RewardGrid.h"

#include "Game/UI/Art/AddArmature.h"
#include "platform/widget/ListView.h"
#include "platform/widget/Lookup.h"

// Four stand in a row; five do, too, rather than one of them below the others.
static size_t perRow(size_t rewards) { return rewards == 5 ? 5 : 4; }

std::string pickLayout(size_t rewards, const std::vector<std::string> &layouts)
{
	// Rounds up to whole rows: 6 rewards give (6 + 3) / 4 = 2 and the second layout, 5 give one
	// row and the first. None count as one row. The list of layouts must not be empty.
	size_t rows = rewards == 0 ? 1 : (rewards + perRow(rewards) - 1) / perRow(rewards);
	return layouts[std::min(rows, layouts.size()) - 1];
}

void fillReward(Widget &cell, const std::shared_ptr<GameData> &reward, RewardCount count)
{
	IconItem icon(reward);
	icon.ResetWidget(widget(cell, "itemPic"));
	icon.ResetWidgetForName(widget(cell, "name"));
	if (count == RewardCount::brief)
		icon.ResetWidgetForNum(widget(cell, "itemNum"));
	else
		setText(cell, "itemNum", count == RewardCount::full ? std::to_string(reward->m_num) : "");
	cell.visible = true;
}

static bool isCurrency(int kind)
{
	return kind == TYPE_GOLD || kind == TYPE_PGOLD || kind == TYPE_EXP || kind == TYPE_EXPP;
}

void fillRewardStrip(ListView &strip, const ShownRewards &rewards, const std::string &cell,
					 const ObjectWidgets &widgets)
{
	strip.clear();
	strip.setItemModel(cell);
	for (auto &reward : rewards)
		fillObject(strip.appendModel(), reward, widgets);
}

void centerStrip(ListView &strip)
{
	// Starting at minus one gap leaves n - 1 gaps for n items: three of 100 with a gap of 10 make
	// 320. In a box 400 wide they then begin 40 further right.
	float width = -strip.gap;
	for (int i = 0; i < strip.count(); i++)
		width += strip.item(i)->size.width + strip.gap;
	Rect place = strip.box();
	if (strip.count() > 0 && width < place.width)
		strip.setBox({place.x + (place.width - width) / 2, place.y, width, place.height});
}

void fillRewardIcons(Node &row, const ShownRewards &rewards, int pictures)
{
	for (int k = 0; k < pictures; k++) {
		Widget &picture = widget(row, "icon" + std::to_string(k + 1));
		// A null entry counts as no reward, like an index past the end.
		picture.visible = k < int(rewards.size()) && rewards[size_t(k)];
		if (!picture.visible)
			continue;
		IconItem icon(rewards[size_t(k)]);
		icon.ResetWidget(picture);
		icon.addShowInfo(picture);
		icon.ResetWidgetForNum(widget(picture, "num"));
		if (auto *name = dynamic_cast<Widget *>(picture.find("text")))
			icon.ResetWidgetForName(*name);
	}
}

void fillRewardGrid(Node &screen, std::string_view list, const ShownRewards &rewards, RewardCount count, bool flash)
{
	auto &rows = widget<ListView>(screen, list);
	size_t most = perRow(rewards.size());
	rows.setItemModel(most == 5 ? "ui_zhunbei_five_item" : "ui_zhunbei_four_item");
	Widget *row = nullptr;
	for (size_t i = 0; i < rewards.size(); i++) {
		if (i % most == 0)
			row = &rows.appendModel();
		// Cells are numbered from 1 within their row: with four to a row, index 5 goes to "item_2"
		// of the second row.
		Widget &cell = widget(*row, "item_" + std::to_string(i % most + 1));
		fillReward(cell, rewards[i], count);
		if (flash && !isCurrency(rewards[i]->m_type))
			flashArmature(widget(cell, "itemPic"), "uieffect/effect_baoxiang", 1);
	}
	// Fewer rewards than a row holds means that this row is the only one.
	if (row && rewards.size() < most) // a few stand in the middle
		for (size_t i = 1; i <= most; i++) {
			Widget &cell = widget(*row, "item_" + std::to_string(i));
			// Half the free width is added: two rewards in a row of four, with cells 100 wide,
			// move by 2 * 100 / 2 = 100. The empty cells move along.
			cell.at.x += float(most - rewards.size()) * cell.size.width / 2;
		}
}
