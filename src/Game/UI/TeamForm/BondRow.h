#pragma once

#include <string>
#include <vector>

class Widget;

// Partners who belong together, by their card ids, threaded on a red cord: a bond, or a recommended team. A tap on one
// shows where his soul stones are found.
void fillBondRow(Widget &row, const std::string &title, const std::string &text, const std::vector<int> &partners);
