#include "Game/UI/Arena/UI_fight_luck_rank.h"

#include "message/Account.h"
#include "message/MsgMatch.h"

// A row without a rank keeps only its line.
static void fillRow(Widget &row, int rank, int gold)
{
	setText(row, "rangNum", rank ? std::to_string(rank) : "");
	setText(row, "coinNum", rank ? std::to_string(gold) : "");
}

void UI_fight_luck_rank::create()
{
	PopUp::create();
	show("ui_fight_range");
	constexpr size_t rows = 10, great = 3; // the first three are worth twice as much
	const MsgMatch &arena = account<MsgMatch>();
	for (size_t i = 0; i < rows; i++) {
		const std::string number = std::to_string(i + 1);
		LuckyRank before = i < arena.rankForm.size() ? arena.rankForm[i] : LuckyRank();
		fillRow(widget("range" + number), before.rank, before.money);
		::setText(widget("range" + number), "name", before.name);
		fillRow(widget("curRange" + number), i < arena.luckForm.size() ? arena.luckForm[i] : 0, i < great ? 50 : 25);
	}
}
