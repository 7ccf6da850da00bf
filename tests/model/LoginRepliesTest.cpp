/*
 * Checks where the replies to a login lead, which depends on the state of the game and on what was
 * already answered. An account with a role goes on to loading or back into the running game; one
 * without a role asks for a name, plays the opening and then opens the role screen. Repeated and
 * late replies must not start any of these steps again. The remaining tests cover the stored name
 * and password, refusals, and what a new account may still see of the old one.
 */
#include "LoginSession.h"
#include "message/FightSession.h"
#include "message/ids/Login.h"
#include "message/ids/Player.h"
#include "message/ids/Ui.h"
#include "message/MsgLogin.h"
#include "message/MsgMail.h"
#include "message/MsgPlayer.h"
#include "message/MsgSmile.h"
#include "message/RedDots.h"
#include "message/UIMessage.h"
#include "RecordingFront.h"
#include "SampleReplies.h"

class LoginReplies : public ModelTest
{
protected:
	// A role flag of 0 stands for an account with a role, -1 for one without. The name is the
	// account's; the player's own name is always the same here.
	void loggedIn(int roleFlag, const std::string &name = "guest7")
	{
		receive(REC_LOGIN, S_LOGIN_LOGININFO, Body().i(42).s(name, "小满").i(roleFlag).s("", ""));
	}
};

TEST_F(LoginReplies, LeadToTheGameOrBackIntoIt)
{
	// On the cover the login starts loading; in a running game it only sends the requests held
	// back meanwhile.
	for (auto [state, call] : {std::pair(GameState_Cover, "load"), std::pair(GameState_Gameing, "send held")}) {
		screens.gameState = state;
		screens.calls.clear();
		loggedIn(0);
		EXPECT_EQ(screens.calls, std::vector<std::string>{call});
	}
	screens.gameState = GameState_Kick;
	screens.calls.clear();
	loggedIn(0);
	EXPECT_TRUE(screens.calls.empty());
	// The reply was still read in full, though it led nowhere.
	EXPECT_EQ(player().m_name, "小满");
}

TEST_F(LoginReplies, ANewAccountPlaysTheOpeningAndThenGetsARole)
{
	screens.gameState = GameState_Cover;
	loggedIn(-1);
	ASSERT_EQ(screens.sent.size(), 1u);
	EXPECT_EQ(screens.sent[0].command, C_LOGIN_RANDOMNAME);

	receive(REC_LOGIN, S_LOGIN_RANDOMNAME, Body().s("星野"));
	EXPECT_TRUE(screens.called("opening"));
	// The role screen waits in the queue behind the opening.
	screens.runQueue();
	EXPECT_TRUE(screens.called("open UI_selectrole"));

	receive(REC_LOGIN, S_LOGIN_RANDOMNAME, Body().s("流萤")); // the dice
	EXPECT_EQ(std::count(screens.calls.begin(), screens.calls.end(), "opening"), 1);
	// With the role screen open, another name is only passed on to it.
	EXPECT_EQ(screens.last<RandomName>()->name, "流萤");

	loggedIn(-1); // the connection broke while a role was being created
	// Still the one request from before: no second name is asked for, and the held requests are
	// dropped, not sent.
	EXPECT_EQ(screens.sent.size(), 1u);
	EXPECT_TRUE(screens.called("drop held"));
}

TEST_F(LoginReplies, AnswersThatComeTwiceOrLateLeadNowhere)
{
	screens.gameState = GameState_Cover;
	for (int twice = 0; twice < 2; twice++)
		loggedIn(-1);
	for (const char *name : {"星野", "流萤"})
		receive(REC_LOGIN, S_LOGIN_RANDOMNAME, Body().s(name));
	screens.runQueue();
	EXPECT_EQ(screens.sent.size(), 1u);
	EXPECT_EQ(std::count(screens.calls.begin(), screens.calls.end(), "opening"), 1);
	EXPECT_EQ(std::count(screens.calls.begin(), screens.calls.end(), "open UI_selectrole"), 1);

	// The recording front stays on the cover after a load, so the state alone would not stop the
	// second one.
	loggedIn(0);
	loggedIn(0);
	EXPECT_EQ(std::count(screens.calls.begin(), screens.calls.end(), "load"), 1);

	// With the role screen closed and the game running, a name that arrives now has nobody to
	// receive it.
	screens.forms.clear();
	screens.gameState = GameState_Gameing;
	screens.calls.clear();
	receive(REC_LOGIN, S_LOGIN_RANDOMNAME, Body().s("苏帆")); // the dice, thrown on the role screen
	screens.runQueue();
	EXPECT_TRUE(screens.calls.empty());
	loggedIn(-1); // the server has lost the role
	EXPECT_EQ(screens.calls.front(), "cover");
}

// A reconnection logs in with the same account, whoever named it last.
TEST_F(LoginReplies, NameAndPasswordStayTogether)
{
	// Typed by the player; the login must confirm this pair without changing the password.
	credentials() = {"typed", "secret", false};
	loggedIn(0, "typed");
	EXPECT_TRUE(credentials().isLoginOrZhuce);
	EXPECT_EQ(credentials().passwordText, "secret");

	// The server supplies a pair of its own, and both halves must be replaced together.
	receive(REC_LOGIN, S_LOGIN_ACCOUNTINFO, Body().i(0).s("guest7", "made up"));
	loggedIn(0, "guest7");
	EXPECT_EQ(credentials().passwordText, "made up");

	receive(REC_PLAYER, S_PLAYER_GUIDNEXT, Body().i(0, 1).s("").i(0));
	EXPECT_EQ(credentials().usernameText, "guest7");
}

TEST_F(LoginReplies, ARefusalIsReadAtTheTitle)
{
	receive(REC_LOGIN, S_LOGIN_ALLOWLOGIN, Body().i(-1).s("人满"));
	// The cover comes first, so the text is shown on it and not lost with the screen before.
	EXPECT_EQ(screens.calls, (std::vector<std::string>{"cover", "toast 人满"}));
	receive(REC_LOGIN, S_LOGIN_ALLOWLOGIN, Body().i(1));
	EXPECT_EQ(screens.calls.back(), "login");

	loginSession().loginGameServer_timer = 5;
	receive(REC_UI, S_UI_TOPBOARD_2S, Body().s("密码不对"));
	EXPECT_EQ(loginSession().loginGameServer_timer, 0); // try again at once

	receive(REC_LOGIN, S_LOGIN_KICK, Body().s("您已下线"));
	ASSERT_EQ(screens.boards.size(), 1u);
	// The kick itself only asks; pressing OK leads to the cover.
	screens.boards[0].onOk();
	EXPECT_EQ(screens.calls.back(), "cover");
}

TEST_F(LoginReplies, TheNextAccountSeesNothingOfTheLast)
{
	testing::internal::CaptureStderr();
	for (const Message &reply : sampleReplies()) {
		// Login replies are left out because some lead to the cover, where the recording front
		// resets the account that is being filled here.
		if (reply.type != REC_LOGIN)
			handleReply(reply);
	}
	testing::internal::GetCapturedStderr();
	// Makes sure there is something to forget; on an empty account the checks below would prove
	// nothing.
	ASSERT_GT(player().m_cardList.size() + player().m_itemList.size() + player().m_gold, 0);
	ASSERT_TRUE(account<MsgPlayer>().levelUp);

	resetAccount();
	screens.payloads.clear();
	// The level-up that was pending before the reset must be gone as well.
	showLevelUp();
	EXPECT_TRUE(screens.payloads.empty());
	EXPECT_EQ(player().m_cardList.size() + player().m_itemList.size() + player().m_friendList.size(), 0);
	EXPECT_EQ(player().m_gold + player().m_level + player().m_Stamina.getValue(), 1);
	EXPECT_TRUE(account<UIMessage>().familyList.empty());
	EXPECT_TRUE(account<UIMessage>().chatList.empty());
	EXPECT_TRUE(account<MsgMail>().mails[MAIL_TYPE_ALL].empty());
	EXPECT_TRUE(account<MsgSmile>().soldierList.empty());
	EXPECT_FALSE(account<RedDots>().lit(RD_GIFT_LEVEL));
	EXPECT_TRUE(fightSession()->waves.empty());
}
