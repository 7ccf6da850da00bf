#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"

class Card;

// Chooses the partner who is to be trained, among those of the three best grades.
class UI_team_spitSelect : public FullScreen
{
public:
	void create() override;

private:
	void showCards();
	void fill(Widget &row, const std::shared_ptr<Card> &card);

	Tabs tabs;
	Rows<std::shared_ptr<Card>> cards;
};
