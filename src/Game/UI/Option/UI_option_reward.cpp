/*
 * Sends the typed gift code to the server and stays open for the next one. An empty field brings a
 * toast and no request.
 */
#include "Game/UI/Option/UI_option_reward.h"

#include "message/ids/Ui.h"
#include "message/Request.h"
#include "platform/widget/TextField.h"

void UI_option_reward::create()
{
	PopUp::create();
	show("ui_option_reward");
	onTap("btn_getReward", [this] {
		std::string code = widget<TextField>("inputCode").text();
		if (code.empty())
			return front().toast("激活码不能为空");
		request(SEND_UI, C_SYSTEM_DUIHUAN).s(code).send();
	});
}
