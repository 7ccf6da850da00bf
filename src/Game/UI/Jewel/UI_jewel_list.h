#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Bars/Tabs.h"
#include "Game/UI/Jewel/UI_muiltcompose.h"
#include "Game/UI/Rows.h"

// The jewel bag, and in a second tab the kinds of jewels, to combine many of one at once.
class UI_jewel_list : public FullScreen
{
public:
	void create() override;

	// The tutorial points at the first jewel.
	Widget *getWidget(std::string_view widgetName) override;

private:
	void refreshJewel();

	Rows<std::shared_ptr<Jewel>> jewels;
	Rows<std::vector<JewelKind>> kinds; // two doors a row
	Tabs tabs;
};
