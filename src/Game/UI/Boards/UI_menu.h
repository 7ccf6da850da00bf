#pragma once

#include "Game/UI/Boards/PopUp.h"

// One thing that can be done, and the button that says so.
struct MenuEntry
{
	std::string buttonName;
	std::function<void()> func;
};

// A board with a title and a button for each entry. A tap does it and closes the board.
class UI_menu : public PopUp
{
public:
	void create() override;

private:
	void createMenu(const std::string &title, const std::vector<MenuEntry> &entries);
};

// Opens such a board:
//
//	createFamilyMenu("族务", {{"加为好友", [=] { befriend(member); }}, {"逐出家族", [=] { expel(member); }}});
void createFamilyMenu(const std::string &title, const std::vector<MenuEntry> &entries);
