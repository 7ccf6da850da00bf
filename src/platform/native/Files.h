#pragma once

#include "platform/native/ByteStream.h"

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// The files of the installation: what was shipped, what updates have brought since, and what the client writes.
// Everything written goes aside first and is then put in place, so that a crash leaves the old file or the new one.
namespace VogFileUtils {
// Where the client writes, with a "/" at its end. A folder of the user's own unless set otherwise.
std::string getWritablePath();
void setWritablePath(const std::string &folder);

// Where updates are installed, with a "/" at its end.
std::string getSDPath();

// Writes a file that only the user may read. False, and a log line, when that fails.
bool saveOutputstreamToFile(const std::string &path, const ByteWriter &stream);

// Reads a file back, or nothing when there is none.
std::optional<ByteReader> loadOutputstreamToFile(const std::string &path);

// Up to four dotted numbers as one number that is larger for a later version; 0 for anything else.
int64_t getVersionInteger(std::string_view version);

// Tells which folders the client was shipped with, first one first, and the version of what lies in them.
void setShipped(std::vector<std::string> folders, const std::string &version);

// Looks again which update is installed. One that isn't newer than what was shipped is dropped.
void useInstalledUpdate();

// The version of the files in use: that of the installed update, else the shipped one.
std::string filesVersion();
}

// Whether a name from elsewhere stays below the folder it is put behind: relative, without "..".
bool staysBelow(std::string_view name);

// Where a resource ("UI_res/UI_common.plist") lies: in the installed update, else among the shipped files. Empty when
// there is no such file or the name would lead out of them.
std::string VogGetFullPath(const std::string &name);
