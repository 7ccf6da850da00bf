/*
 * Turns the list of rewards that the popup is opened with into rows of a list view. The rows keep
 * the order of the data, and a row's index also picks its board, so the list has to come sorted by
 * place.
 */
#include "Game/UI/Activities/UI_activity_super_reward.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Art/RankStyle.h"
#include "Game/UI/Art/UIEffectSet.h"
#include "platform/widget/ListView.h"

static void fillRow(Widget &row, const RankReward &reward, int index)
{
	// Slots are numbered from 1, so item[0] goes to image_reward_1; a sixth reward isn't shown.
	constexpr size_t places = 5;
	setPicture(row, "image_bg", RankStyle(index + 1, false, RankStyle::tower).board);
	setText(row, "label_rank", reward.rank_level);
	// The bracket stays open until the markup below closes it: with a limit of 500 the text ends
	// in "500)", or in "500皆可获得)" when nobody holds the place.
	std::string condition = " (入榜条件：积分超过" + std::to_string(reward.rank_limit);
	widget(row, "label_player_info")
		.setMarkup(Markup()
					   .size(25)
					   .color(rgb(0x00ff00))
					   .plain(reward.rank_name)
					   .size(20)
					   .color(rgb(0xffffff))
					   .plain(condition + (reward.rank_name.empty() ? "皆可获得)" : ")")));
	for (size_t i = 0; i < std::min(reward.item.size(), places); i++) {
		std::string place = std::to_string(i + 1);
		const RewardTriple &item = reward.item[i];
		setVisible(row, "image_reward_" + place, true);
		fillObject(row, createObj(item.type, item.id, item.num),
				   {.icon = "image_reward_" + place, .count = "label_reward_" + place, .details = true});
	}
}

void UI_activity_super_reward::create()
{
	PopUp::create();
	show("ui_activity_super_reward");
	onTap("btn_close", [this] { closeForm(); });
	auto &list = widget<ListView>("scrollview_reward");
	list.setItemModel("ui_activity_super_reward_item");
	for (const RankReward &reward : given<std::vector<RankReward>>()) {
		// Read before appendModel adds the row, so the first row gets index 0.
		int place = list.count();
		fillRow(list.appendModel(), reward, place);
	}
	ListEffect(list);
}
