/*
 * Logs in or registers through the account service on Android. Both logIn and regist end in
 * askService, which starts the waiting display; the callbacks set in create stop it, and success
 * also closes the form. Registration happens in a panel laid over the login fields of the same
 * form.
 */
#include "Game/UI/Login/sdk_UI_login.h"

#include "engine/SoundManager.h"
#include "Game/UI/Login/fields.h"
#include "Game/UserOption.h"
#include "LoginSession.h"
#include "message/Credentials.h"
#include "message/Front.h"
#include "QyxConfig.h"
#include "sdk/sdk_Android.h"

// Asks the store's account service, whose answer comes back through the callbacks.
static void askService(const std::string &account, const std::string &password,
					   void (*ask)(const std::string &, const std::string &))
{
	credentials().passwordText = password;
	// Elsewhere the waiting must not start, as create sets the callbacks that end it only on
	// Android.
	if (TARGET_PLAMFORM() != PLAMFORM_ANDROID)
		return;
	front().startWaiting();
	ask(account, password);
}

void sdk_UI_login::create()
{
	// Loaded first, because the fields below are filled from these options.
	loadUserOption();
	BaseForm::create();
	z = 1;
	load("UIRes/UIProject/ui_login.json");
	if (TARGET_PLAMFORM() == PLAMFORM_ANDROID) {
		auto passed = [this] {
			front().stopWaiting();
			closeForm();
		};
		// A failure only ends the waiting, so the form stays open for another try.
		sdk_Android_login_Callback(owner(), passed, [] { front().stopWaiting(); });
	}
	setText("l_mima_0", getUserOption("taviro_username"));
	setText("l_mima", getUserOption("password"));
	bindField(*layer, "l_mima_0", "bg_mima_0");
	bindField(*layer, "l_mima", "bg_mima");
	onTap("bt_denglu", [this] { logIn(); });
	onTap("bt_zhuce", [this] { showRegist(); });
}

void sdk_UI_login::logIn()
{
	std::string account = fieldText(*layer, "l_mima_0"), password = fieldText(*layer, "l_mima");
	if (account.empty() || password.empty())
		front().toast("账号或者密码不能为空!");
	else
		askService(account, password, sdk_Android_sdkLogin);
}

void sdk_UI_login::showRegist()
{
	auto panel = std::make_shared<TouchLayer>();
	panel->takesEveryTouch = true;
	panel->load("UIRes/UIProject/ui_zhuce.json");
	// The handlers hold a plain pointer to the panel that owns them; a shared one would keep the
	// panel alive through its own buttons.
	bindRegistration(*panel);
	::onTap(*panel, "bt_ok", [this, shown = panel.get()] { regist(*shown); });
	::onTap(*panel, "close", [shown = panel.get()] {
		SoundManager::playCloseFormEffect();
		shown->remove();
	});
	layer->add(panel, 1);
}

void sdk_UI_login::regist(Node &panel)
{
	Registration typed = readRegistration(panel);
	loginSession().zhanghaoText = typed.account;
	loginSession().mimaText = typed.password;
	loginSession().youxiangText = typed.mail;
	if (std::string fault = typed.fault(); !fault.empty())
		front().toast(fault);
	else
		askService(typed.account, typed.password, sdk_Android_sdkRegist);
}
