/*
 * Shows the account and asks for the old password and twice for the new one. The request goes out
 * only when both entries of the new one agree; otherwise a toast says so and the fields stay as
 * they are.
 */
#include "Game/UI/Login/UI_mimixiugai.h"

#include "Game/UI/Boards/BoardParts.h"
#include "Game/UI/Login/fields.h"
#include "Game/UserOption.h"
#include "message/ids/Login.h"
#include "message/Request.h"

void UI_mimixiugai::create()
{
	BaseForm::create();
	load("UIRes/UIProject/ui_mimaxiugai.json");
	addColorBg(layer.get());
	setText("l_zhanghao", getUserOption("username"));
	bindField(*layer, "l_mima", "bg_mima");
	bindField(*layer, "l_xinmima", "bg_xinmima");
	bindField(*layer, "l_xinmimaqr", "bg_xinmimaqr");

	onTap("bt_ok", [this] {
		std::string password = fieldText(*layer, "l_xinmima");
		// Checked here because the request carries the new password just once, behind the old one.
		if (password != fieldText(*layer, "l_xinmimaqr"))
			front().toast("密码和确认密码应该一致");
		else
			request(SEND_LOGIN, C_LOGIN_CHANGEPSW).s(fieldText(*layer, "l_mima")).s(password).send();
	});
}
