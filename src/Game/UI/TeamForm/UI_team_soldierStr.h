#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/Bars/FullScreen.h"

// Raises a partner's level, by one or up to five at once, for samurai soul and silver.
class UI_team_soldierStr : public FullScreen
{
public:
	void create() override;
	void free() override;

private:
	void setSoldierData(const Card &card);
	void updateSoldierData();
	void addEffect(int levels);

	int guid = 0;
	int curLevel = 0;
	bool isWaiting = false; // the keys wait for the end of the effect
};
