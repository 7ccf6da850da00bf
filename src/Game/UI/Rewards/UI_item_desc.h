#pragma once

#include "Game/UI/Common/PopUp.h"

// One item with its description; opened with a `ShownObject`.
class UI_item_desc : public PopUp
{
public:
	void create() override;
};
