#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

// One game server as the list tells of it.
struct ServerRecord
{
	std::string id;
	std::string servername; // with its state, marked up, when it can't be entered
	std::string serverstate;
	std::string socket_ip, socket_port; // where to connect to; empty: nowhere
	std::string ip;						// the game server that a relay is told to join
	int xin_re = 3;						// 1 new, 2 hot, 3 unmarked
	bool iddc = true;					// direct; false: through a relay
};

// The game servers and the news that came with them.
struct ServerList
{
	std::vector<ServerRecord> server_res;
	std::string server_news;

	const ServerRecord *find(const std::string &id) const;
};

// The list of the last fetch.
ServerList &serverList();

// Reads the list's text; nothing when a line can't be a server. News stay as they were unless the text brings some.
std::optional<std::vector<ServerRecord>> parseServerList(const std::string &text, std::string &news);

// Fetches the list, from the standby address if need be, and calls `ready` once there is at least one server. Until
// then a board offers to try again.
void NetWork(std::function<void()> ready);

// Breaks the fetch off: nothing more comes of it.
void endNetWork();

// The name of the server that was entered last.
std::string getLoginServerName();

// The four servers that were chosen last, the newest first; an empty id is an empty place.
std::vector<std::string> recentServers();
void saverecentlyLoginedServerId(const std::string &id);

// Remembers the server that the player will enter.
void chooseServer(const std::string &id);
