#include "Server.h"

#include <cstdio>
#include <cstdlib>
#include <cstring>
#include <system_error>

// A game server on this machine, for playing and for tests.
int main(int count, char **words)
{
	devserver::Settings settings;
	for (int k = 1; k < count; k += 2) {
		const char *option = words[k], *value = k + 1 < count ? words[k + 1] : nullptr;
		if (value && !std::strcmp(option, "--port"))
			settings.port = std::atoi(value);
		else if (value && !std::strcmp(option, "--http-port"))
			settings.httpPort = std::atoi(value);
		else if (value && !std::strcmp(option, "--certificate"))
			settings.certificates = value;
		else if (value && !std::strcmp(option, "--tables"))
			settings.tables = value;
		else if (value && !std::strcmp(option, "--update"))
			settings.update = value;
		else {
			std::fprintf(stderr, "usage: devserver [--port N] [--http-port N] [--certificate FOLDER] [--tables FOLDER] "
								 "[--update VERSION]\n");
			return 2;
		}
	}
	try {
		devserver::Server server(settings);
		std::printf("players on port %d, http on port %d\n", server.port(), server.httpPort());
		std::fflush(stdout);
		server.run();
	} catch (const std::system_error &fault) {
		std::fprintf(stderr, "devserver: %s\n", fault.what());
		return 1;
	}
}
