#pragma once

#include "Game/UI/BaseForm.h"

// Asks for account and password.
class UI_login : public BaseForm
{
public:
	void create() override;
};
