#pragma once

#include "Client.h"
#include "Game/CmdRuner.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Boards/Waiting.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UserOption.h"
#include "message/Account.h"
#include "message/Credentials.h"
#include "message/MsgLogin.h"
#include "native/Loopback.h"
#include "platform/native/Files.h"
#include "platform/native/TcpManager.h"
#include "play/Finger.h"
#include "QyxConfig.h"
#include "Server.h"

#include <gtest/gtest.h>

#include <thread>

// The real client against the real server, from its first start, played by a finger. Each station leaves a picture in
// build/shots/.
class Road : public Finger
{
public:
	explicit Road(int height = 960, bool guided = false) : height(height), guided(guided)
	{
		VogFileUtils::setWritablePath(folder.path + "/");
		VogFileUtils::setShipped({SOURCE_DIR "/build/res", SOURCE_DIR "/res", SOURCE_DIR}, "1.2.20");
		EXPECT_TRUE(loadTables({SOURCE_DIR "/data"}));
		startServer();
		settings();
		client = std::make_unique<Client>(Stage::Options{.width = 640, .height = height, .offscreen = true});
		client->stage.blind = true;
		client->start();
	}
	~Road() override
	{
		client = nullptr;
		TcpManager::GetInstance().closeConnect();
		stopServer();
		forgetPlayer();
	}

	// ---- the server ----

	void startServer(int port = 0, int httpPort = 0)
	{
		server = std::make_unique<devserver::Server>(
			devserver::Settings{port, httpPort, folder.path, SOURCE_DIR "/data", "1.2.21"});
		answering = std::thread([this] { server->run(); });
	}
	void stopServer()
	{
		if (!server)
			return;
		server->stop();
		answering.join();
		server = nullptr;
	}

	// ---- the player ----

	// Lets the game run until something is so; false when it doesn't come within so many seconds of play.
	template <typename Condition> bool until(Condition condition, float seconds = 60)
	{
		for (float passed = 0; passed < seconds; passed += step) {
			if (condition())
				return true;
			client->frame(step);
			std::this_thread::sleep_for(std::chrono::milliseconds(1));
		}
		return condition();
	}

	void play(float seconds)
	{
		until([] { return false; }, seconds);
	}

	// The same as fast as it goes, unless the server is waited for.
	void hurry(float seconds)
	{
		for (float passed = 0; passed < seconds; passed += step)
			isWaiting() ? play(step) : client->frame(step);
	}

	bool opens(const std::string &form, float seconds = 60)
	{
		bool open = until([&] { return GameUIManager::isOpen(form); }, seconds);
		if (!open)
			shot("missing_" + form);
		return open;
	}

	// Watches a battle or a story, tapping its lines away where nothing else takes a touch, until one of the forms
	// opens.
	bool watches(std::initializer_list<const char *> forms, float seconds)
	{
		auto any = [&] { return std::any_of(forms.begin(), forms.end(), GameUIManager::isOpen); };
		for (float passed = 0; passed < seconds && !any(); passed += 0.5f) {
			hurry(0.5f);
			if (!any())
				touch({636, 500});
		}
		if (!any())
			shot(std::string("missing_") + *forms.begin());
		return any();
	}

	// Lets what a tap has begun come to its end.
	void settle()
	{
		play(0.5f);
		until([] { return !isWaiting(); });
	}

	// Taps away what people say until nobody says anything more.
	void hearOut()
	{
		for (int lines = 0; lines < 60 && CmdManager::getInstance().isRuning(); lines++) {
			touch({636, 500});
			play(0.5f);
		}
	}

	// From the title to a new account.
	void signUp()
	{
		tap("bt_zhanghao");
		tap("bt_zhuce");
		write("l_zhanghao", "tester");
		write("l_mima", "secret");
		write("l_mimaqueren", "secret");
		play(0.5f);
		shot("05_register");
		tap("bt_ok");
	}

	void shot(const std::string &name)
	{
		std::string size = height == 960 ? "" : "_" + std::to_string(height);
		EXPECT_TRUE(client->stage.savePicture(SOURCE_DIR "/build/shots/" + name + size + ".png"));
	}

	std::unique_ptr<Client> client;

protected:
	void letPass(float seconds) override { play(std::max(seconds, step)); }
	void complain(const std::string &reason) override
	{
		shot("complaint");
		ADD_FAILURE() << reason;
	}

private:
	// The next run of the client knows nothing of this one.
	static void forgetPlayer()
	{
		resetUserOptions();
		credentials() = {};
		resetAccount();
		IsFirstGame = false;
	}

	void settings()
	{
		QyxConfig config;
		std::string web = "http://127.0.0.1:" + std::to_string(server->httpPort());
		config.VERSION_URL = config.VERSION_URL_standby = web + "/qyxver/version";
		config.DownlodPath = config.DownlodPath_standby = web + "/client/";
		config.fen_ip = config.fen_ip_standby = web + "/qyxipd/serverlist2";
		config.tracking = web + "/catrack/cat";
		config.isCloseGuide = !guided;
		setQyxConfig(config);
		TcpManager::init(ConnectionSettings{folder.path + "/authority.pem", devserver::Server::name});
	}

	static constexpr float step = 1.0f / 30;
	int height;
	bool guided;
	TemporaryFolder folder;
	std::unique_ptr<devserver::Server> server;
	std::thread answering;
};
