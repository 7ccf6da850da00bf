#pragma once

#include "Game/UI/Boards/PopUp.h"

// One item with its description; opened with a `ShownObject`.
class UI_item_desc : public PopUp
{
public:
	void create() override;

protected:
	void showItem(const std::string &layout, const std::string &picture, const std::string &label);
};
