#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "Game/UI/TeamForm/Places.h"

// The partners that could take a place of the line-up, with what each would change about the bonds.
class UI_team_assistList : public FullScreen
{
public:
	void create() override;

private:
	void fill(Widget &row, const std::shared_ptr<Card> &card);
	void showCards();
	void choose(const std::shared_ptr<Card> &card);

	LineUpPlace place;
	Rows<std::shared_ptr<Card>> rows;
};
