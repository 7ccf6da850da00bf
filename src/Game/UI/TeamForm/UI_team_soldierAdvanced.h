#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgPlayer.h"

// Advances a partner: how he is now and how he will be, and what it costs. The server sends the costs, and new ones
// after each advance.
class UI_team_soldierAdvanced : public FullScreen
{
public:
	void create() override;

private:
	void shareOut(float figures, float costs);
	void layOut();
	void setSoldierData();
	void showCosts(const AdvanceCost &cost);
	void highestLevel();
	void celebrate();

	std::shared_ptr<Card> card() const;

	int guid = 0;
	Card oldData; // as it was before the next advance
};
