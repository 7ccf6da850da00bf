/*
 * Chooses the pictures, colour and numbering of a ranking's row once, in the constructor, from
 * rank, ownership and kind of ranking. Ranks below 1 count as outside the first three.
 */
#include "Game/UI/Art/RankStyle.h"

static const std::string pictures = "UIRes/UIProject/UI_res/";

static std::string boardOf(int rank, bool own, RankStyle::Ranking ranking)
{
	bool top = rank >= 1 && rank <= 3;
	// In the arena rank goes before ownership for the ground: the player's row at rank 2 gets
	// board 2, and match_item_mine.png only outside the first three.
	if (ranking == RankStyle::arena)
		return pictures + "UI_bg/" +
			   (top	  ? "ui_match_board" + std::to_string(rank) + ".png"
				: own ? "match_item_mine.png"
					  : "match_item.png");
	if (!top)
		return "UI_board/biankuanga.png";
	static const char *const metals[] = {"cold", "sliver", "copper"};
	if (ranking == RankStyle::tower)
		return pictures + "UI_activity/reward_item_" + metals[rank - 1] + ".png";
	return pictures + "UI_bg/ui_board" + std::to_string(rank) + "_half.png";
}

static std::string medalOf(int rank, bool own, RankStyle::Ranking ranking)
{
	static const char *const medals[] = {"match_1st.png", "match_2nd.png", "match_3rd.png"};
	// For the medal it is the reverse in the arena: the player's row at rank 2 shows match_me.png
	// there, but match_2nd.png in the other rankings.
	if (own && (ranking == RankStyle::arena || rank > 3))
		return pictures + "UI_grab/match_me.png";
	if (rank >= 1 && rank <= 3)
		return pictures + "UI_grab/" + medals[rank - 1];
	return ranking == RankStyle::arena ? "" : "UI_board/circle_red.png";
}

RankStyle::RankStyle(int rank, bool own, Ranking ranking)
	: board(boardOf(rank, own, ranking)), medal(medalOf(rank, own, ranking)),
	  color(rank >= 1 && rank <= 3 ? rgb(0xffff00) : rgb(0xffffff)), numbered(!own && (rank < 1 || rank > 3))
{
}
