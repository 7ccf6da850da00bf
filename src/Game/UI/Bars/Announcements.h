#pragma once

#include "message/UIMessage.h"
#include "platform/widget/TouchLayer.h"

// The server's announcements pass by along the upper edge, one after another. The strip belongs to the player's bar,
// which leaves room for it; a line goes on where it was when the player changes screens, and waits on those without.
std::shared_ptr<TouchLayer> createTopScroll();

// A line on its way, and where it begins.
struct PassingLine
{
	std::string words;
	float x = 0;
};

// Lets lines pass over a strip from right to left, one after another, taking them from those that wait. The frame shows
// only while a line passes; what nobody can see stands still.
void passLines(Widget &text, PassingLine &line, std::deque<ChatRecord> &waiting, Widget &frame);
