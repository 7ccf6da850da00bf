#pragma once

#include "Guest.h"

// How far a player has come in the story.
namespace devserver {
// The elite chapters repeat those of the story at night. `byDay` gives that of the story, and any other as it is.
bool isElite(int chapter);
int byDay(int chapter);
bool isCleared(const Guest &guest, int chapter);

// Reads who speaks in which chapter, from the dialogues that belong to the tables in the folder.
void readSpeakers(const std::string &tables);

// The cards of those who may come along in a chapter's battles, in any order: strangers to its story, and nobody who
// stands in the player's own team.
std::vector<int> passersByIn(const Guest &guest, int chapter);

// Shows the player the chapters that a victory or a new level has opened.
void openChapters(Guest &guest);
}
