/*
 * Shows mails under four tabs. Choosing one asks the server for its list, and the news of that
 * list fills the rows.
 */
#include "Game/UI/Communicate/UI_mail.h"

#include "message/Changes.h"
#include "message/ids/Mail.h"
#include "message/Request.h"

// Indexed both by tab and by mail type, so the two have to number alike.
struct MailTab
{
	int list;
	const char *none;
};

// By their mail types.
static constexpr MailTab mailTabs[] = {
	{C_MAIL_TOTAL_LIST, "还没有人来信，先去门口站站"},
	{C_MAIL_BATTLE_LIST, "没人来找麻烦，茶还是热的"},
	{C_MAIL_FRIEND_LIST, "信在路上，燕小七又跑反了方向"},
	{C_MAIL_SYS_LIST, "今天港里没贴告示"},
};

void UI_mail::create()
{
	FullScreen::create();
	setGround("UIRes/UIProject/UI_res/UI_bg/ui_bg3.jpg", 0);
	show("ui_mail", Above::nothing);
	mails = MailList(*this, "listLayer");
	on<MailListChanged>([this](const MailListChanged &news) {
		// A list for a tab that was left meanwhile is dropped; choosing that tab asks again.
		if (news.type != tabs.chosen())
			return;
		// Set before the mails, so that an empty list shows the line of its own tab.
		mails.whenEmpty(mailTabs[news.type].none);
		mails.show(news);
	});
	on<MailModesChanged>([this] { mails.refresh(); });
	on<LoggedInAnew>([this] { request(SEND_MAIL, mailTabs[tabs.chosen()].list).send(); });
	tabs = Tabs(*layer, {"check_1", "check_2", "check_3", "check_4"},
				[](int tab) { request(SEND_MAIL, mailTabs[tab].list).send(); });
	tabs.select(MAIL_TYPE_ALL);
}
