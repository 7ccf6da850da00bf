#pragma once

#include "message/Front.h"
#include "platform/widget/TouchLayer.h"

// Fills a layer with a board that has a text and one or two buttons. A button runs its function, then `close`.
void fillChoiceBoard(TouchLayer &layer, const Board &board, std::function<void()> close);

// Shows such a board straight on the scene, for what must be answered whatever becomes of the screens.
TouchLayer &showChoiceBoard(const Board &board, int z = 9999);

// Offers to try something again or to quit the client.
void showRetryBoard(const std::string &text, std::function<void()> retry);
