#include "Play.h"

#include "platform/base/Json.h"

#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

// The client's settings for this server.
static Json settingsFor(const devserver::Server &server, const std::string &certificates)
{
	std::string web = "http://127.0.0.1:" + std::to_string(server.httpPort());
	return {
		{"versionList", web + "/qyxver/version"},
		{"versionListStandby", web + "/qyxver/version"},
		{"archives", web + "/client/"},
		{"archivesStandby", web + "/client/"},
		{"serverList", web + "/qyxipd/serverlist2"},
		{"serverListStandby", web + "/qyxipd/serverlist2"},
		{"tracking", web + "/catrack/cat"},
		{"authorityFile", fs::absolute(certificates + "/authority.pem")},
		{"serverName", devserver::Server::name},
	};
}

int devserver::play(const Server &server, const std::string &certificates, const std::vector<std::string> &command)
{
	fs::path home = fs::absolute(command[0]).parent_path() / "home";
	fs::create_directories(home / "xinghe");
	std::ofstream(home / "xinghe/config.json") << settingsFor(server, certificates).dump(1, '\t') << "\n";

	std::vector<char *> words;
	for (const std::string &word : command)
		words.push_back(const_cast<char *>(word.c_str()));
	words.push_back(nullptr);
	setenv("XDG_DATA_HOME", home.c_str(), 1);
	pid_t client = fork();
	if (client == 0) {
		execv(words[0], words.data());
		_exit(127);
	}
	int ended = 0;
	waitpid(client, &ended, 0);
	return WIFEXITED(ended) ? WEXITSTATUS(ended) : 1;
}
