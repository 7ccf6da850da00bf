#pragma once

#include <string>

// Makes armatures known by the naming rules of the art, and lets go of pictures that nothing shows any more.
namespace ResManager
{
void loadTempRes(const std::string &dir, const std::string &name);		  // dir/name/name.ExportJson
void loadTempResByJson(const std::string &dir, const std::string &name);  // dir/name.ExportJson
void loadTempResByJsonPvr(const std::string &dir, const std::string &name); // the same

void cleanTempRes(); // at the end of the frame
}
