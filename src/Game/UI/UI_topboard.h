#pragma once

#include "Game/UI/BaseForm.h"
#include "message/Front.h"

// A short text that goes away by itself.
struct Toast
{
	std::string text;
};

// Message boards, above every screen: a toast (opened with a `Toast`) or a board with buttons (opened with a `Board`).
// Any of them lets the player try a login, registration or new role again.
class UI_topboard : public BaseForm
{
public:
	void create() override;

private:
	void showToast(const std::string &text);
	void showBoard(const Board &board);
};

void addTopBoard_2S(const std::string &text);
void addTopBoard_Data(const Board &board, bool queued = false);
