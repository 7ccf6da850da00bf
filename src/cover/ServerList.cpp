/*
 * Fetches the text of the server list, turns it into records, and keeps the player's latest
 * choices in the user options. NetWork tries the endpoints in turn through ask; the first text
 * that yields at least one server replaces the list and lets the caller go on. One Owner stands
 * behind the pending request, so replacing or resetting it drops the answer. Recent servers are
 * stored as ids and checked against the current list whenever they are read.
 */
#include "cover/ServerList.h"

#include "engine/CommonUitls.h"
#include "Game/UI/Boards/ChoiceBoard.h"
#include "Game/UserOption.h"
#include "platform/base/Log.h"
#include "platform/native/config.h"
#include "platform/native/Http.h"
#include "QyxConfig.h"
#include "sdk/sdk.h"
#include "sdk/Tracking.h"

constexpr int recentCount = 4;
constexpr size_t unreadBeforeAddress = 9;

ServerList &serverList()
{
	static ServerList list;
	return list;
}

// An empty id finds nothing, even if a line began with "@" and so gave a server without an id. The
// pointer leads into server_res and is good only until the next list replaces it.
const ServerRecord *ServerList::find(const std::string &id) const
{
	for (const ServerRecord &server : server_res)
		if (!id.empty() && server.id == id)
			return &server;
	return nullptr;
}

// ---- reading ----

// What follows the comma of a line: nine bytes that don't matter, the address, and behind "#" the server to join.
static void readAddress(ServerRecord &server, std::string text)
{
	// "123456789host:7000#join" gives socket_ip "host", socket_port "7000", ip "join" and iddc
	// false. Nine bytes or fewer leave the address empty.
	text = text.size() > unreadBeforeAddress ? text.substr(unreadBeforeAddress) : "";
	if (size_t hash = text.find('#'); hash != std::string::npos) {
		server.ip = text.substr(hash + 1);
		server.iddc = false;
		text.resize(hash);
	}
	auto parts = string_split(text, ":");
	if (!parts.empty())
		server.socket_ip = parts[0];
	if (parts.size() > 1)
		server.socket_port = parts[1];
}

static std::optional<ServerRecord> readServer(const std::string &line, bool first)
{
	size_t at = line.find('@');
	if (at == std::string::npos)
		return {};
	ServerRecord server;
	server.id = line.substr(0, at);
	std::string rest = line.substr(at + 1);
	// An "=" counts as the state's only before the comma; a later one belongs to the address. With
	// "Rose=离线" comma is npos, larger than any position, so the state runs to the end of the line.
	size_t equals = rest.find('='), comma = rest.find(',');
	server.servername = rest.substr(0, std::min(equals, comma));
	if (equals != std::string::npos && equals < comma)
		server.serverstate = rest.substr(equals + 1, comma == std::string::npos ? comma : comma - equals - 1);
	if (comma != std::string::npos)
		readAddress(server, rest.substr(comma + 1));
	bool maintained = server.serverstate == "维护", offline = server.serverstate == "离线";
	// Only the first server of the list can be marked new. If it is in maintenance or offline it
	// gets 3, and the second one is still 2.
	server.xin_re = maintained || offline ? 3 : first ? 1 : 2;
	if (maintained || offline)
		server.servername += (maintained ? " [c 0xffffff]" : " [c 0xa3a3a3]") + server.serverstate;
	return server;
}

std::optional<std::vector<ServerRecord>> parseServerList(const std::string &text, std::string &news)
{
	// The split drops pieces under two bytes, so blank lines never reach readServer.
	std::vector<std::string> lines = string_split(text, "\n");
	// Only the last line can bring news, and it has to be taken off, or it would be read as a
	// server and could spoil the whole list.
	if (!lines.empty() && lines.back().find("news") != std::string::npos) {
		size_t equals = lines.back().find('=');
		news = equals == std::string::npos ? "" : lines.back().substr(equals + 1);
		lines.pop_back();
	}
	std::vector<ServerRecord> servers;
	for (const std::string &line : lines) {
		// One line without "@" rejects the whole text, which makes ask go on to the next endpoint.
		auto server = readServer(line, servers.empty());
		if (!server)
			return {};
		servers.push_back(std::move(*server));
	}
	return servers;
}

// ---- fetching ----

static std::optional<Owner> fetch; // a later one silences the earlier

static std::string listAddress(const std::string &endpoint)
{
	std::string version = addressValue(config::getClientVersion());
	return endpoint + "?version=" + version + "&uiver=" + version +
		   "&format=v4&channel=" + addressValue(SDK_PLAMFORM());
}

static bool takeList(const std::string &text)
{
	// An empty list counts as a failure too, and the servers known so far stay until a usable list
	// is complete.
	auto servers = parseServerList(text, serverList().server_news);
	if (!servers || servers->empty())
		return false;
	serverList().server_res = std::move(*servers);
	return true;
}

// The endpoints are asked one after the other, until one has a list.
static void ask(std::vector<std::string> endpoints, std::function<void()> ready)
{
	if (endpoints.empty())
		return showRetryBoard("无法获取服务器列表,请稍后重试", [ready] { NetWork(ready); });
	std::string address = listAddress(endpoints.front());
	// The endpoint is removed before the request, so that the answer's handler holds only those
	// still to be tried.
	endpoints.erase(endpoints.begin());
	Utils::GetConnectByAddress(address, *fetch, [endpoints, ready](const std::optional<std::string> &text) {
		if (!text || !takeList(*text))
			return ask(endpoints, ready);
		sendLogInfo(6);
		sdk_showLogin();
		ready();
	});
}

void NetWork(std::function<void()> ready)
{
	sendLogInfo(5);
	// Must come before ask, which dereferences fetch.
	fetch.emplace();
	if (qyxConfig().isLocal == 1) {
		logLine("LOCAL GAME!!!!!");
		ready();
	} else {
		ask({qyxConfig().fen_ip, qyxConfig().fen_ip_standby}, std::move(ready));
	}
}

void endNetWork() { fetch.reset(); }

// ---- the player's choice ----

static std::string recentKey(int place) { return "recentlyServer" + std::to_string(place + 1); }

std::vector<std::string> recentServers()
{
	std::vector<std::string> recent;
	for (int place = 0; place < recentCount; place++) {
		std::string id = getUserOption(recentKey(place));
		// A server that has left the list reads as an empty place, so the result keeps its four
		// places.
		recent.push_back(serverList().find(id) ? id : "");
	}
	return recent;
}

void saverecentlyLoginedServerId(const std::string &id)
{
	std::vector<std::string> recent = recentServers();
	// One place goes and one comes, so four remain. From 1, 2, 3, 4, choosing 3 gives 3, 1, 2, 4,
	// and choosing 5 drops the last: 5, 1, 2, 3. A reverse iterator's base lies one past its
	// element, hence the prev.
	auto known = std::find(recent.rbegin(), recent.rend(), id);
	recent.erase(known == recent.rend() ? recent.end() - 1 : std::prev(known.base()));
	recent.insert(recent.begin(), id);
	for (int place = 0; place < recentCount; place++)
		setUserOption(recentKey(place), recent[place]);
	saveUserOption();
}

void chooseServer(const std::string &id)
{
	// Set first, so that the saving at the end of the next call covers this option as well.
	setUserOption("realyId", id);
	saverecentlyLoginedServerId(id);
}

std::string getLoginServerName()
{
	const ServerRecord *server = serverList().find(getUserOption(recentKey(0)));
	return server ? server->servername : "";
}
