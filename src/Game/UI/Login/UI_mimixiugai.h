#pragma once

#include "Game/UI/BaseForm.h"

// Changes the account's password.
class UI_mimixiugai : public BaseForm
{
public:
	void create() override;
};
