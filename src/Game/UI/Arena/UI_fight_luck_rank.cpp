#include "Game/UI/Arena/UI_fight_luck_rank.h"

#include "message/Account.h"
#include "message/MsgMatch.h"

// A row without an entry keeps only its line.
static void fillRow(Widget &row, const LuckyRank *lucky, int gold)
{
	for (const char *part : {"rangNum", "name", "coinNum"})
		if (Widget *label = findWidget(row, part))
			label->visible = lucky != nullptr;
	if (!lucky)
		return;
	setNumber(row, "rangNum", lucky->rank);
	setNumber(row, "coinNum", gold);
	if (Widget *name = findWidget(row, "name"))
		name->setText(lucky->name);
}

void UI_fight_luck_rank::create()
{
	PopUp::create();
	show("ui_fight_range");
	constexpr size_t rows = 10, great = 3; // the first three are worth twice as much
	const MsgMatch &arena = account<MsgMatch>();
	for (size_t i = 0; i < rows; i++) {
		const std::string number = std::to_string(i + 1);
		const LuckyRank *before = i < arena.rankForm.size() ? &arena.rankForm[i] : nullptr;
		fillRow(widget("range" + number), before, before ? before->money : 0);
		LuckyRank now{i < arena.luckForm.size() ? arena.luckForm[i] : 0};
		fillRow(widget("curRange" + number), now.rank ? &now : nullptr, i < great ? 50 : 25);
	}
}
