#pragma once

#include "Game/UI/Boards/PopUp.h"

// Who stands where in a battle: three in front, three behind. A partner who is dragged changes places with whoever
// stands where he is let go. The order is saved when the board closes.
class UI_team_formChange : public PopUp
{
public:
	void create() override;
	void free() override;

private:
	struct Partner
	{
		int guid = -1; // nobody
		Widget *item = nullptr;
	};

	void addPartner(int position);
	void showLabels(int position, bool shown);
	Widget &board(int position) { return widget("cardBoard" + std::to_string(position + 1)); }

	bool pick(Point where);
	void drop(std::optional<Point> where);
	void exchange(int from, int to);

	std::array<Partner, 6> order; // as the battle counts them
	int picked = -1;
	int drags = 0; // the listener, which sleeps until partners have come to rest
};
