#pragma once

#include "Client.h"
#include "cover/ServerList.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UserOption.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Credentials.h"
#include "message/ids/Login.h"
#include "message/MessageIds.h"
#include "message/MsgLogin.h"
#include "native/Loopback.h"
#include "platform/base/Clock.h"
#include "platform/native/config.h"
#include "platform/native/Files.h"
#include "platform/native/Http.h"
#include "platform/native/ScriptedTcpManager.h"
#include "platform/native/ScriptedUpdateDownloader.h"
#include "platform/widget/Widget.h"
#include "QyxConfig.h"

#include <gtest/gtest.h>

// The whole client without a window and without a network: a test is the game server, the web and the player's finger.
class ClientTest : public testing::Test
{
protected:
	static void SetUpTestSuite() { loadTables({SOURCE_DIR "/data"}); }

	ClientTest()
	{
		VogFileUtils::setWritablePath(folder.path + "/");
		VogFileUtils::setShipped({SOURCE_DIR "/res", SOURCE_DIR}, "1.2.20");
		Clock::set(1'700'000'000, 1000);
		config::build = {};
		resetUserOptions();
		loginSession() = {};
		credentials() = {};
		serverList() = {};
		IsFirstGame = false;
		resetAccount();
		// The two hosts differ so that the HTTP answer below can tell a main address from its
		// standby.
		setQyxConfig({.VERSION_URL = "https://one/list",
					  .VERSION_URL_standby = "https://two/list",
					  .DownlodPath = "https://one/",
					  .DownlodPath_standby = "https://two/",
					  .fen_ip = "https://one/servers",
					  .fen_ip_standby = "https://two/servers"});

		// init takes ownership; the raw pointer is kept so that the test can script the server and
		// read its log.
		TcpManager::init(std::unique_ptr<TcpManager>(server = new ScriptedTcpManager));
		UpdateDownloader::init(std::unique_ptr<UpdateDownloader>(downloader = new ScriptedUpdateDownloader));
		server->onRequest = [this](const Message &request) { answer(request); };
		Utils::answerHttpWith([this](const std::string &address) {
			fetched.push_back(address);
			return address.starts_with("https://one/servers") ? servers : standbyServers;
		});
		client = std::make_unique<Client>(Stage::Options{.window = false});
	}
	~ClientTest() override
	{
		// The client goes while the fixture is still whole. The HTTP handler captures this and has
		// to be taken away before the fixture is gone.
		client = nullptr;
		Utils::answerHttpWith(nullptr);
		config::build = {};
	}

	// ---- time ----

	void pass(float seconds)
	{
		constexpr float step = 0.05f;
		// Stopping at half a step keeps float rounding from adding a frame: 0.3 seconds are six
		// frames, whatever tiny rest remains.
		for (float left = seconds; left > step / 2; left -= step)
			frame(step);
	}
	void frame(float dt = 0.05f)
	{
		Clock::advance(dt);
		client->frame(dt);
	}
	bool until(const std::function<bool()> &condition, float seconds = 30)
	{
		// The condition is tried before each frame, so one that already holds costs no time.
		for (float passed = 0; passed < seconds && !condition(); passed += 0.05f)
			frame();
		return condition();
	}
	bool opens(const std::string &form)
	{
		return until([&] { return GameUIManager::isOpen(form); });
	}

	// ---- the player ----

	// The topmost widget of that name that a finger could reach.
	static Node *shown(const std::string &name)
	{
		// Walks from the last child, the topmost, down. If the node found in one layer is hidden,
		// the search goes on in the layer below.
		const auto &layers = VogGetMainScene().children();
		for (auto layer = layers.rbegin(); layer != layers.rend(); ++layer)
			if (Node *found = (*layer)->find(name); found && found->shown())
				return found;
		return nullptr;
	}
	void tap(const std::string &name)
	{
		Node *found = shown(name);
		// A failed ASSERT leaves this helper but not the test that called it, so later lines of
		// the test still run.
		ASSERT_TRUE(found) << "nothing to tap: " << name;
		Rect place = found->windowRect();
		// The finger hits a place and not the widget itself, so what lies over the widget can take
		// the tap.
		client->stage.touches.press({place.x + place.width / 2, place.y + place.height / 2});
		client->stage.touches.release({place.x + place.width / 2, place.y + place.height / 2});
		frame();
	}
	static std::string textOf(const std::string &name)
	{
		auto *found = dynamic_cast<Widget *>(shown(name));
		return found ? found->text() : "(not shown)";
	}

	// ---- the way in ----

	// From the start, or from a return to the title, to the title screen.
	void reachTitle()
	{
		// Counted first, because on a return to the title the earlier searches are still in the
		// list.
		size_t before = downloader->asked.size();
		ASSERT_TRUE(until([&] { return downloader->asked.size() > before; })) << "no search for updates";
		downloader->tell({UpdateEvent::VersionInfo, "1.2.20#1M"});
		ASSERT_TRUE(opens("UI_cover"));
	}
	void startWithAccount()
	{
		// Loaded before the two options are set: a second load in the same run changes nothing, so
		// it can't overwrite them.
		loadUserOption();
		setUserOption("username", "lan");
		setUserOption("password", "umbrella");
		client->start();
		reachTitle();
	}

	// From the title to the loading screen or, with a frame more than a hundred, to the home screen.
	void logIn(int loadingFrames = 105)
	{
		tap("bt_ok");
		ASSERT_TRUE(opens("GameLoading"));
		// The default of 105 runs 104 more frames, enough to finish loading; 50 stops halfway
		// through.
		for (int i = 1; i < loadingFrames; i++)
			frame();
	}

	// Lets the server answer logins as one that knows the account and its role.
	void answer(const Message &request)
	{
		// Registrations and other requests get no answer here; a test has to reply to them itself.
		if (silent || request.type != SEND_LOGIN || request.command != C_LOGIN_MZLOGIN)
			return;
		server->reply(REC_LOGIN, S_LOGIN_LOGININFO, ByteWriter().i(7).s("lan").s("阿岚").i(1).s("code").s("42"));
	}

	int sentTimes(int type, int command) const
	{
		return int(std::count_if(server->sent.begin(), server->sent.end(), [&](const Message &message) {
			return message.type == type && message.command == command;
		}));
	}

	// The body of the last such request.
	ByteReader lastSent(int type, int command) const
	{
		for (auto message = server->sent.rbegin(); message != server->sent.rend(); ++message)
			if (message->type == type && message->command == command)
				return ByteReader(message->body);
		ADD_FAILURE() << "never sent: " << type << "/" << command;
		return ByteReader("");
	}

	TemporaryFolder folder;
	ScriptedTcpManager *server;
	ScriptedUpdateDownloader *downloader;
	bool silent = false;
	// One server a line. Nine characters after the comma, the length of "socketip=", come before
	// the address, which is why ConnectionTest can write 123456789host:2000 and expect host:2000.
	std::string servers = "01@灯市=开放,socketip=10.0.0.1:2000\n02@栈桥=开放,socketip=10.0.0.2:2000", standbyServers;
	std::vector<std::string> fetched;
	std::unique_ptr<Client> client;
};
