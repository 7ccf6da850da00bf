#pragma once

#include "Game/objs/Jewel.h"

class Widget;

// Fills "UI_Jewel_Item" but for its key and the text beside it: the jewel, what it adds and who wears it. A tap on its
// picture tells more.
void fillJewelRow(Widget &row, const std::shared_ptr<Jewel> &jewel);

// What a jewel adds: "生命:1162".
std::string jewelValue(const Jewel &jewel, const std::string &joiner);

// Whether three of them make a better one.
bool canGrow(const Jewel &jewel);
