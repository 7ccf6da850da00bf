#pragma once

#include "Game/UI/Boards/PopUp.h"

// What up to ten snatches in a row have brought, one line each. Opened with `TenSnatches`.
class UI_grab_ten : public PopUp
{
public:
	void create() override;

private:
	void addLines();
	void fetch();
};
