/*
 * Connects the game's login, logout and orders with the iOS kit through IosBridge: a login that
 * finds a session goes straight to sendThirdLogin, one without it shows the kit's own login.
 */
#include "sdk/sdk_Ios.h"

#include "LoginSession.h"
#include "message/Front.h"
#include "platform/native/Bridge.h"
#include "QyxConfig.h"
#include "sdk/ThirdLogin.h"

static const char *const kit = "taviro_sdk";
static const Owner wholeRun;

void sdk_Ios_showLogin()
{
	IosBridge().call(kit, "sdk_login");
	IosBridge().listen(wholeRun, kit, "addLogOutListener:", [] { front().returnToCover(); });
}

bool sdk_Ios_login()
{
	if (SDK_PLAMFORM() == IS_GUANFANG || SDK_PLAMFORM().empty())
		return false;
	std::string user = IosBridge().callText(kit, "sdk_getUID"), session = IosBridge().callText(kit, "sdk_sessionId");
	if (session.empty())
		sdk_Ios_showLogin();
	else
		sendThirdLogin(user, session);
	return true;
}

void sdk_Ios_logout()
{
	if (SDK_PLAMFORM() == IS_GUANFANG)
		front().returnToCover();
	else
		IosBridge().call(kit, "sdk_logout");
}

void sdk_Ios_rec_chongzhi(ByteReader order)
{
	// Fields are read strictly in sequence, so the two unused strings must still be taken before
	// the third can be reached.
	order.s();
	order.s();
	std::string third = order.s(), fourth = order.s();
	int amount = order.i();
	std::string sixth = order.s();
	int seventh = order.i();
	// The kit wants another order than the message has: amount first, then sixth, fourth, third,
	// seventh.
	if (order.ok())
		IosBridge().call(kit, "sdk_chongzhi:", {amount, sixth, fourth, third, seventh});
}
