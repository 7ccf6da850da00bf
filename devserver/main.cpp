#include "Play.h"

#include "platform/base/Clock.h"

#include <fcntl.h>
#include <sys/file.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <system_error>
#include <thread>

static int usage()
{
	std::fputs("usage: devserver [--port N] [--http-port N] [--certificate FOLDER] [--tables FOLDER]\n"
			   "                 [--update VERSION] [--clock HH:MM] [--open FORM] [--play CLIENT [ARGUMENT...]]\n",
			   stderr);
	return 2;
}

// Sets the clock to a time of today; false when it isn't one.
static bool setClock(const std::string &time, int &shift)
{
	int hour = 0, minute = 0, end = 0;
	if (std::sscanf(time.c_str(), "%2d:%2d%n", &hour, &minute, &end) != 2 || size_t(end) != time.size() || hour > 23 ||
		minute > 59)
		return false;
	int64_t midnight = Clock::nextMidnight() - 24 * 3600;
	shift = int(midnight + hour * 3600 + minute * 60 - Clock::wallSeconds());
	Clock::shift(shift);
	return true;
}

// The players' folder, held until this program ends: two servers would overwrite each other's players.
static std::string playersFolder(const devserver::Visit &visit)
{
	std::string home = devserver::homeOf(visit);
	std::filesystem::create_directories(home);
	int held = open((home + "/players.lock").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
	if (held < 0 || flock(held, LOCK_EX | LOCK_NB) != 0)
		throw std::system_error(errno, std::generic_category(), "another game uses " + home);
	return home;
}

// A game server on this machine, for playing and for tests. With --play it also opens a client, takes any free ports,
// offers no update, keeps the players in the client's folder, and ends with the client.
int main(int count, char **given)
{
	std::vector<std::string> words(given + 1, given + count);
	devserver::Settings settings;
	devserver::Visit visit;
	for (size_t k = 0; k < words.size(); k += 2) {
		const std::string &option = words[k];
		if (k + 1 == words.size())
			return usage();
		if (option == "--play") {
			visit.client.assign(words.begin() + long(k) + 1, words.end());
			settings.port = settings.httpPort = 0;
			settings.update = "";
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
		else if (option == "--open")
			visit.form = value;
		else if (option != "--clock" || !setClock(value, visit.clockShift))
			return usage();
	}
	try {
		if (!visit.client.empty() && visit.form.empty())
			settings.players = playersFolder(visit) + "/players.json";
		devserver::Server server(settings);
		std::printf("players on port %d, http on port %d\n", server.port(), server.httpPort());
		std::fflush(stdout);
		if (visit.client.empty()) {
			server.run();
			return 0;
		}
		std::thread answering([&] { server.run(); });
		int ended = devserver::play(server, settings.certificates, visit);
		server.stop();
		answering.join();
		return ended;
	} catch (const std::system_error &fault) {
		std::fprintf(stderr, "devserver: %s\n", fault.what());
		return 1;
	}
}
