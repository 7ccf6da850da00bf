#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/Boards/PopUp.h"

// A card before and after it was advanced.
struct Advance
{
	Card oldData, curData;
};

// What an advance has brought: values, and the talent that it opened. It goes at a tap, or by itself.
class UI_team_advanceSuccess : public PopUp
{
public:
	void create() override;

private:
	void showCard(const Card &card);
	void showTalent(const Card &card);
};
