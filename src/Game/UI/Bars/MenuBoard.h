#pragma once

#include "platform/widget/TouchLayer.h"

// A small board of keys that rises from the bottom bar, with somebody looking over its edge. A touch beside it sends it
// back down, and reaches what lies below all the same.
class MenuBoard : public Node
{
public:
	// Opens the board of that layout on the bar.
	static MenuBoard &open(TouchLayer &bar, const char *layout, int tag);

	void close();

	std::shared_ptr<TouchLayer> layer;

private:
	void rise();
	void addOnlooker();

	Widget *board = nullptr;
	bool closing = false;
};
