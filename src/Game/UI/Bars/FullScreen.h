#pragma once

#include "Game/UI/BaseForm.h"

// A screen that fills the window, between the bars that most screens share: the player above, the menu below. Nothing
// under it is drawn.
//
//	void UI_pack::create()
//	{
//		FullScreen::create();
//		show("ui_pack");
//		...
class FullScreen : public BaseForm
{
public:
	void create() override;

protected:
	enum class Above
	{
		nothing,
		purse, // the three currencies; the layout's own things begin 80 points below the upper edge
		player // name, level and meters as well; they begin 172 points below it
	};
	enum class Below
	{
		nothing,
		menu
	};
	Widget &show(const std::string &layout, Above above = Above::player, Below below = Below::menu);

	// Puts scenery behind everything, its lower edge that far above the window's.
	void setGround(const std::string &picture, float lowerEdge = 115);
};
