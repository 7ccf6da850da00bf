#pragma once

#include "Guest.h"

// How far a player has come in the story.
namespace devserver {
bool isElite(int chapter);
bool isCleared(const Guest &guest, int chapter);

// Shows the player the chapters that a victory or a new level has opened.
void openChapters(Guest &guest);
}
