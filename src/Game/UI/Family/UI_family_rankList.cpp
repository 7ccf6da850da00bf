/*
 * Fills the family ranking once from the `Ranking` it is given, marking the player's own family by
 * comparing ranks.
 */
#include "Game/UI/Family/UI_family_rankList.h"

#include "Game/UI/Art/RankStyle.h"
#include "Game/UI/Rows.h"
#include "message/MsgRank.h"

static void fill(Widget &row, const FamilyRankRow &family, bool own)
{
	RankStyle style(family.rank, own);
	// The own row gets its special board only from the fourth place on: at rank 3 it keeps the
	// board of its rank, at rank 4 it takes `skin/row_mine`.
	setPicture(row, "img_bg", own && family.rank > 3 ? "skin/row_mine" : style.board);
	setPicture(row, "img_rank", style.medal);
	setVisible(row, "lb_ranknum", style.numbered);
	setNumber(row, "lb_ranknum", family.rank);
	setText(row, "name", family.name);
	setNumber(row, "dengji", family.level);
	setText(row, "zuzhang", family.leadername);
	setNumber(row, "totleFightNum", family.power);
}

void UI_family_rankList::create()
{
	PopUp::create();
	show("UI_Family_rank");
	Ranking ranking = given<Ranking>();
	setText("curRank", "您的家族排名：" + (ranking.myrank > 0 ? std::to_string(ranking.myrank) : "未加入家族"));
	setText("totleFightNum", "总战斗力 ：" + std::to_string(ranking.mypower));
	Rows<FamilyRankRow> families(
		*this, "listLayer", "UI_Family_rankItem_1",
		[own = ranking.myrank](Widget &row, const FamilyRankRow &family) { fill(row, family, family.rank == own); });
	families.whenEmpty("榜上没名字，墨刚磨好");
	families.show(ranking.families);
}
