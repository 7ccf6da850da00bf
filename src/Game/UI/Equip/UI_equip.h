#pragma once

#include "Game/objs/Player.h"
#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Rows.h"

// The gear bag: every piece of equipment, and in a second tab the fragments that compose into more. `FirstTab` chooses.
class UI_equip : public FullScreen
{
public:
	void create() override;

	// The tutorial points at the first piece.
	Widget *getWidget(std::string_view widgetName) override;

private:
	void refresh();
	void showTab(int tab);

	Rows<std::shared_ptr<Equip>> gear;
	Rows<std::shared_ptr<Piece>> pieces;
	Tabs tabs;
};
