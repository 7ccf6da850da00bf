#include "Game/UI/Communicate/MailAnswer.h"

#include "message/Request.h"

void MailAnswer::create()
{
	PopUp::create();
	show("ui_mail_reply");
	onTap("btn_send", [this] { send(); });
	onTap("closeBtn", [this] { closeForm(); });
}

void MailAnswer::send()
{
	std::string text = widget("input").text();
	if (text.empty())
		return front().toast("主人，您怎么也得说点什么再发送吧。");
	request(SEND_FRIEND, C_LEVEL_WORD).i(given<WhomToAnswer>().player).s(text).send();
	closeForm();
}
