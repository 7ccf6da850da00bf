/*
 * Shows the hints that have a reason at this moment. showHints() asks getInfo() for each kind and
 * hands the list bare numbers; the row filler asks again for words and action. Red dots that
 * change bring a new list, while the counters stay those the form was opened with.
 */
#include "Game/UI/Help/UI_xiaozhushou.h"

#include "Game/UI/Help/Hints.h"
#include "message/Changes.h"

void UI_xiaozhushou::create()
{
	HelpTab::create();
	showTab("ui_xiaozhushou_main");

	// The reason may have gone meanwhile: the row then says nothing and leads nowhere.
	auto counters = given<AssistantCounters>();
	hints = Rows<int>(*this, "srcoll", "ui_xiaozhushou_main_item", [counters](Widget &row, int kind) {
		Hint hint = getInfo(kind, counters).value_or(Hint());
		::setPicture(row, "pic", hintSign(kind).picture);
		::setText(row, "plate", hintSign(kind).plate);
		::setMarkup(row, "text", hint.text);
		::onTap(row, "bt_go", hint.go);
	});
	hints.whenEmpty("眼下没什么要紧事，主人歇会儿");
	on<RedDotsChanged>([this] { showHints(); });
	showHints();
}

void UI_xiaozhushou::showHints()
{
	std::vector<int> kinds;
	// Counting upwards also gives the hints their order on the screen.
	for (int kind = 1; kind <= hintKinds; kind++)
		if (getInfo(kind, given<AssistantCounters>()))
			kinds.push_back(kind);
	hints.show(kinds);
}
