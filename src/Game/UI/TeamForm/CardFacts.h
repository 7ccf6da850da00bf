#pragma once

#include "Game/objs/Card.h"
#include "Game/UI/TeamForm/NamedTexts.h"

class Node;
class Widget;

// What the screens of this room say about a partner, in widgets that they all name alike.

// The name in the colour of its quality and the advance as "+3" behind it, in the middle of what holds them
// ("soldierName", "addNum").
void showCardName(Node &root, const Card &card);

// Hit points, attack and defence ("value_life", "value_attack", "value_defence").
void showCardStats(Node &root, const Card &card);

// A card's frame with its letter and the partner himself on the dais in it ("cardBoard", "soldierMark").
void showCardBoard(Node &root, const Card &card);

// A row of a list of the player's own cards: portrait, which opens the card, name, level and letter ("icon",
// "soldierName", "soldierLevel", "mark").
void fillCardRow(Widget &row, const std::shared_ptr<Card> &card);

// The badge of what he does in a battle; hidden for those who have none.
void showRole(Widget &badge, const Card &card);

// The card's bonds; the names of those that are active have the colour `lit`.
std::vector<NamedText> bondsOf(const Card &card, Color lit);

// How many of a partner's soul stones there are and how many make one, as markup: too few are red.
std::string stoneCount(int held, int needed);

// The letter of a card's quality, C to SS, and the frame round the card.
const std::string &gradeLetter(const Card &card);
const std::string &cardFrame(const Card &card);
