#include "Server.h"

#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "message/FightSession.h"
#include "message/Front.h"
#include "message/Replies.h"
#include "native/Loopback.h"
#include "platform/base/Log.h"
#include "platform/native/Files.h"
#include "platform/native/Http.h"
#include "platform/native/TcpManager.h"
#include "platform/native/UpdateArchive.h"

#include <gtest/gtest.h>

namespace
{
// A server for all tests, and its folder.
struct DevServer
{
	TemporaryFolder folder;
	devserver::Server server{{0, 0, folder.path, SOURCE_DIR "/data", "1.2.21"}};
	std::thread thread{[this] { server.run(); }};

	~DevServer()
	{
		server.stop();
		thread.join();
	}

	std::string web(const std::string &path)
	{
		Owner owner;
		std::optional<std::string> body;
		std::string address = "http://127.0.0.1:" + std::to_string(server.httpPort()) + path;
		Utils::GetConnectByAddress(address, owner, [&](auto text) { body = text; });
		EXPECT_TRUE(comes([&] { return body.has_value(); }));
		return body.value_or("");
	}
};

// The client without its screens: real connection, real handling of replies. It keeps what a player would be told.
struct Client : Front
{
	DevServer &dev;
	std::string told;
	bool waiting = false, loading = false, kickedOut = false;
	int battles = 0;
	std::vector<std::pair<int, int>> replies;

	explicit Client(DevServer &dev) : dev(dev)
	{
		setFront(this);
		TcpManager::init(ConnectionSettings{dev.folder.path + "/authority.pem", devserver::Server::name});
		TcpManager::GetInstance().Connect("127.0.0.1", dev.server.port());
		EXPECT_TRUE(comes([] { return TcpManager::GetInstance().isContented(); }));
	}
	~Client() override
	{
		setFront(nullptr);
		TcpManager::GetInstance().closeConnect();
	}

	void stopWaiting() override { waiting = false; }
	void toast(const std::string &text) override { told = text; }
	void ask(const Board &board) override { told = board.text; }
	void startLoading() override { loading = true; }
	void kicked() override { kickedOut = true; }
	void queueBattle() override { battles++; }
	void send(const Message &message, bool) override { ask(message.type, message.command, {message.body}); }

	void receive()
	{
		while (auto reply = TcpManager::GetInstance().getFirstMsg()) {
			int logged = loggedLines();
			handleReply(*reply);
			EXPECT_EQ(loggedLines(), logged) << "reply " << reply->type << "," << reply->command;
			replies.emplace_back(reply->type, reply->command);
		}
	}

	// Sends a request and handles replies until the waiting screen would close; then what comes right behind.
	void ask(int type, int command, const ByteWriter &body = {})
	{
		told.clear();
		waiting = true;
		TcpManager::GetInstance().sendMessage(type, command, body.bytes);
		EXPECT_TRUE(comes([&] {
			receive();
			return !waiting;
		})) << "no answer to " << type << "," << command;
		std::this_thread::sleep_for(std::chrono::milliseconds(30));
		receive();
	}
};

TEST(Roads, Placeholder) {}
}
