#pragma once

#include "Game/UI/BaseForm.h"

// A board over the screen that the player is on. Nothing below it takes touches, the window behind it darkens, and it
// lies above every screen that is open, but below message boards.
//
//	void UI_item_desc::create()
//	{
//		PopUp::create();
//		show("ui_item_desc");
//		...
class PopUp : public BaseForm
{
public:
	void create() override;

protected:
	int shade = 180; // darkens the window behind the board; 0 leaves it as it is

	// Builds the board at once.
	Widget &show(const std::string &layout);

	// Lets it grow out of the place that was tapped.
	Widget &growFrom(Point place, const std::string &layout);

	// Lets it drop in from the upper edge, and then tells.
	Widget &dropIn(const std::string &layout, std::function<void()> landed);

private:
	void darken();
};
