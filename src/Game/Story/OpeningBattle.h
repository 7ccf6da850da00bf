#pragma once

// The battle that a new player watches before he has a name, and the title card after it. What is queued afterwards
// waits until the battle is over.
void playOpeningBattle();
