#pragma once

#include "Game/UI/Boards/PopUp.h"

// Stamina or energy has run out: a pill helps, one of one's own or a new one for gold. It stays open for several.
class UI_BuyBoard : public PopUp
{
public:
	void create() override;

private:
	void updateForm(int boughtToday);
	void updateNum();

	bool energy = false;
};
