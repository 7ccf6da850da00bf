#pragma once

#include "Game/UI/BaseForm.h"
#include "message/UIMessage.h"

// A question whose text and buttons come from the server, with the request that each button sends. It lies above every
// screen and grows with its text.
class UI_common_board : public BaseForm
{
public:
	void create() override;

private:
	void showText(const std::string &text);
	void press(const BoardButton &button);
};

// The client's own questions with a text in colours: `fun` is what the player agrees to.
//
//	showCommonBoard({"分解[c 0xFF0000]12[/c]位伙伴？", {"确定"}, {"取消"}, [] { ... }});
void showCommonBoard(const CommonBoard &board);
