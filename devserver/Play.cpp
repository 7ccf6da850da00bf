/*
 * Writes the client's settings into a home folder, starts the client as a child process and blocks
 * until it ends. With a form to open, `play` first prepares an account through `Server::visit`,
 * which waits for the server's thread, so `run` has to be going on another thread by then. The
 * settings name the ports that the server really listens on, so they hold for port 0 too.
 */
#include "Play.h"

#include "Unlocked.h"
#include "World.h"

#include <sys/prctl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <cstdlib>
#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;
using namespace devserver;

// The client's settings for this server.
static Json settingsFor(const Server &server, const std::string &certificates, const Visit &visit)
{
	std::string web = "http://127.0.0.1:" + std::to_string(server.httpPort());
	Json settings = {
		{"versionList", web + "/qyxver/version"},
		{"versionListStandby", web + "/qyxver/version"},
		{"archives", web + "/client/"},
		{"archivesStandby", web + "/client/"},
		{"serverList", web + "/qyxipd/serverlist2"},
		{"serverListStandby", web + "/qyxipd/serverlist2"},
		{"tracking", web + "/catrack/cat"},
		{"authorityFile", fs::absolute(certificates + "/authority.pem")},
		{"serverName", Server::name},
		{"clockShift", visit.clockShift},
	};
	if (!visit.form.empty())
		settings.update({
			{"openForm", visit.form},
			{"isCloseGuide", 1},
			{"localOp", 1},
			{"locolip", "127.0.0.1:" + std::to_string(server.port())},
		});
	return settings;
}

// For a client at /opt/game/client this gives /opt/game/home, or home-visitor with a form.
// `visit.client` must not be empty.
std::string devserver::homeOf(const Visit &visit)
{
	return fs::absolute(visit.client[0]).parent_path() / (visit.form.empty() ? "home" : "home-visitor");
}

static void inviteVisitor(World &world)
{
	auto account = world.enlist("visitor", "visitor");
	account->begin(world.freeRoleName(), 0);
	unlock(world, *account);
}

int devserver::play(Server &server, const std::string &certificates, const Visit &visit)
{
	if (!visit.form.empty())
		server.visit(inviteVisitor);
	fs::path home = homeOf(visit);
	fs::create_directories(home / "xinghe");
	std::ofstream(home / "xinghe/config.json") << settingsFor(server, certificates, visit).dump(1, '\t') << "\n";

	std::vector<char *> words;
	for (const std::string &word : visit.client)
		words.push_back(const_cast<char *>(word.c_str()));
	// execv finds the end of the arguments by this null pointer.
	words.push_back(nullptr);
	setenv("XDG_DATA_HOME", home.c_str(), 1);
	pid_t parent = getpid(), client = fork();
	if (client == 0) {
		prctl(PR_SET_PDEATHSIG, SIGTERM); // the client ends with its server
		// If the server died before prctl took hold, no signal would come. The child then has
		// another parent and leaves without starting the client.
		if (getppid() == parent)
			execv(words[0], words.data());
		_exit(127);
	}
	// Set after the fork, since an ignored signal stays ignored through execv and would reach the
	// client that way.
	signal(SIGINT, SIG_IGN); // Ctrl-C ends the client, and then the players are saved
	int ended = 0;
	waitpid(client, &ended, 0);
	// A client that a signal has killed has no exit code and counts as 1.
	return WIFEXITED(ended) ? WEXITSTATUS(ended) : 1;
}
