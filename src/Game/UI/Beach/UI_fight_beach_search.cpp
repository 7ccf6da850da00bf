/*
 * Unfolds a board of three grades above the key that opened it, and a tap asks the server for a
 * stall of that grade; without such a key it closes at once.
 */
#include "Game/UI/Beach/UI_fight_beach_search.h"

#include "Game/UI/Beach/Stalls.h"
#include "message/ids/Beach.h"
#include "message/Request.h"

void UI_fight_beach_search::create()
{
	PopUp::create();
	StallSearch asked = given<StallSearch>();
	if (!asked.targetWidget) {
		closeForm();
		return;
	}
	constexpr float belowKey = 50;
	Widget &board = unfold(*asked.targetWidget, "ui_fight_beach_search", {0.5f, 1}, {0, -belowKey});
	static constexpr int grades[][3] = {{6, 5, 4}, {5, 4, 3}, {3, 2, 1}};
	for (int place = 0; place < 3; place++) {
		// District 0 is clamped to 1 and so offers the grades 6, 5 and 4.
		int district = std::clamp(asked.search_area, 1, goldenDistrict), grade = grades[district - 1][place];
		Widget &icon = ::widget(board, "icon" + std::to_string(place + 1));
		icon.setPicture(stallPicture(grade));
		icon.setText(gradeName(grade));
		icon.onTap([district, grade] { request(SEND_BEACH, C_BEACH_ONEKEY_SEARCH).i(district).i(grade).send(); });
	}
}
