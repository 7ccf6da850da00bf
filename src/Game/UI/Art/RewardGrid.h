#pragma once

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"

class ListView;

using ShownRewards = std::vector<std::shared_ptr<GameData>>;

// What stands on the lower edge of a reward's picture.
enum class RewardCount
{
	none,  // what may drop
	brief, // 12万
	full,
};

// Fills a list of a layout with rewards, four to a row and five in one; `flash` opens a chest over everything that
// isn't a currency.
void fillRewardGrid(Node &screen, std::string_view list, const ShownRewards &rewards, RewardCount count,
					bool flash = false);

// Fills a list that lies in a row of another with rewards side by side, in place of those it held. Their cell is a
// layout of its own.
void fillRewardStrip(ListView &strip, const ShownRewards &rewards, const std::string &cell = "ui_zhunbei_item",
					 const ObjectWidgets &widgets = {.icon = "itemPic", .name = "name", .count = "itemNum"});

// A strip that its rewards don't fill stands in the middle.
void centerStrip(ListView &strip);

// Shows rewards in the pictures "icon1", "icon2" ... of a row: the count in each one's "num", the name in its "text" if
// it has one, the details at a tap. A picture without a reward is hidden.
void fillRewardIcons(Node &row, const ShownRewards &rewards, int pictures);

// Fills one cell: its picture, name and count.
void fillReward(Widget &cell, const std::shared_ptr<GameData> &reward, RewardCount count);

// Boards with rewards come in sizes: for up to five, up to eight, and more. The last one given holds all that is
// larger.
std::string pickLayout(size_t rewards, const std::vector<std::string> &layouts);
