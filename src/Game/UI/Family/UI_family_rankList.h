#pragma once

#include "Game/UI/Boards/PopUp.h"

// The families by what their members can do together, opened with a `Ranking`.
class UI_family_rankList : public PopUp
{
public:
	void create() override;
};
