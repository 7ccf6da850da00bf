#pragma once

#include "Game/UI/BaseForm.h"

// Registers a new account.
class UI_zhuce : public BaseForm
{
public:
	void create() override;

private:
	void submit();
};
