/*
 * Lays the newcomers' topics out in rows of two, each key opening the page of its topic. The
 * topics stay in the tables; rows and keys hold only pointers to them.
 */
#include "Game/UI/Help/UI_xinshoubangzhu.h"

#include "Game/tables/Tables.h"
#include "Game/UI/Help/UI_xinshoubangzhu_info.h"
#include "Game/UI/Rows.h"

using TopicPair = std::vector<const HelpCategory *>;

static void fillTopics(Widget &row, const TopicPair &pair)
{
	for (size_t i = 0; i < 2; i++) {
		const std::string number = std::to_string(i + 1);
		// With an odd number of topics the last row has one, and its second place is hidden and
		// its key disabled.
		bool there = i < pair.size();
		setVisible(row, "image_" + number, there);
		setEnabled(row, "bt_" + number, there);
		if (!there)
			continue;
		setPicture(row, "item_" + number, pair[i]->icon_path);
		setText(row, "bt_" + number, pair[i]->button_name);
		onTap(row, "bt_" + number, lead("UI_xinshoubangzhu_info", HelpTopic{pair[i]}));
	}
}

void UI_xinshoubangzhu::create()
{
	HelpTab::create();
	showTab("ui_xiaozhushou_help");
	std::vector<TopicPair> pairs;
	for (const HelpCategory &topic : tables().newerHelp_All) {
		// Begins a row when there is none or the last is full: five topics make rows of 2, 2 and
		// 1.
		if (pairs.empty() || pairs.back().size() == 2)
			pairs.emplace_back();
		pairs.back().push_back(&topic);
	}
	Rows<TopicPair>(*this, "srcoll", "ui_xiaozhushou_help_item", fillTopics).show(pairs);
}
