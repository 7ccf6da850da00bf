#include "Unheard.h"

#include "News.h"

#include "platform/base/Clock.h"

using namespace devserver;

namespace {
struct Unheard
{
	int64_t told = 0;					   // when
	std::vector<std::array<int, 3>> gains; // kind, id, count

	KEPT(Unheard, told, gains)
};
}

static Unheard &unheardOf(Account &account) { return account.own<Unheard>("unheard"); }

// By then an answer has come, or the client has given it up.
constexpr int64_t longestWait = 15;

void devserver::keepUnheard(Account &account, const Rewards &gains)
{
	unheardOf(account) = {Clock::wallSeconds(), {}};
	for (auto [kind, id, count] : summed(gains))
		unheardOf(account).gains.push_back({kind, id, count});
}

// An early sign tells nothing: it may have waited with the request whose answer was lost.
void devserver::showedUp(Account &account)
{
	if (Clock::wallSeconds() - unheardOf(account).told > longestWait)
		keepUnheard(account, {});
}

// Who stayed for a while has seen what he got, unless the link was dead: a client shows every minute that it is there.
static bool wasSeen(int64_t stayed)
{
	constexpr int64_t signOfLife = longestWait + 65;
	return stayed > longestWait && stayed < signOfLife;
}

void devserver::tellUnheard(Guest &guest, bool inGame)
{
	Unheard &unheard = unheardOf(*guest.account);
	if (!inGame && wasSeen(guest.account->lastSeen - unheard.told))
		unheard.gains.clear();
	if (unheard.gains.empty())
		return;
	unheard.told = Clock::wallSeconds();
	Rewards gains;
	for (auto [kind, id, count] : unheard.gains)
		gains.push_back({kind, id, count});
	tellRewards(guest, "上回的收获", "灯灭前刚到手的，都在行囊里：", gains);
}
