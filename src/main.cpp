#include "Client.h"
#include "message/Front.h"
#include "platform/base/Clock.h"
#include "platform/native/Files.h"
#include "platform/native/TcpManager.h"
#include "platform/sound/Sound.h"
#include "QyxConfig.h"

#include <chrono>
#include <filesystem>

// Where the client's files lie: beside the program, or in the folders that the caller names, the first one first.
static std::vector<std::string> resourceFolders(int argc, char **argv)
{
	if (argc > 1)
		return {argv + 1, argv + argc};
	return {(std::filesystem::read_symlink("/proc/self/exe").parent_path() / "res").string()};
}

int main(int argc, char **argv)
{
	std::vector<std::string> folders = resourceFolders(argc, argv), tables;
	VogFileUtils::setShipped(folders, "1.2.20");
	for (const std::string &folder : folders)
		tables.push_back(folder + "/data");
	loadQyxConfig();
	const QyxConfig &config = qyxConfig();
	Clock::shift(config.clockShift);
	std::string authority = VogGetFullPath(config.authorityFile);
	TcpManager::init({authority.empty() ? config.authorityFile : authority, config.serverName, config.plainConnection});
	Sound::open();

	Client client({.title = "星河物语"});
	if (!client.running())
		return 1; // the log says why nothing can be seen
	client.start(tables);
	using Time = std::chrono::steady_clock;
	auto last = Time::now();
	while (client.running()) {
		auto now = Time::now();
		client.frame(std::min(0.1f, std::chrono::duration<float>(now - last).count()));
		last = now;
	}
	Sound::close();
}
