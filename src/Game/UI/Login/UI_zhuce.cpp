/*
 * Collects a registration, stores it in the login session and then starts the connection to the
 * login server. Taps are ignored while the session's isLoginPress is set.
 */
#include "Game/UI/Login/UI_zhuce.h"

#include "Game/UI/Login/fields.h"
#include "LoginSession.h"
#include "message/Credentials.h"
#include "message/Front.h"
#include "net.h"

void UI_zhuce::create()
{
	BaseForm::create();
	layer->takesEveryTouch = true;
	load("UIRes/UIProject/ui_zhuce.json");
	bindRegistration(*layer);
	onTap("bt_ok", [this] { submit(); });
}

void UI_zhuce::submit()
{
	LoginSession &session = loginSession();
	if (session.isLoginPress)
		return;
	Registration typed = readRegistration(*layer);
	session.zhanghaoText = typed.account;
	session.mimaText = typed.password;
	session.youxiangText = typed.mail;
	if (std::string fault = typed.fault(); !fault.empty()) {
		front().toast(fault);
		return;
	}
	// Set before loginGameServer, so that the login already finds it false.
	credentials().isLoginOrZhuce = false;
	loginGameServer();
}
