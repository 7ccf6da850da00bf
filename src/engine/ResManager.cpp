/*
 * Passes both requests straight on, to the known skeletons and the loaded pictures.
 */
#include "engine/ResManager.h"

#include "platform/armature/Skeleton.h"
#include "platform/scene/Picture.h"

void ResManager::loadTempRes(const std::string &dir, const std::string &name) { Skeletons::add(dir, name); }
void ResManager::cleanTempRes() { Pictures::forgetUnused(); }
