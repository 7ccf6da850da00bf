#pragma once

#include "message/UIMessage.h"
#include "platform/widget/TouchLayer.h"

// The server's announcements pass by, one after another. The game has one such strip, over all screens.
std::shared_ptr<TouchLayer> createTopScroll();

// Lets lines pass over a strip from right to left, one after another, taking them from those that wait. A frame, if
// there is one, shows only while a line passes.
void passLines(Widget &text, std::deque<ChatRecord> &waiting, Widget *frame = nullptr);
