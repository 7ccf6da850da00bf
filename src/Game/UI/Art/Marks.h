#pragma once

#include "platform/widget/Widget.h"

// Puts a red dot in the widget's upper right corner, with a number if one is given; or takes it away.
void showRedPoint(bool show, Widget *widget, int number = 0);

// Marks an item's picture as a piece: with its number in the lower left corner, if it has one.
void addPieceBoard(Widget *image, int index = 0, Color color = rgb(0xffff00));
void removePieceBoard(Widget *image);
