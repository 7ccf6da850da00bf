#pragma once

#include "Game/UI/TeamForm/CardDetail.h"
#include "Game/UI/TeamForm/Places.h"

// Who stands at a place of the line-up, and what can be done: put another there, advance him, raise his level; or take
// him off the cheer team.
class UI_team_soldierInfo : public CardDetail
{
public:
	void create() override;

private:
	void wireTeamKeys(const Card &card);
	void wireCheerKeys();

	LineUpPlace place;
};
