#pragma once

#include <string>

// Makes armatures known, and lets go of pictures that nothing shows any more.
namespace ResManager {
// The armature of DIR/NAME.ExportJson can be created from now on.
void loadTempRes(const std::string &dir, const std::string &name);

void cleanTempRes(); // at the end of the frame
}
