/*
 * Takes what players say: lines for everybody, for the family or as a barrage, and private words
 * to one person. Each of them must pass maySay, which limits length and pace by the times of
 * recent lines kept in the account, before speak hands it on. Private words to a player who is
 * away also go out as mail.
 */
#include "answers/Answers.h"
#include "Chat.h"
#include "Families.h"
#include "Mail.h"
#include "Neighbour.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Ui.h"
#include "message/UIMessage.h"
#include "platform/base/Clock.h"
#include "platform/base/Text.h"

using namespace devserver;

// Whether the player may say it: something, nothing endless, and not without a breath.
static bool maySay(Guest &guest, const std::string &text)
{
	constexpr int longest = 120, atOnce = 5, breath = 10;
	auto &times = guest.account->own<std::vector<int64_t>>("said");
	int64_t now = Clock::wallSeconds();
	// At second 100 the times 91 to 100 still count and 90 is dropped. Times ahead of the clock go
	// too, or a clock that was set back would keep the player silent.
	std::erase_if(times, [=](int64_t time) { return time > now || time <= now - breath; });
	if (text.empty())
		guest.say("主人，您怎么也得说点什么再发送吧。");
	else if (countCharacters(text) > longest)
		guest.say("内容太长了");
	else if (times.size() >= atOnce)
		guest.say("慢点说，街坊听不过来");
	else {
		// Refused lines aren't noted, so impatient retries don't lengthen the wait.
		times.push_back(now);
		return true;
	}
	return false;
}

static void sendLine(Guest &guest, ByteReader &in)
{
	int channel = in.b();
	in.i();
	std::string words = in.s();
	if (!in.ok() || !maySay(guest, words))
		return;
	if (channel != CHAT_WORLD && channel != CHAT_BARRAGE && !familyOf(guest.world, guest.account->id))
		return guest.say("先找个家族，才有家里话");
	if (channel == CHAT_BARRAGE && !guest.pay({{ItemReward, barrageLauncher, 1}}))
		return;
	// Whatever else the client names as channel goes to the family; the check above has made sure
	// that he has one.
	bool common = channel == CHAT_WORLD || channel == CHAT_BARRAGE;
	speak(guest.world, guest.account->id, common ? channel : CHAT_FAMILY, words);
}

// A player who isn't there finds the words in his mail.
static void sendPrivately(Guest &guest, const std::string &name, const std::string &words)
{
	int partner = idOf(guest.world, name), self = guest.account->id;
	if (partner == 0 || partner == self)
		return guest.say("没这个人，话说给风听了");
	if (!maySay(guest, words))
		return;
	speak(guest.world, self, CHAT_PRIVATE, words, partner);
	if (!guest.world.person(partner) && !guest.world.online.contains(partner))
		sendMail(guest.world, partner,
				 {.mode = MAIL_DEAL_REPLY,
				  .occasion = "words",
				  .words = {{"who", guest.account->roleName}, {"words", words}},
				  .from = self});
}

static void openChat(Guest &guest, int open)
{
	if (open != 1)
		return nothing(guest);
	tellTalk(guest);
}

static const Answers chats = {
	{SEND_UI, C_CHAT_FORM_REQUEST, openChat},
	{SEND_UI, C_CHAT_SEND, sendLine},
	{SEND_UI, C_CHAT_PERSONAL, sendPrivately},
};
