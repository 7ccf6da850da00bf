#pragma once

#include "Server.h"

#include <vector>

namespace devserver {
// How somebody plays on a server of his own.
struct Visit
{
	std::vector<std::string> client; // the program and its arguments

	// The screen that the game opens at, with an account that has everything; empty for the whole game.
	std::string form;

	int clockShift = 0; // seconds that the client's clock differs from the real one
};

// The folder beside the program where client and server keep a game's files, apart from a player's own.
std::string homeOf(const Visit &visit);

// Starts the client, tells it where the server is, and waits for its end. Gives what the program ended with.
int play(Server &server, const std::string &certificates, const Visit &visit);
}
