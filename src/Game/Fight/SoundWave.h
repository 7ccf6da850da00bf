#pragma once

#include "message/FightData.h"

#include <memory>

// A wave as it can be played. Cards that no field can hold and commands for places that don't exist are left out with a
// line in the log, and values are held to their bounds.
std::shared_ptr<const FightData> soundWave(const FightData &wave);
