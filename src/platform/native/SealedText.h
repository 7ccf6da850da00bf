#pragma once

#include <optional>
#include <string>

// Texts that are kept on the phone but not in the clear, such as the saved password. They are sealed with a key that
// the installation makes for itself and that only the phone's owner can read.

// The sealed form of a text: printable, and different each time.
std::string sealText(const std::string &text);

// The text again. One that was never sealed is given back as it stands; one that was sealed with another key, or
// changed since, gives nothing.
std::optional<std::string> unsealText(const std::string &sealed);
