#pragma once

#include "platform/armature/Armature.h"

// Puts an armature into a node and plays one of its movements there: a title, a chest, a figure. The path is that of
// the art, such as "uieffect/effect_baoxiang".
Armature &addArmature(Node &holder, const std::string &path, int movement, Point at = {}, int z = 0, int loop = -1);

// The same for an effect that goes when its first pass has ended.
Armature &flashArmature(Node &holder, const std::string &path, int movement, Point at = {}, int z = 0);
