/*
 * Lists the letters about stalls. Both handlers are set before the request goes out, so that they
 * are in place for its answer.
 */
#include "Game/UI/Beach/UI_fight_beach_mail.h"

#include "message/ids/Mail.h"
#include "message/Request.h"

void UI_fight_beach_mail::create()
{
	FullScreen::create();
	show("ui_fight_beach_mail", Above::nothing, Below::nothing);
	mails = MailList(*this, "listLayer");
	mails.whenEmpty("摊上太平，连个还价的都没有");
	on<MailListChanged>([this](const MailListChanged &news) { mails.show(news); });
	on<MailModesChanged>([this] { mails.refresh(); });
	request(SEND_MAIL, C_MAIL_BEACH_LIST).send();
}
