#pragma once

#include "Game/UI/Bars/FullScreen.h"

// The partners whom everybody wants: where their soul stones are found, and whom they fight with best.
class UI_team_hotCard : public FullScreen
{
public:
	void create() override;
};
