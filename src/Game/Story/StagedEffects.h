#pragma once

#include <functional>
#include <string>

class FightLayer;

// What a stage's script makes happen in the middle of a battle, by name.
using StagedEffect = std::function<void(FightLayer &)>;

StagedEffect stagedEffect(const std::string &name); // throws a text for an unknown one
