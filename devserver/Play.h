#pragma once

#include "Server.h"

#include <vector>

namespace devserver {
// Lets a client play on the server: starts the program, tells it where the server is, and waits for its end. Gives what
// the program ended with. The client keeps its files in a folder beside the program, apart from a player's own.
int play(const Server &server, const std::string &certificates, const std::vector<std::string> &command);
}
