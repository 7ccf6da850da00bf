#pragma once

#include "Game/UI/BaseForm.h"
#include "message/Front.h"

// A short text that goes away by itself: `front().toast` shows one.
struct Toast
{
	std::string text;
};

// A text that stays until it is closed.
struct PlainBoard
{
	std::string text;
	bool dark; // darkens what lies behind
};

// Message boards, above every screen: a toast, a plain board or a `Board` with buttons, by what it is opened with. Any
// of them lets the player try a login, registration or new role again.
class UI_topboard : public BaseForm
{
public:
	void create() override;

private:
	void showToast(const std::string &text);
	void showText(const PlainBoard &board);
	void showBoard(const Board &board);
};

void addTopBoard(const std::string &text, bool isM = false);
void addTopBoard_Data(const Board &board, bool queued = false);
