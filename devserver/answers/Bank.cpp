/*
 * Changes a fixed sum of gold into silver, up to a daily limit set by VIP level, with a lucky
 * factor on the silver. Each exchange adds a line to the player's page and raises a daily counter;
 * that counter also decides when the page is wiped.
 */
#include "answers/Answers.h"
#include "Privileges.h"

#include "message/ids/Player.h"
#include "platform/base/Random.h"

using namespace devserver;

namespace {
struct Exchange
{
	int gold = 0, silver = 0, times = 0;

	KEPT(Exchange, gold, silver, times)
};

struct BankBook
{
	std::vector<Exchange> lines;

	KEPT(BankBook, lines)
};
}

static int &exchangesToday(Account &account) { return account.today["bank exchanges"]; }
static int mostToday(Account &account) { return privilege(account.vipLevel, "每天可在云港银行兑换银币"); }

// A page for each day.
static std::vector<Exchange> &linesToday(Account &account)
{
	auto &lines = account.own<BankBook>("bank").lines;
	// A counter of 0 means that the lines are from an earlier day. So exchange must add its line
	// before it counts, and count before it shows the page, or the new line would be lost.
	if (exchangesToday(account) == 0)
		lines.clear();
	return lines;
}

static void showBank(Guest &guest)
{
	Account &account = *guest.account;
	const auto &lines = linesToday(account);
	int silver = bankSilver(account.level);
	ByteWriter body;
	body.i(exchangesToday(account)).i(mostToday(account));
	body.i(goldForExchange).i(silver).i(5 * goldForExchange).i(5 * silver).i(std::ssize(lines));
	for (const Exchange &line : lines)
		body.i(line.gold).i(line.silver).i(line.times);
	guest.tell(REC_PLAYER, S_PLAYER_TRANS_UI, body);
}

static int luck()
{
	int roll = randomBetween(1, 100);
	// A roll of 1 gives ten times the silver, 2 to 5 five times, 6 to 15 double, and the rest the
	// plain sum.
	return roll <= 1 ? 10 : roll <= 5 ? 5 : roll <= 15 ? 2 : 1;
}

static void exchange(Guest &guest)
{
	Account &account = *guest.account;
	if (exchangesToday(account) >= mostToday(account))
		return guest.say("今天兑满了，金掌柜在数剩下的");
	if (!guest.pay({{Gold, 0, goldForExchange}}))
		return;
	int times = luck(), silver = times * bankSilver(account.level);
	account.grant({{Silver, 0, silver}});
	linesToday(account).push_back({goldForExchange, silver, times});
	exchangesToday(account)++;
	tellChanges(guest);
	showBank(guest);
	guest.tell(REC_PLAYER, S_PLAYER_TRANS_RESAULT, ByteWriter().i(goldForExchange).i(silver).i(times));
}

static const Answers bank = {
	{SEND_PLAYER, C_PLAYER_TRANS_UI, showBank},
	{SEND_PLAYER, C_PLAYER_TRANS, exchange},
};
