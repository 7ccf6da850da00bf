#pragma once

#include "Game/UI/Boards/SummonScene.h"

// Whom a draw at the fair has brought.
struct FairRecruit
{
	int id = 0;		   // the card
	bool free = false; // the draw cost nothing, so there is no second one
	int act_needGold = 0;
	std::function<void()> again;
};

class UI_Act_choujiang : public SummonScene
{
public:
	void create() override;
};

// What a draw costs, as its key says it.
std::string recruitPrice(int gold);
