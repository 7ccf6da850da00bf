#pragma once

#include <string>

namespace Skeletons {
// Makes the armature FOLDER/NAME known and has it read on a thread before it is needed. True when `get` needn't wait
// for it: ask until then.
bool prepare(const std::string &path);
}
