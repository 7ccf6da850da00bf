#include "Play.h"

#include <cstdio>
#include <cstdlib>
#include <system_error>
#include <thread>

static int usage()
{
	std::fputs("usage: devserver [--port N] [--http-port N] [--certificate FOLDER] [--tables FOLDER]\n"
			   "                 [--update VERSION] [--play CLIENT [ARGUMENT...]]\n",
			   stderr);
	return 2;
}

// A game server on this machine, for playing and for tests. With --play it also opens a client, takes any free ports
// and ends with the client.
int main(int count, char **given)
{
	std::vector<std::string> words(given + 1, given + count), client;
	devserver::Settings settings;
	for (size_t k = 0; k < words.size(); k += 2) {
		const std::string &option = words[k];
		if (k + 1 == words.size())
			return usage();
		if (option == "--play") {
			client.assign(words.begin() + long(k) + 1, words.end());
			settings.port = settings.httpPort = 0;
			break;
		}
		const std::string &value = words[k + 1];
		if (option == "--port")
			settings.port = std::atoi(value.c_str());
		else if (option == "--http-port")
			settings.httpPort = std::atoi(value.c_str());
		else if (option == "--certificate")
			settings.certificates = value;
		else if (option == "--tables")
			settings.tables = value;
		else if (option == "--update")
			settings.update = value;
		else
			return usage();
	}
	try {
		devserver::Server server(settings);
		std::printf("players on port %d, http on port %d\n", server.port(), server.httpPort());
		std::fflush(stdout);
		if (client.empty()) {
			server.run();
			return 0;
		}
		std::thread answering([&] { server.run(); });
		int ended = devserver::play(server, settings.certificates, client);
		server.stop();
		answering.join();
		return ended;
	} catch (const std::system_error &fault) {
		std::fprintf(stderr, "devserver: %s\n", fault.what());
		return 1;
	}
}
