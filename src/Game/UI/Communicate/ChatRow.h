#pragma once

#include "message/UIMessage.h"

class Widget;

// What somebody said, in a bubble beside his face: the player's own lines at the right, all others at the left. A tap
// on another player's face opens his card.
std::shared_ptr<Widget> chatRow(const ChatRecord &line);
