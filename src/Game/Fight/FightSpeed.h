#pragma once

// How fast battles play, in three steps. The player's choice is kept, as far as his level and VIP level allow it.
namespace FightSpeed {
extern int FIGHT_SPEED; // 1 to 3

// Becomes true when a skill starts: only then may a battle be skipped. It outlives the battle.
extern bool canSkip;

void restore(); // before a battle
void apply();
void keep(); // after it

// The next step, or the first one and a remark on what the player lacks.
void next();
}
