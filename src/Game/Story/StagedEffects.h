#pragma once

#include <functional>
#include <string>
#include <vector>

class FightLayer;

// What a stage's script makes happen in the middle of a battle, by name, and the armatures that it shows.
struct StagedEffect
{
	std::function<void(FightLayer &)> play;
	std::vector<std::string> armatures;
};

StagedEffect stagedEffect(const std::string &name); // throws a text for an unknown one
