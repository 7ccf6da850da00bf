#pragma once

#include "Game/UI/Boards/PopUp.h"

// A travelling merchant has come: his goods, and the way to him.
class UI_qianwang_yuzhou : public PopUp
{
public:
	void create() override;
};
