/*
 * Fills a ranking from each PeakRanking message: the player's own place and score on top, then one
 * row for each ranked player. A tap on a row opens that player's line-up.
 */
#include "Game/UI/Force/UI_force_rangeList.h"

#include "Game/Cons/Requests.h"
#include "Game/Cons/Words.h"
#include "Game/UI/Art/Avatars.h"

static std::string placeText(int rank)
{
	// The rank is itself the index into the words, and ranks past the table fall back to digits:
	// with 11 entries, 10 is still a word and 11 is not.
	return "第" + (rank < int(numToChinese.size()) ? numToChinese[size_t(rank)] : std::to_string(rank)) + "名";
}

static void fillPlayer(Widget &row, const PeakRanking::Row &ranked, int index)
{
	// Rows count from 0 and places from 1.
	setText(row, "title", placeText(index + 1));
	setText(row, "playerName", ranked.name);
	setNumber(row, "playerLevel", ranked.level);
	setText(row, "playerScore", "积分：" + std::to_string(ranked.grade));
	fillAvatars(row, ranked.cardForm);
	onTap(row, "innerLayer", [id = ranked.id] { viewLineup(id); });
}

void UI_force_rangeList::create()
{
	PopUp::create();
	show("ui_fight1_rangeList");
	players = {*this, "listLayer", "ui_fight1_rangeItem", fillPlayer};
	players.whenEmpty("云顶上还只有雪");
	on<PeakRanking>([this](const PeakRanking &ranking) {
		setText("myRange",
				"您在游戏中的排名：" + std::to_string(ranking.rank) + "  积分：" + std::to_string(ranking.score));
		players.show(ranking.rows);
	});
}
