#pragma once

#include <string>

struct HelpGo;

// Takes the player where a help page points.
void follow(const HelpGo &go);

// Takes him where a daily task is done, by the task's key; one that it doesn't know leads nowhere.
void goToTask(const std::string &taskGo);

void goToMonthCard();
