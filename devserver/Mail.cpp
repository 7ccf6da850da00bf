/*
 * Writes mails into the players' boxes and follows friend requests until they are answered. A
 * letter's mode and occasion select a row of wordings, whose braces are filled before the mail is
 * stored, so later changes to the sheet leave old mails alone. The mode also marks a request as
 * open: answering replaces it.
 */
#include "Mail.h"

#include "Neighbour.h"
#include "News.h"

#include "message/ids/Mail.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"
#include "platform/base/Text.h"

using namespace devserver;

struct Mailbox
{
	// Only ever rises, so the id of a dropped mail isn't given out again.
	int lastId = 0;
	std::vector<Mail> mails;

	KEPT(Mailbox, lastId, mails)
};
static Mailbox &mailboxOf(Account &account) { return account.own<Mailbox>("mail"); }

std::vector<Mail> &devserver::mailsOf(Account &account) { return mailboxOf(account).mails; }

// A mode that isn't named here lands in the system list.
static int listOf(int mode)
{
	switch (mode) {
	case MAIL_DEAL_GO_MATCH:
	case MAIL_DEAL_GO_FORCE:
	case MAIL_DEAL_GO_GRAB:
		return MAIL_TYPE_BATTLE;
	case MAIL_DEAL_YES_NO:
	case MAIL_DEAL_HAS_AGREE:
	case MAIL_DEAL_HAS_REJECT:
	case MAIL_DEAL_REPLY:
		return MAIL_TYPE_FRIEND;
	case MAIL_DEAL_GO_BEACH:
	case MAIL_DEAL_BEACH:
	case MAIL_DEAL_BEACH_FIGHT_BACK:
		return MAIL_TYPE_BEACH;
	default:
		return MAIL_TYPE_SYSTEM;
	}
}

// Words are put in once, from the left: what a player wrote may have braces of its own.
static std::string filled(std::string_view text, const std::map<std::string, std::string> &words)
{
	std::string all;
	while (!text.empty()) {
		// Without an opening brace, open is npos and the second search fails too, so one test
		// covers both. The rest of the text is then kept as it is.
		size_t open = text.find('{'), close = text.find('}', open);
		if (close == std::string_view::npos)
			break;
		auto word = words.find(std::string(text.substr(open + 1, close - open - 1)));
		all += text.substr(0, open);
		// A word that nobody supplied leaves nothing behind. What is put in goes to the result and
		// isn't searched again.
		all += word == words.end() ? "" : word->second;
		text.remove_prefix(close + 1);
	}
	return all += text;
}

static std::vector<const Row *> wordings(World &world, int mode, const std::string &occasion)
{
	std::vector<const Row *> fitting;
	for (const Row &row : world.sheet("mails"))
		if (row.at("value") == std::to_string(mode) && row.at("case") == occasion)
			fitting.push_back(&row);
	return fitting;
}

bool devserver::hasWords(World &world, int mode, const std::string &occasion)
{
	return !wordings(world, mode, occasion).empty();
}

// One of the wordings of an occasion.
static void word(World &world, Mail &mail, const Letter &letter)
{
	std::vector<const Row *> fitting = wordings(world, letter.mode, letter.occasion);
	// Without a wording the mail keeps the title and text it has: none in a new mail, the old ones
	// in an answered request.
	if (fitting.empty())
		return;
	// Title and text come from the same row, so they belong together.
	const Row &row = *oneOf(fitting);
	mail.title = filled(row.at("title"), letter.words);
	mail.text = filled(row.at("text"), letter.words);
}

void devserver::sendMail(World &world, int player, const Letter &letter)
{
	constexpr size_t most = 200;
	auto account = accountOf(world, player);
	if (!account)
		return;
	// These are references into the box, bound in the order of the fields in Mailbox.
	auto &[lastId, mails] = mailboxOf(*account);
	Mail mail;
	mail.id = ++lastId;
	mail.sendId = letter.from;
	mail.sent = Clock::wallSeconds();
	mail.type = listOf(letter.mode);
	mail.mode = letter.mode;
	mail.battleId = letter.battle;
	mail.area_id = letter.area;
	mail.street_id = letter.street;
	mail.beach_id = letter.stall;
	mail.player_id = letter.rival;
	word(world, mail, letter);
	mails.insert(mails.begin(), std::move(mail));
	// One mail is added at a time, so dropping the last, which is the oldest, is enough to hold
	// the limit.
	if (mails.size() > most)
		mails.pop_back();

	account->dots.insert(RD_MAIL);
	world.changed = true;
	if (auto guest = world.online.find(player); guest != world.online.end())
		tellChanges(*guest->second);
}

// Somebody with several open requests appears once for each.
std::vector<int> devserver::whoAsks(World &world, int player)
{
	std::vector<int> people;
	if (auto account = accountOf(world, player))
		for (const Mail &mail : mailsOf(*account))
			if (mail.mode == MAIL_DEAL_YES_NO)
				people.push_back(mail.sendId);
	return people;
}

bool devserver::answerMail(Guest &guest, int id, int from, const Letter &outcome)
{
	auto &mails = mailsOf(*guest.account);
	auto mail = std::ranges::find(mails, id, &Mail::id);
	// The mode is tested as well, so a request can be answered just once.
	if (mail == mails.end() || mail->sendId != from || mail->mode != MAIL_DEAL_YES_NO)
		return false;
	mail->mode = outcome.mode;
	word(guest.world, *mail, outcome);
	guest.tell(REC_MAIL, S_MAIL_REFRESH, ByteWriter().i(1).i(id).i(mail->type).i(mail->mode));
	return true;
}
