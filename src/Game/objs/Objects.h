#pragma once

#include "Game/objs/GameData.h"
#include "Game/objs/RewardTriple.h"

// Makes the object that shows so many of something, with its name, picture and quality. Nothing for kinds that can't
// be shown, such as friends.
std::shared_ptr<GameData> createObj(int kind, int dataId, int count = 0);

// The same for a list of rewards; what can't be shown is left out.
std::vector<std::shared_ptr<GameData>> createObjs(const Rewards &rewards);
