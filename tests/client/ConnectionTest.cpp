#include "ClientTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/Boards/Waiting.h"
#include "message/ids/Friend.h"
#include "message/ids/Login.h"
#include "message/ids/Player.h"
#include "message/ids/Shop.h"
#include "message/ids/Ui.h"
#include "message/MsgPlayer.h"
#include "message/Request.h"
#include "net.h"

// How the player gets into the game, and back into it when the connection breaks.
class ConnectionTest : public ClientTest
{
protected:
	void breakLink()
	{
		server->breakOff();
		server->outcome = ConnectState_fail;
	}
	static void buy() { request(SEND_SHOP, C_ITEMSHOP_CLICK_OK).i(5).send(); }
	int purchases() const { return sentTimes(SEND_SHOP, C_ITEMSHOP_CLICK_OK); }
	int logins() const { return sentTimes(SEND_LOGIN, C_LOGIN_MZLOGIN); }
};

TEST_F(ConnectionTest, LeadsFromTheTitleToTheGame)
{
	startWithAccount();
	logIn();
	EXPECT_EQ(client->state(), GameState_Gameing);
	EXPECT_EQ(server->attempts, std::vector<std::string>{"10.0.0.1:2000"});
	EXPECT_TRUE(GameUIManager::isOpen("MainUI"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_cover") || GameUIManager::isOpen("GameLoading"));
	EXPECT_EQ(player().m_name, "阿岚");

	ByteReader login = lastSent(SEND_LOGIN, C_LOGIN_MZLOGIN);
	EXPECT_EQ(login.s(), "lan");
	EXPECT_EQ(login.s(), "umbrella");
	EXPECT_EQ(login.s(), "");
	EXPECT_FALSE(login.s().empty());
	EXPECT_EQ(login.s(), "1.2.0-CGWVOG99");
	EXPECT_FALSE(login.s().empty());
	EXPECT_EQ(login.i(), 0);
	EXPECT_EQ(login.left(), 0u);
}

TEST_F(ConnectionTest, TriesAgainByItselfAndThenAsks)
{
	startWithAccount();
	server->outcome = ConnectState_fail;
	tap("bt_ok");
	pass(4.5f);
	EXPECT_EQ(server->attempts.size(), 1u);
	EXPECT_FALSE(shown("cancel"));
	pass(1);
	EXPECT_EQ(server->attempts.size(), 2u);
	EXPECT_EQ(textOf("cancel"), "退出");
	tap("bt_ok"); // again, and this time the board comes back at once
	pass(0.3f);
	EXPECT_EQ(server->attempts.size(), 3u);
	server->outcome = ConnectState_ok;
	loginSession().isSelectRole = true; // a new role was asked for before the link broke
	tap("bt_ok");
	ASSERT_TRUE(until([] { return !Connection::getInstance().busy(); }));
	EXPECT_FALSE(loginSession().isSelectRole);
	EXPECT_TRUE(opens("MainUI"));
	EXPECT_FALSE(Connection::getInstance().busy());
}

TEST_F(ConnectionTest, LeavingTheBoardEndsTheClientAtTheTitleAndOnlyThere)
{
	startWithAccount();
	logIn();
	breakLink();
	buy();
	ASSERT_TRUE(until([&] { return shown("cancel") != nullptr; }));
	tap("cancel");
	EXPECT_TRUE(client->running());
	reachTitle();
	tap("bt_ok");
	ASSERT_TRUE(until([&] { return shown("cancel") != nullptr; }));
	tap("cancel");
	EXPECT_FALSE(client->running());
}

// What the player asked for while the link was down is done once he is logged in again, and a heartbeat doesn't push it
// out.
TEST_F(ConnectionTest, KeepsTheRequestThatItBrokeOn)
{
	startWithAccount();
	logIn();
	breakLink();
	Clock::advance(120);
	request(SEND_FRIEND, C_FRIEND_DELETE).i(5).send();
	acknowledgeGuide(200003); // nobody waits for it, so that it takes nobody's place
	pass(1);
	buy(); // a later tap takes its place; what one tap asks for stays together
	request(SEND_SHOP, C_ITEMSHOP_REQ_FORM).send();
	notify(request(SEND_UI, C_CHAT_FORM_REQUEST).i(0));
	pass(1);
	EXPECT_EQ(purchases(), 0);
	server->outcome = ConnectState_ok;
	ASSERT_TRUE(until([&] { return purchases() == 1; }));
	EXPECT_TRUE(isWaiting());
	EXPECT_EQ(sentTimes(SEND_SHOP, C_ITEMSHOP_REQ_FORM), 1);
	EXPECT_EQ(sentTimes(SEND_FRIEND, C_FRIEND_DELETE), 0);
	EXPECT_EQ(sentTimes(SEND_PLAYER, C_PLAYER_GUIDBACK), 1);
	EXPECT_EQ(sentTimes(SEND_UI, C_CHAT_FORM_REQUEST), 0);
	ByteReader login = lastSent(SEND_LOGIN, C_LOGIN_MZLOGIN);
	for (int i = 0; i < 6; i++)
		login.s();
	EXPECT_EQ(login.i(), 1) << "a login in the middle of the game";
	EXPECT_TRUE(GameUIManager::isOpen("MainUI"));
}

TEST_F(ConnectionTest, ConnectsAnewWhenNoAnswerComes)
{
	startWithAccount();
	logIn();
	buy();
	EXPECT_TRUE(isWaiting());
	pass(9);
	EXPECT_TRUE(isWaiting());
	EXPECT_EQ(server->attempts.size(), 1u);
	pass(3);
	EXPECT_FALSE(isWaiting());
	EXPECT_EQ(server->attempts.size(), 2u);
}

// A server that accepts every connection and never says a word: two tries, then the player decides.
TEST_F(ConnectionTest, AsksWhenTheServerStaysSilent)
{
	startWithAccount();
	logIn();
	silent = true;
	server->breakOff();
	buy();
	pass(25);
	EXPECT_EQ(server->attempts.size(), 3u);
	ASSERT_EQ(textOf("cancel"), "退出");
	pass(30);
	EXPECT_EQ(server->attempts.size(), 3u);
	silent = false;
	tap("bt_ok");
	ASSERT_TRUE(until([&] { return purchases() == 1; }));
}

// The password was changed elsewhere: the player reads why he can't go on, and can log in anew.
TEST_F(ConnectionTest, GoesBackToTheTitleWhenTheServerDoesNotKnowThePlayerAnyMore)
{
	startWithAccount();
	logIn();
	server->reply(REC_UI, S_UI_TOPBOARD_2S, ByteWriter().s("背包已满")); // any other refusal
	pass(3);
	EXPECT_TRUE(GameUIManager::isOpen("MainUI"));
	silent = true;
	server->breakOff();
	buy();
	ASSERT_TRUE(until([&] { return logins() == 2; }));
	server->reply(REC_UI, S_UI_TOPBOARD_2S, ByteWriter().s("账号或密码不对"));
	frame();
	EXPECT_EQ(textOf("text"), "账号或密码不对");
	EXPECT_EQ(client->state(), GameState_Cover);
	reachTitle();
}

// The role was made, but the answer got lost: "you have a role already" would be all that the player ever hears.
TEST_F(ConnectionTest, FindsTheRoleWhoseAnswerWasLost)
{
	silent = true;
	startWithAccount();
	tap("bt_ok");
	ASSERT_TRUE(until([&] { return logins() == 1; }));
	server->reply(REC_LOGIN, S_LOGIN_LOGININFO, ByteWriter().i(7).s("lan").s("").i(-1).s("").s(""));
	frame();
	open("UI_selectrole");
	request(SEND_LOGIN, C_LOGIN_CREATEPLAYER).send();
	silent = false;
	EXPECT_TRUE(opens("MainUI"));
	EXPECT_EQ(logins(), 2);
	EXPECT_FALSE(GameUIManager::isOpen("UI_selectrole"));
}

// One lost answer must not lock the way in.
TEST_F(ConnectionTest, LetsThePlayerTryAgainAfterALostAnswer)
{
	silent = true;
	startWithAccount();
	tap("bt_ok");
	ASSERT_TRUE(until([] { return isWaiting(); }));
	loginSession().isSelectRole = true;
	EXPECT_TRUE(loginSession().isLoginPress);
	pass(11);
	EXPECT_FALSE(isWaiting() || loginSession().isLoginPress || loginSession().isSelectRole);
	silent = false;
	logIn();
	EXPECT_EQ(client->state(), GameState_Gameing);
}

TEST_F(ConnectionTest, RefusesASecondLoginWithinFiveSeconds)
{
	silent = true;
	startWithAccount();
	tap("bt_ok");
	ASSERT_TRUE(until([] { return isWaiting(); }));
	stopWaiting();
	loginGameServer();
	EXPECT_EQ(textOf("text"), "主人！不要着急。正在努力登录中");
	pass(5.1f);
	loginGameServer();
	frame();
	EXPECT_TRUE(Connection::getInstance().busy());
}

TEST_F(ConnectionTest, SaysWhyAServerCannotBeEntered)
{
	static const std::string maintained = "亲爱的玩家，目前服务器正在维护之中，很快就会开启了哦~",
							 offline = "亲爱的玩家，服务器尚未开启，具体开启时间请关注官方公告";
	static const struct
	{
		const char *list, *chosen;
		std::string said; // or where it connects
	} cases[] = {
		{"01@a=维护,123456789host:2000", "01", maintained},
		{"01@a=离线", "01", offline},
		{"01@a=维护\nnews=一小时后", "01", "一小时后"},
		{"01@a=开放", "01", offline},
		{"01@a=维护", "01", maintained},
		{"01@a=开放,123456789host:8", "01", offline},
		{"01@a=开放", "07", "请先选择服务器"},
		{"01@a=开放,123456789host:2000", "01", "host:2000"},
	};
	client->start();
	reachTitle();
	for (auto &[list, chosen, said] : cases) {
		GameUIManager::closeAllUIForm();
		server->attempts.clear();
		serverList() = {};
		serverList().server_res = *parseServerList(list, serverList().server_news);
		setUserOption("realyId", chosen);
		net();
		pass(0.2f);
		EXPECT_EQ(server->attempts.empty() ? textOf("text") : server->attempts[0], said) << list;
	}
}

// A relay is told which server to join, and lets the player in or sends him back to the title.
TEST_F(ConnectionTest, AsksARelayToLetItIn)
{
	servers = "01@a=开放,123456789relay:80#far:2000";
	startWithAccount();
	for (int result : {-1, 1}) {
		server->sent.clear();
		tap("bt_ok");
		ASSERT_TRUE(until([&] { return !server->sent.empty(); }));
		EXPECT_EQ(server->sent[0].command, C_LOGIN_SELECTSERVER);
		EXPECT_EQ(ByteReader(server->sent[0].body).s(), "far:2000");
		pass(0.3f);
		EXPECT_EQ(sentTimes(SEND_LOGIN, C_LOGIN_MZLOGIN), 0);
		ByteWriter admission;
		admission.i(result);
		if (result == -1)
			admission.s("今天不开门");
		server->reply(REC_LOGIN, S_LOGIN_ALLOWLOGIN, admission);
		frame();
		if (result == -1) {
			EXPECT_EQ(textOf("text"), "今天不开门");
			reachTitle();
			pass(2.5f);
		}
	}
	EXPECT_TRUE(opens("MainUI"));
}

// After a registration the client logs in again as the new account, not with an older one's password.
TEST_F(ConnectionTest, RemembersTheAccountThatWasRegistered)
{
	startWithAccount();
	tap("bt_zhanghao");
	tap("bt_zhuce");
	for (auto [field, text] : {std::pair{"l_zhanghao", "new"}, {"l_mima", "secret"}, {"l_mimaqueren", "Secret"}})
		static_cast<Widget *>(shown(field))->setText(text);
	tap("bt_ok");
	EXPECT_EQ(textOf("text"), "密码和确认密码应该一致");
	pass(2.5f);
	static_cast<Widget *>(shown("l_mimaqueren"))->setText("secret");
	tap("bt_ok");
	ASSERT_TRUE(until([&] { return sentTimes(SEND_LOGIN, C_LOGIN_REGISTER) == 1; }));
	server->reply(REC_LOGIN, S_LOGIN_LOGININFO, ByteWriter().i(8).s("new").s("新").i(1).s("").s(""));
	ASSERT_TRUE(opens("MainUI"));
	EXPECT_EQ(getUserOption("password"), "secret");

	server->breakOff();
	buy();
	ASSERT_TRUE(until([&] { return sentTimes(SEND_LOGIN, C_LOGIN_MZLOGIN) == 1; }));
	ByteReader login = lastSent(SEND_LOGIN, C_LOGIN_MZLOGIN);
	EXPECT_EQ(login.s(), "new");
	EXPECT_EQ(login.s(), "secret");
}

TEST_F(ConnectionTest, EntersByItselfAfterTenSecondsOnTop)
{
	startWithAccount();
	pass(8);
	open("UI_serverList", Nothing{});
	pass(5);
	Clock::advance(60); // in the background
	frame();
	EXPECT_TRUE(server->attempts.empty());
	GameUIManager::closeUIFormByName("UI_serverList");
	pass(8);
	EXPECT_TRUE(server->attempts.empty());
	EXPECT_TRUE(opens("MainUI"));
}

// A second login would begin the opening battle again, behind the role screen. Only when no name comes for the new role
// can the player try again.
TEST_F(ConnectionTest, DoesNotEnterAgainWhileARoleIsMade)
{
	silent = true;
	startWithAccount();
	for (int login : {1, 2}) {
		tap("bt_ok");
		ASSERT_TRUE(until([&] { return logins() == login; }));
		server->reply(REC_LOGIN, S_LOGIN_LOGININFO, ByteWriter().i(7).s("lan").s("").i(-1).s("").s(""));
		frame();
		EXPECT_TRUE(isWaiting());
		if (login == 2)
			server->reply(REC_LOGIN, S_LOGIN_RANDOMNAME, ByteWriter().s("星野"));
		pass(11);
	}
	pass(20);
	EXPECT_EQ(server->attempts.size(), 2u);
}
