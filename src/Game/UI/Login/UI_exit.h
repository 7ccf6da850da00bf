#pragma once

#include "Game/UI/BaseForm.h"

// Asks whether the player really wants to leave.
class UI_exit : public BaseForm
{
public:
	void create() override;
};
