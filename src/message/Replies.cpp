/*
 * Finds the row of a message by its family and command and runs it. The table is filled once, at
 * the first message, and only read afterwards. When the row is done, the screens are uncovered
 * unless the row or keepWaiting() was against it.
 */
#include "message/Replies.h"

#include "message/Families.h"
#include "platform/base/Log.h"

// Belongs to the reply in progress: handle() sets it before the row runs and looks at it
// afterwards, so keepWaiting() counts only in between.
static bool uncover;

void keepWaiting() { uncover = false; }

bool anyOpen(std::initializer_list<const char *> forms)
{
	return std::any_of(forms.begin(), forms.end(), [](const char *form) { return front().isOpen(form); });
}

void Replies::family(int type)
{
	family_ = type;
	families.insert(type);
}

void Replies::add(int command, bool uncovers, std::function<void(ByteReader &)> act)
{
	rows[key(family_, command)] = {uncovers, std::move(act)};
}

void Replies::operator()(int command, std::function<void()> act)
{
	add(command, true, [act](ByteReader &) { act(); });
}

void Replies::aside(int command, std::function<void()> act)
{
	add(command, false, [act](ByteReader &) { act(); });
}

void Replies::handle(const Message &message) const
{
	// A message of an unknown family leaves the screens as they are.
	if (!families.count(message.type))
		return;
	// An unknown command of a known family still uncovers them, so the player isn't left waiting
	// for an answer that has no row.
	uncover = true;
	auto row = rows.find(key(message.type, message.command));
	if (row != rows.end()) {
		uncover = row->second.uncovers;
		ByteReader in(message.body);
		row->second.act(in);
		if (!in.ok())
			logLine("reply " + std::to_string(message.type) + "/" + std::to_string(message.command) +
					" is damaged and was ignored");
	}
	if (uncover)
		front().stopWaiting();
}

void handleReply(const Message &message)
{
	static const Replies replies = [] {
		Replies on;
		for (auto fill :
			 {loginReplies,		  uiReplies,		fightReplies,  moneyReplies,	playerReplies,		equipReplies,
			  jewelReplies,		  giftReplies,		favorReplies,  exploreReplies,	familyReplies,		friendReplies,
			  mailReplies,		  actDunReplies,	helpReplies,   activityReplies, chargeReplies,		shopReplies,
			  mysteryShopReplies, gachaReplies,		prayerReplies, arenaReplies,	snatchReplies,		decisiveReplies,
			  towerReplies,		  worldBossReplies, beachReplies,  rankReplies,		updateClientReplies})
			fill(on);
		return on;
	}();
	replies.handle(message);
}
