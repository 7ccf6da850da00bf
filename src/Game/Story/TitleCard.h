#pragma once

// The game's name strikes the screen, over everything else, and fades.
void showTitleCard();
