#include "ClientTest.h"

#include "Game/CmdRuner.h"
#include "message/ids/Login.h"
#include "message/ids/Shop.h"
#include "message/Request.h"
#include "net.h"

// Whatever the player is in the middle of, the way back to the title leaves nothing of it, and the next login works.
class ReturnToTitleTest : public ClientTest
{
protected:
	void expectCleanTitle()
	{
		EXPECT_EQ(client->state(), GameState_Cover);
		EXPECT_TRUE(GameUIManager::openForms().empty());
		EXPECT_FALSE(CmdManager::getInstance().isRuning());
		EXPECT_FALSE(Connection::getInstance().busy());
		EXPECT_FALSE(server->isContented()) << "late answers would reach the title";
		EXPECT_EQ(client->stage.timeScale, 1);
		reachTitle();
		pass(6); // a loading screen that went on would have ended by now
		ASSERT_EQ(GameUIManager::openForms().size(), 1u);
		EXPECT_EQ(client->state(), GameState_Cover);
		server->outcome = ConnectState_ok;
		server->sent.clear();
		logIn();
		EXPECT_EQ(client->state(), GameState_Gameing);

		server->breakOff();
		net();
		ASSERT_TRUE(until([&] { return sentTimes(SEND_LOGIN, C_LOGIN_MZLOGIN) == 2; }));
		frame();
		EXPECT_EQ(sentTimes(SEND_SHOP, C_ITEMSHOP_CLICK_OK), 0) << "a purchase of the account before";
	}
};

TEST_F(ReturnToTitleTest, FromTheLoadingScreen)
{
	startWithAccount();
	logIn(50);
	queueForm("UI_exit"); // would open behind it
	server->reply(REC_LOGIN, S_LOGIN_DELAY, ByteWriter().s("请稍后再来"));
	frame();
	EXPECT_EQ(textOf("text"), "请稍后再来");
	GameUIManager::closeAllUIForm();
	expectCleanTitle();
}

TEST_F(ReturnToTitleTest, FromABattle)
{
	startWithAccount();
	logIn();
	client->playOpening();
	queueForm("UI_exit");
	ASSERT_TRUE(opens("FightLayer"));
	client->stage.timeScale = 3;
	client->returnToCover();
	expectCleanTitle();
}

// A store's logout can come while the connection's board asks the player.
TEST_F(ReturnToTitleTest, FromTheBoardOfABrokenConnection)
{
	startWithAccount();
	logIn();
	server->breakOff();
	server->outcome = ConnectState_fail;
	request(SEND_SHOP, C_ITEMSHOP_CLICK_OK).send();
	ASSERT_TRUE(until([&] { return shown("cancel") != nullptr; }));
	client->returnToCover();
	EXPECT_FALSE(shown("cancel"));
	expectCleanTitle();
}

TEST_F(ReturnToTitleTest, FromInsideACommand)
{
	startWithAccount();
	logIn();
	queueFunction([this] { client->returnToCover(); });
	queueForm("UI_exit");
	frame();
	expectCleanTitle();
}

// The server logs the player out while he is still loading: the board stays until he has read it, and nothing logs him
// in again meanwhile.
TEST_F(ReturnToTitleTest, AfterAKickThatCameWhileLoading)
{
	startWithAccount();
	logIn(50);
	server->reply(REC_LOGIN, S_LOGIN_KICK, ByteWriter().s("您的账号在别处登录"));
	frame();
	server->breakOff();
	pass(6);
	EXPECT_EQ(client->state(), GameState_Kick);
	EXPECT_FALSE(GameUIManager::isOpen("MainUI"));
	EXPECT_EQ(textOf("text"), "您的账号在别处登录");
	request(SEND_SHOP, C_ITEMSHOP_CLICK_OK).send();
	pass(1);
	EXPECT_EQ(server->attempts.size(), 1u);
	tap("bt_ok");
	expectCleanTitle();
}

// Else two devices would throw each other out for ever.
TEST_F(ReturnToTitleTest, AfterAKickTheGameIsNotEnteredByItself)
{
	startWithAccount();
	logIn();
	server->reply(REC_LOGIN, S_LOGIN_KICK, ByteWriter().s("您的账号在别处登录"));
	frame();
	tap("bt_ok");
	reachTitle();
	server->sent.clear();
	pass(15);
	EXPECT_EQ(client->state(), GameState_Cover);
	EXPECT_EQ(sentTimes(SEND_LOGIN, C_LOGIN_MZLOGIN), 0);
}
