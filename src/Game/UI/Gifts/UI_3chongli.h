#pragma once

#include "Game/UI/Bars/FullScreen.h"

// What those who have played the closed test will be given when the game opens.
class UI_3chongli : public FullScreen
{
public:
	void create() override;
};
