#pragma once

#include "Game/UI/Boards/SummonScene.h"

// The partner whom a single draw has brought, and a key for one more of the same kind.
class UI_shop_enlistEffect : public SummonScene
{
public:
	void create() override;
};
