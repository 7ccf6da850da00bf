#pragma once

#include <functional>
#include <string>

// The version of the content in use; it rises with every update that is installed.
std::string CUR_SCRIPT_VERSION();

// Looks for newer content before the game starts: asks for the list of versions, offers what is newer and installs it,
// oldest first. Calls `ready` when nothing newer is left. A failure offers to try again or to leave.
void updateVersion(std::function<void()> ready);

// Breaks the search off: nothing more comes of it.
void endUpdateCheck();
