/*
 * Reads the server's mail replies, keeps the mails in MsgMail by type and tells the mail screens.
 * A list reply replaces one list whole, a further page is appended to the list that mailType
 * names, and a mode reply changes single mails in place.
 */
#include "message/MsgMail.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Mail.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

static MailRecord readMail(ByteReader &in)
{
	return {in.i(), in.i(), in.s(), in.s(), in.s(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i(), in.i()};
}

struct MailPage
{
	bool more;
	std::vector<MailRecord> mails;
};

// The flag and the count stand before the mails; the braces make the reads run from left to right.
static MailPage readPage(ByteReader &in) { return {in.i() == 1, in.list(in.i(), readMail)}; }

static std::vector<MailRecord> *listOf(int type)
{
	auto &mails = account<MsgMail>().mails;
	return type >= 0 && type < int(mails.size()) ? &mails[type] : nullptr;
}

// The mails of the stall war are read on a screen of their own, the others on the common one.
static void tell(const MailListChanged &news)
{
	present(news.type == MAIL_TYPE_BEACH ? "UI_fight_beach_mail" : "UI_mail", news);
}

static auto replaces(int type)
{
	// The type is fixed at registration and must be a valid MailType, since listOf gives null for
	// others.
	return [type](const MailPage &page) {
		*listOf(type) = page.mails;
		tell({type, page.more, false});
	};
}

static void addMails(const MailPage &page)
{
	// The page doesn't say which list it continues, so mailType must still hold the type that was
	// asked for.
	int type = account<MsgMail>().mailType;
	if (auto list = listOf(type))
		list->insert(list->end(), page.mails.begin(), page.mails.end());
	tell({type, page.more, true});
}

struct ModeChange
{
	int id;
	int type;
	int mode;
};

static std::vector<ModeChange> readModes(ByteReader &in)
{
	return in.list(in.i(), [](ByteReader &in) { return ModeChange{in.i(), in.i(), in.i()}; });
}

static void setModes(const std::vector<ModeChange> &changes)
{
	for (const ModeChange &change : changes) {
		// Both lists hold copies of their own, so a new mode for battle mail 7 is written in list
		// 1 and in list 0; an id that a list doesn't have is passed over.
		for (auto list : {listOf(change.type), listOf(MAIL_TYPE_ALL)}) {
			if (!list)
				continue;
			auto mail = std::find_if(list->begin(), list->end(), [&](auto &mail) { return mail.id == change.id; });
			if (mail != list->end())
				mail->mode = change.mode;
		}
	}
	present("UI_mail", MailModesChanged{});
	present("UI_fight_beach_mail", MailModesChanged{});
}

void mailReplies(Replies &on)
{
	on.family(REC_MAIL);
	on(S_MAIL_TOTAL_LIST, readPage, replaces(MAIL_TYPE_ALL));
	on(S_MAIL_BATTLE_LIST, readPage, replaces(MAIL_TYPE_BATTLE));
	on(S_MAIL_FRIEND_LIST, readPage, replaces(MAIL_TYPE_FRIEND));
	on(S_MAIL_SYS_LIST, readPage, replaces(MAIL_TYPE_SYSTEM));
	on(S_MAIL_BEACH_LIST, readPage, replaces(MAIL_TYPE_BEACH));
	on(S_MAIL_MORE, readPage, addMails);
	on(S_MAIL_REFRESH, readModes, setModes);
}
