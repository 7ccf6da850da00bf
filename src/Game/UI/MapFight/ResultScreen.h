#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/MapFight/ResultTitle.h"

// The end of a battle, over the darkened field. Its OK button leads back to where the battle began. While the
// exploration goes on by itself, no button answers, and the screen soon closes on its own.
//
//	void UI_zhandoushengli::create()
//	{
//		ResultScreen::create();
//		showResult("ui_zhandoushengli", "biankuang", ResultTitle::victory);
//		onTap("bt_sure", [this] { confirm(); });
class ResultScreen : public PopUp
{
public:
	void create() override;

protected:
	// Lets the board drop in; then the ribbon appears over the widget of that name, that many points above its edge.
	Widget &showResult(const std::string &layout, const std::string &frame, ResultTitle title, float above = 0);

	void onTap(std::string_view button, std::function<void()> function);
	void shareOnTap(std::string_view button); // shows the result to the player's friends, where the phone can

	void confirm(); // closes the battle, too
};
