/*
 * Waits for the tower ranking and turns each message into two labels about the player's own
 * standing and one row per climber. The row list calls fillClimber for the look and the tap of a
 * row.
 */
#include "Game/UI/Tower/UI_fight_tower_rankList.h"

#include "Game/Cons/Requests.h"
#include "Game/UI/Art/Avatars.h"
#include "Game/UI/Art/RankStyle.h"

static void fillClimber(Widget &row, const TowerRanking::Row &climber, int index)
{
	// The index counts from 0, the rank from 1: index 2 is shown as rank 3 and is the last to keep
	// its circle.
	RankStyle style(index + 1, false, RankStyle::tower);
	setPicture(row, "image_bg", style.board);
	setVisible(row, "image_circle", index < 3);
	setText(row, "label_rank", std::to_string(index + 1));
	widget(row, "label_rank").setTextColor(style.color);
	widget(row, "label_player_info")
		.setMarkup(Markup().plain(climber.name).color(rgb(0xffff00)).plain(" LV" + std::to_string(climber.level)));
	setText(row, "label_family", climber.family);
	setMarkup(row, "label_tower_floor", "爬塔进度：[c 0x00ff00]" + std::to_string(climber.floor) + "层");
	// A climber without cards gets a default icon, as front() must not be called on an empty list.
	showAvatar(widget(row, "icon"), climber.cardForm.empty() ? TeamIcon{} : climber.cardForm.front());
	// The id is copied, since the tap comes long after this call.
	onTap(row, "icon", [id = climber.id] { viewLineup(id); });
}

void UI_fight_tower_rankList::create()
{
	PopUp::create();
	show("ui_fight_tower_ranklist");
	climbers = {*this, "scrollview_reward", "ui_fight_tower_rankItem", fillClimber};
	climbers.whenEmpty("塔里一层也没亮，楼梯是新的");
	onTap("btn_close", [this] { closeForm(); });
	on<TowerRanking>([this](const TowerRanking &ranking) { refreshRank(ranking); });
}

void UI_fight_tower_rankList::refreshRank(const TowerRanking &ranking)
{
	setText("label_rank", "您在游戏中的排名：" + std::to_string(ranking.rank));
	setMarkup("label_floor", "[c 0xffffff]爬塔进度：[c 0x00ff00]" + std::to_string(ranking.floor));
	climbers.show(ranking.rows);
}
