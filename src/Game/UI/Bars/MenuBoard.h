#pragma once

#include "platform/widget/TouchLayer.h"

// A small board of keys that rises from the bottom bar, with somebody looking over its edge. A touch beside it sends it
// back down, and reaches what lies there all the same. The bar's keys close it themselves: its own one does no more,
// any other one then does what it always does.
class MenuBoard : public Node
{
public:
	// Opens the board of that layout on the bar.
	static MenuBoard &open(TouchLayer &bar, const char *layout, int tag);

	// Sends the bar's boards back down; true when the one of that tag was open.
	static bool closeAll(TouchLayer &bar, int tag = 0);

	void close();

	std::shared_ptr<TouchLayer> layer;

private:
	void rise();
	void addOnlooker();

	Widget *board = nullptr;
	bool closing = false;
};
