/*
 * Lists an account's mails in pages of ten, by type or all together, and lets a battle be
 * replayed. The list commands differ only in reply and type, so showList makes their handlers, and
 * tellPage does the work for them and for the next page.
 */
#include "answers/Answers.h"
#include "Mail.h"
#include "Reports.h"

#include "message/ids/Fight.h"
#include "message/ids/Mail.h"
#include "message/RedDots.h"

using namespace devserver;

// Sends a page of a list: what lies behind the mail of that number, or its beginning.
static void tellPage(Guest &guest, int command, int type, int behind)
{
	constexpr int page = 10;
	// The count and the flag for more go before the records but are known only after the loop,
	// hence the separate buffer.
	ByteWriter records;
	int count = 0;
	bool more = false;
	for (const Mail &mail : mailsOf(*guest.account)) {
		// Paging goes towards smaller ids, so it relies on mailsOf giving the largest first.
		if ((type != MAIL_TYPE_ALL && mail.type != type) || (behind > 0 && mail.id >= behind))
			continue;
		// An eleventh fitting mail isn't sent, it only proves that there is more.
		if (count == page) {
			more = true;
			break;
		}
		count++;
		records.i(mail.id).i(mail.sendId).s(dateText(mail.sent)).s(mail.title).s(mail.text).i(mail.type).i(mail.mode);
		records.i(mail.battleId).i(mail.area_id).i(mail.street_id).i(mail.beach_id).i(mail.player_id);
	}
	guest.account->dots.erase(RD_MAIL);
	guest.tell(REC_MAIL, command, {ByteWriter().i(more).i(count).bytes + records.bytes});
}

static Answer showList(int command, int type)
{
	return [=](Guest &guest) { tellPage(guest, command, type, 0); };
}

static const Answers mails = {
	{SEND_MAIL, C_MAIL_TOTAL_LIST, showList(S_MAIL_TOTAL_LIST, MAIL_TYPE_ALL)},
	{SEND_MAIL, C_MAIL_BATTLE_LIST, showList(S_MAIL_BATTLE_LIST, MAIL_TYPE_BATTLE)},
	{SEND_MAIL, C_MAIL_FRIEND_LIST, showList(S_MAIL_FRIEND_LIST, MAIL_TYPE_FRIEND)},
	{SEND_MAIL, C_MAIL_SYS_LIST, showList(S_MAIL_SYS_LIST, MAIL_TYPE_SYSTEM)},
	{SEND_MAIL, C_MAIL_BEACH_LIST, showList(S_MAIL_BEACH_LIST, MAIL_TYPE_BEACH)},
	{SEND_MAIL, C_MAIL_MORE, [](Guest &guest, int type, int last) { tellPage(guest, S_MAIL_MORE, type, last); }},
};

// A battle is watched from the mail that tells of it.
static const Answers reports = {{SEND_FIGHT, C_FIGHT_VIEW_REPORT, replay}};
