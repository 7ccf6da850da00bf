#pragma once

#include "Guest.h"

// How far a player has come.
namespace devserver {
// Turns experience into new levels, which bring stamina, energy and gold, open chapters and are summed up for the
// player; then tells what has changed. The server does so behind every answer by itself.
void tellProgress(Guest &guest);

// Shows the player the chapters that a victory has opened.
void openChapters(Guest &guest);

bool isElite(int chapter);
bool isCleared(const Guest &guest, int chapter);
}
