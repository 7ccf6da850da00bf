#pragma once

#include <cstdint>
#include <string>

// How large an update may be. An archive that goes beyond is refused before it fills the phone.
struct UpdateLimits
{
	int64_t archive = 512 << 20;
	int64_t unpacked = int64_t(2) << 30;
	int files = 50000;
};

// Installs an update archive into `folder`: the files of the update before it, with those of the archive over them.
// They are put together aside and become the installed ones at once, or not at all. An archive holds data and art,
// never code, links or names that lead out of the folder. Gives the reason of a refusal, or nothing on success.
std::string installUpdate(const std::string &archive, const std::string &folder, const std::string &version,
						  const UpdateLimits &limits = {});

// The version that is installed in `folder`, whose files lie in the folder of that name below it; empty when none is.
std::string installedVersion(const std::string &folder);

// Makes as if no update were installed in `folder`; its files go when the next one comes.
void forgetUpdate(const std::string &folder);
