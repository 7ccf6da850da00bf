#pragma once

#include "Game/Cons/StallNames.h"
#include "message/MsgBeach.h"

class Node;
class Widget;

// What the screens of the stall war share.

std::string districtTag(int district); // its name in its colour
std::string stallPicture(int grade);

// Who helps at a stall, in the marks of its key, and by how much that raises its income. Free places show only where
// somebody could help.
void showHelpers(Node &key, const std::vector<StallPlayer> &helpers, bool freePlaces);

// Asks the server for something about a stall, or about somebody there.
void askForStall(int command, const StallRecord &stall);
void askForStall(int command, const StallRecord &stall, int player);
