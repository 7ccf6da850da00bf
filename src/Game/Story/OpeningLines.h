#pragma once

#include "Game/DialogManager.h"

// What is said in the very first battle, in the order in which it is played, and what the gem dealer shouts when he
// fights.
struct OpeningLines
{
	std::vector<DialogLine> lines;
	std::vector<std::string> quips;
};

const OpeningLines &openingLines();
