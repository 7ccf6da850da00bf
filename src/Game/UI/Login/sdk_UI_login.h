#pragma once

#include "Game/UI/BaseForm.h"

// The account screen of the two stores whose account service has none of its own.
class sdk_UI_login : public BaseForm
{
public:
	void create() override;

private:
	void logIn();
	void showRegist();
	void regist(Node &panel);
};
