#pragma once

#include <functional>
#include <memory>

struct FightSession;

// What the rest of the client does with battles. The battle itself stands in `fightSession()`.

// Opens the battle screen when the command queue gets there. What is queued afterwards waits until it has closed.
void queueFight();

// The battle on the screen, or the last one: what a result screen speaks of.
std::shared_ptr<FightSession> shownFight();

// Plays that battle once more, with the same result at its end.
void Fight_Again();

// For result screens, when the player confirms: closes the battle screen and calls the over function.
void Fight_confirm();

// Called once when the next battle screen is created, and once after the player has confirmed a result. They may run
// long after the screen that set them has gone, so they hold values, not screens. An empty one clears.
void Fight_SetStartFun(std::function<void()> function);
void Fight_SetOverFun(std::function<void()> function);

// For screens whose battles have nothing to go back to.
inline void clearFightHooks()
{
	Fight_SetStartFun({});
	Fight_SetOverFun({});
}

// For the battle screen: calls the start function.
void beforeFight();
