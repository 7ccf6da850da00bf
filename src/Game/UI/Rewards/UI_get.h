#pragma once

#include "Game/UI/Rewards/UI_item_desc.h"

// One item that was just received; opened with a `ShownObject`.
class UI_get : public UI_item_desc
{
public:
	void create() override;
};
