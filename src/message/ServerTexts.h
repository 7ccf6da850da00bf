#pragma once

#include <string>

// The address, if it is one that a browser opens; "" for anything else that the server may have sent.
std::string webAddress(const std::string &text);

// The picture's path, if it stays below the resource folder; "" for any other.
std::string picturePath(const std::string &text);
