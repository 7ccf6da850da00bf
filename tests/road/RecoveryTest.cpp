#include "Road.h"

#include "cover/ServerList.h"
#include "Game/objs/Player.h"
#include "Game/UI/Boards/Waiting.h"
#include "message/ids/Heartbeat.h"
#include "message/Request.h"
#include "net.h"

// The connection to a real server breaks and comes back. Wherever the player is then, he has a button that works.
class Recovery : public testing::Test
{
protected:
	void reachTitle()
	{
		road = std::make_unique<Road>();
		ASSERT_TRUE(road->until([&] { return road->shown("bt_ok") != nullptr; }));
		road->tap("bt_ok"); // installs the update
		ASSERT_TRUE(road->opens("UI_cover"));
		setUserOption("username", "tester");
		setUserOption("password", "secret");
		port = std::stoi(serverList().server_res[0].socket_port);
	}

	// The server gives a role at once to whoever comes back in the middle of the game.
	void reachTitleWithRole()
	{
		reachTitle();
		credentials() = {"tester", "secret", true};
		road->client->setState(GameState_Gameing);
		net();
		ASSERT_TRUE(playsOn());
		road->client->returnToCover();
		ASSERT_TRUE(road->opens("UI_cover"));
		road->play(5); // until another login may be tried
	}

	// The same addresses, but the accounts are gone.
	void restartServer()
	{
		const std::string &web = qyxConfig().fen_ip;
		road->startServer(port, std::stoi(web.substr(web.find(':', 6) + 1)));
	}

	bool isAsked()
	{
		return road->until([&] { return road->shown("cancel") != nullptr; });
	}

	// Connected and logged in again, with nothing in the player's way.
	bool playsOn()
	{
		return road->until([] {
			return TcpManager::GetInstance().isContented() && !Connection::getInstance().busy() && !isWaiting();
		});
	}

	std::unique_ptr<Road> road;
	int port = 0;
};

TEST_F(Recovery, AtTheTitleAndOnTheRoleScreen)
{
	reachTitle();
	road->stopServer();
	road->tap("bt_ok");
	ASSERT_TRUE(isAsked());
	road->shot("recovery_board");
	restartServer();
	road->tap("bt_ok");
	ASSERT_TRUE(road->opens("FightLayer"));

	ASSERT_TRUE(road->watches({"UI_selectrole"}, 400));
	road->play(6); // the title card
	road->stopServer();
	restartServer();
	road->write("name", "潮生");
	road->tap("item_1");
	road->tap("button_ok"); // finds the link broken, and the client logs in again
	ASSERT_TRUE(playsOn());
	road->tap("button_ok");
	ASSERT_TRUE(road->opens("MainUI"));
	EXPECT_EQ(player().m_name, "潮生");
}

TEST_F(Recovery, InTheLoadingScreenAndInTheGame)
{
	reachTitleWithRole();
	road->tap("bt_ok");
	ASSERT_TRUE(road->opens("GameLoading"));
	road->stopServer();
	ASSERT_TRUE(road->opens("MainUI"));
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false);
	ASSERT_TRUE(isAsked());
	restartServer();
	road->tap("bt_ok");
	ASSERT_TRUE(playsOn());

	road->stopServer(); // and is back before the player notices
	restartServer();
	player().m_name.clear();
	request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false);
	ASSERT_TRUE(playsOn());
	EXPECT_FALSE(player().m_name.empty());
	EXPECT_FALSE(road->shown("cancel"));
	EXPECT_TRUE(GameUIManager::isOpen("MainUI"));
}

TEST_F(Recovery, FromARelayThatRefuses)
{
	reachTitle();
	setUserOption("realyId", "05");
	road->tap("bt_ok");
	ASSERT_TRUE(road->opens("UI_topboard"));
	ASSERT_TRUE(road->opens("UI_cover"));
	setUserOption("realyId", "02"); // a relay that lets him in
	road->play(3);
	road->tap("bt_ok");
	EXPECT_TRUE(road->opens("FightLayer"));
}

TEST_F(Recovery, FromAnAddressThatSwallowsEverything)
{
	reachTitle();
	TcpManager::init(ConnectionSettings{.authorityFile = VogFileUtils::getWritablePath() + "authority.pem",
										.serverName = devserver::Server::name,
										.timeLimit = 0.3});
	road->stopServer();
	{
		std::atomic<bool> ends = false;
		Loopback hole([&ends](Loopback::Socket) {
			while (!ends)
				std::this_thread::sleep_for(std::chrono::milliseconds(5));
		});
		port = hole.port();
		serverList().server_res[0].socket_port = std::to_string(port);
		road->tap("bt_ok");
		EXPECT_TRUE(isAsked());
		ends = true;
	}
	restartServer();
	road->tap("bt_ok");
	EXPECT_TRUE(road->opens("FightLayer"));
}
