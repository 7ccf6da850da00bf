#pragma once

#include "Guest.h"

#include "message/MsgMail.h"

namespace devserver {
// What a mail says and leads to. Title and text are one of those that data/mails.tsv has for its mode and occasion; the
// words fill the braces in them.
struct Letter
{
	int mode = MAIL_DEAL_NONE; // what the player can do with it; it also decides the list that it lies in
	std::string occasion;
	std::map<std::string, std::string> words = {};
	int from = 0;									// who sent it: a player's or another person's id
	int battle = 0;									// to be watched, from `keepReport`
	int area = 0, street = 0, stall = 0, rival = 0; // where a strike back in the stall war goes
};

// Writes a mail to a player and lights his red dot. The people whom the server plays get none, so nobody has to ask who
// it is:
//
//     sendMail(world, loser, {.mode = MAIL_DEAL_GO_GRAB,
//                             .occasion = "lost",
//                             .words = {{"who", thief.name}, {"thing", "左门碎片"}},
//                             .from = thief.id,
//                             .battle = keepReport(world, battle, {.other = loserName, .own = thief.name})});
void sendMail(World &world, int player, const Letter &letter);

// Whether there are words for such a letter.
bool hasWords(World &world, int mode, const std::string &occasion);

// Whose friend requests still wait for the player's answer.
std::vector<int> whoAsks(World &world, int player);

// Puts what came of a friend request in its place, in the mail that asked; false when there is no such mail from that
// sender that still waits for an answer.
bool answerMail(Guest &guest, int mail, int from, const Letter &outcome);

// A mail as it lies in a player's box.
struct Mail : MailRecord
{
	int64_t sent = 0;

	KEPT(Mail, id, sendId, sent, title, text, type, mode, battleId, area_id, street_id, beach_id, player_id)
};
std::vector<Mail> &mailsOf(Account &account); // the newest first
}
