/*
 * Offers the stored account and password in two fields, and logs in with what they hold when the
 * key is tapped. Registering is left to another form.
 */
#include "Game/UI/Login/UI_login.h"

#include "Game/UI/Login/fields.h"
#include "Game/UserOption.h"
#include "message/Credentials.h"
#include "message/Front.h"
#include "net.h"

void UI_login::create()
{
	BaseForm::create();
	layer->takesEveryTouch = true;
	load("UIRes/UIProject/ui_login.json");
	setText("l_mima_0", getUserOption("username"));
	setText("l_mima", getUserOption("password"));
	bindField(*layer, "l_mima_0", "bg_mima_0");
	bindField(*layer, "l_mima", "bg_mima");

	onTap("bt_denglu", [this] {
		std::string account = fieldText(*layer, "l_mima_0"), password = fieldText(*layer, "l_mima");
		if (account.empty() || password.empty()) {
			front().toast("账号或者密码不能为空!");
			return;
		}
		// loginGameServer is given no arguments, so the credentials must be in place before the
		// call.
		credentials() = {account, password, true};
		loginGameServer();
	});
	onTap("bt_zhuce", [] { open("UI_zhuce"); });
}
