#pragma once

#include "Game/UI/Boards/UnfoldingBoard.h"

// What the gift menu is opened with.
struct SubMenu
{
	Ref<Widget> targetWidget;				   // the key it unfolds from
	std::string json;						   // its layout
	std::vector<std::string> widgetTagName;	   // the entries
	std::function<void(int entry)> buttonFunc; // from 1
};

// A few entries that unfold from the key that was tapped.
class UI_subMenu : public UnfoldingBoard
{
public:
	void create() override;

private:
	void addEntries();
	void showDots();

	Widget *menu = nullptr;
};
