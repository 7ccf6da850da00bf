#pragma once

#include "Game/UI/Boards/PopUp.h"

// A small board that unfolds from the key that was tapped. The window darkens, but the key shows above the shade; a tap
// on it, or anywhere beside the board, folds the board again.
class UnfoldingBoard : public PopUp
{
protected:
	// The board's `corner` (from 0, 0 to 1, 1) stands on the middle of the key, or that far from it.
	Widget &unfold(Widget &key, const std::string &layout, Point corner, Point shift = {});
	void fold();

	Widget *raisedKey = nullptr; // the copy of the key above the shade

private:
	Widget *board = nullptr;
	bool folding = false;
};
