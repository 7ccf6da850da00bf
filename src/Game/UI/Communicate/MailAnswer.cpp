/*
 * Sends what is in the input field to the player given at opening. If canSay refuses the text, the
 * sheet stays open with it.
 */
#include "Game/UI/Communicate/MailAnswer.h"

#include "Game/UI/Communicate/Saying.h"
#include "message/ids/Friend.h"
#include "message/Request.h"

void MailAnswer::create()
{
	PopUp::create();
	show("ui_mail_reply");
	onTap("btn_send", [this, whom = given<WhomToAnswer>()] { send(whom); });
	onTap("closeBtn", [this] { closeForm(); });
}

void MailAnswer::send(const WhomToAnswer &whom)
{
	std::string text = widget("input").text();
	if (!canSay(text))
		return;
	request(SEND_FRIEND, C_LEVEL_WORD).i(whom.player).s(text).send();
	closeForm();
}
