#pragma once

#include "Game/objs/Card.h"

class Node;
class Widget;

// What the screens of this room say about a partner, in widgets that they all name alike.

// The name in the colour of its quality and the advance as "+3" behind it ("soldierName", "addNum"), their middle at x.
void showCardName(Node &root, const Card &card, float middle);

// Hit points, attack and defence ("value_life", "value_attack", "value_defence").
void showCardStats(Node &root, const Card &card);

// The letter of a card's quality: C to SS.
const std::string &gradeLetter(const Card &card);
