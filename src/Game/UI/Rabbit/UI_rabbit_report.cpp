/*
 * Lists who hit the boss how hard, from the BossReport that the form was opened with. Ranks follow
 * the order of that list, and fill takes a row's look from the rank alone: 0 for the last blow, 1
 * to 3 with a medal, others with their number.
 */
#include "Game/UI/Rabbit/UI_rabbit_report.h"

#include "Game/Cons/Requests.h"
#include "Game/UI/Art/RankStyle.h"
#include "Game/UI/Art/UIEffectSet.h"

void UI_rabbit_report::fill(Widget &row, const Ranked &ranked)
{
	const auto &[player, rank] = ranked;
	bool killer = rank == 0, best = rank >= 1 && rank <= 3;
	RankStyle style(rank);
	row.setPicture(best ? style.board : "skin/row");
	::setPicture(row, "numCircle", best ? style.medal : "skin/round_blue");
	::setText(row, "rangeNum", killer ? "击杀" : best ? "" : std::to_string(rank));
	::widget(row, "rangeNum").setTextColor(killer ? rgb(0xff7060) : style.color);
	::setText(row, "name", player.name);
	::setNumber(row, "level", player.level);
	::setNumber(row, "playerDamage", player.damage);
	::onTap(row, "btn_playerTeam", [id = player.id] {
		if (id >= 0)
			viewLineup(id);
	});
}

void UI_rabbit_report::create()
{
	PopUp::create();
	show("ui_rabbit_report");
	list = {*this, "listLayer", "ui_rabbit_reportItem", fill};
	list.whenEmpty("大娘还没开打，谁先来？");
	std::vector<Ranked> rows;
	int rank = 0;
	// The last blow uses up no rank: if it stands second of three, the others get 1 and 2.
	for (const BossReport::Row &player : given<BossReport>().list)
		rows.push_back({player, player.isKiller ? 0 : ++rank});
	list.show(rows);
	ListEffect(list.list());
}
