#pragma once

// How fast battles play, in three steps. What a player of this device chose last is kept; each plays as fast as his
// level and VIP level allow.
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
