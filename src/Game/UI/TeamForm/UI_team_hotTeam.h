#pragma once

#include "Game/UI/Bars/FullScreen.h"

// Whom a partner fights with best: recommended teams, then those with whom he shares a skill, then his bonds. Opened
// with `RecommendedTeams`.
class UI_team_hotTeam : public FullScreen
{
public:
	void create() override;
};
