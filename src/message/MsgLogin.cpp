#include "message/MsgLogin.h"

#include "Game/objs/Player.h"
#include "LoginSession.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Credentials.h"
#include "message/Families.h"
#include "message/ids/Login.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/Request.h"

struct LoginInfo
{
	int playerId;
	std::string account;
	std::string roleName;
	int roleFlag; // below 0: no role yet
	std::string gameCode;
	std::string chargeId;
};

static LoginInfo readLoginInfo(ByteReader &in) { return {in.i(), in.s(), in.s(), in.i(), in.s(), in.s()}; }

void leaveWith(const std::string &text)
{
	front().returnToCover();
	front().toast(text);
}

static void enterWithRole()
{
	if (front().state() == GameState_Gameing) {
		front().sendHeld();
	} else if (front().state() == GameState_Cover && !std::exchange(account<MsgLogin>().entering, true)) {
		front().startLoading();
	}
}

// Asks for a name for the new role. When the connection broke on the role screen, the screen keeps the name that the
// player typed, and what was held back is of no use any more. A role that is gone in the middle of the game is made
// anew from the title.
static void createRole()
{
	if (front().state() == GameState_Gameing)
		return leaveWith("没有找到您的角色，请重新登录");
	IsFirstGame = true;
	MsgLogin &login = account<MsgLogin>();
	bool asked = std::exchange(login.nameAsked, true);
	if (front().isOpen("UI_selectrole")) {
		login.openingPlayed = true;
		front().dropHeld();
		front().endLoginAttempt();
	} else if (!asked) {
		request(SEND_LOGIN, C_LOGIN_RANDOMNAME).send();
	}
}

static void loggedIn(const LoginInfo &info)
{
	MsgLogin &login = account<MsgLogin>();
	login.userId = player().m_guid = info.playerId;
	login.username = credentials().usernameText = info.account;
	login.playername = player().m_name = info.roleName;
	login.serverGameCode = info.gameCode;
	login.ProductChargeId = info.chargeId;
	credentials().isLoginOrZhuce = true;
	loginSession().isReturning = false;
	for (const char *form : {"UI_zhuce", "UI_login"})
		front().close(form);
	changed(PlayerChanged{});

	front().tellChannel(info.chargeId);
	front().keepCredentials();
	if (info.roleFlag >= 0)
		enterWithRole();
	else
		createRole();
}

struct AccountInfo
{
	std::string account;
	std::string password;
};

static AccountInfo readAccountInfo(ByteReader &in)
{
	in.i();
	return {in.s(), in.s()};
}

// The server gave this player an account of its own making.
static void accountAssigned(const AccountInfo &info)
{
	account<MsgLogin>().username = info.account;
	credentials().usernameText = info.account;
	credentials().passwordText = info.password;
	front().keepCredentials();
}

// The first name leads through the opening battle to the role screen; later ones are the dice's.
static void nameProposed(const std::string &name)
{
	MsgLogin &login = account<MsgLogin>();
	if (front().isOpen("UI_selectrole")) {
		present("UI_selectrole", RandomName{name});
	} else if (login.nameAsked && !std::exchange(login.openingPlayed, true)) {
		front().playOpening();
		present("UI_selectrole", RandomName{name}, QueueOpen);
	}
}

struct Admission
{
	int result;
	std::string refusal;
};

static Admission readAdmission(ByteReader &in)
{
	int result = in.i();
	return {result, result == -1 ? in.s() : ""};
}

static void admitted(const Admission &admission)
{
	if (admission.result == -1)
		leaveWith(admission.refusal);
	else if (admission.result == 1)
		front().login();
}

static void kicked(const std::string &text)
{
	front().kicked();
	front().ask({text, "确定", [] { front().returnToCover(); }});
}

static void channelAnswered(int flag)
{
	if (flag == 1 && front().state() == GameState_Gameing)
		front().sendHeld();
	else if (flag == 0)
		front().login();
}

void loginReplies(Replies &on)
{
	on.family(REC_LOGIN);
	on(S_LOGIN_ALLOWLOGIN, readAdmission, admitted);
	on(S_LOGIN_LOGININFO, readLoginInfo, loggedIn);
	on(S_LOGIN_ACCOUNTINFO, readAccountInfo, accountAssigned);
	on(S_LOGIN_RANDOMNAME, readText, nameProposed);
	on(S_LOGIN_KICK, readText, kicked);
	on(S_LOGIN_DELAY, readText, leaveWith);
	on(S_LOGIN_MZQK, readInt, channelAnswered);
	on(S_LOGIN_GAMECODE, readText, [](const std::string &code) { account<MsgLogin>().gameCode_91 = code; });
}
