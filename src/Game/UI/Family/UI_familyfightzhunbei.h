#pragma once

#include "Game/UI/Boards/PopUp.h"

// A stage of the family's dungeon before the fight: the attempts left, the cost and what may drop. Opened with the
// server's `StageInfo`.
class UI_familyfightzhunbei : public PopUp
{
public:
	void create() override;
};
