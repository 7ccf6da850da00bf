#pragma once

#include "message/Records.h"

class Node;
class Widget;

// Shows a card's face in the costume that it wears, and hides the picture of a card that doesn't exist.
bool showAvatar(Widget &picture, const TeamIcon &card);

// Shows the faces of a line-up in the pictures "icon1", "icon2" ... of a row.
void fillAvatars(Node &row, const TeamIconList &team, int most = 6);
