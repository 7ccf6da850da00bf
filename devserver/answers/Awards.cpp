/*
 * Stores awards in the account until the player fetches them, one by one or all at once. Keeping
 * one lights the red dot; fetching takes it off the list before anything is handed over, and the
 * dot goes out with the last one. A login hook adds an award of its own through the same list.
 */
#include "Awards.h"

#include "answers/Answers.h"
#include "Events.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Ui.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"

using namespace devserver;

namespace {
struct Award
{
	std::string title, text, time;
	std::vector<std::array<int, 3>> rewards; // kind, id, count

	KEPT(Award, title, text, time, rewards)
};

struct Awards
{
	std::vector<Award> waiting;
	int64_t lampsMended = 0; // the week for which he has been thanked

	KEPT(Awards, waiting, lampsMended)
};
}

static Awards &awardsOf(Account &account) { return account.own<Awards>("awards"); }

void devserver::keepAward(Account &account, const std::string &title, const std::string &text, const Rewards &rewards)
{
	Award award{title, text, dateText(Clock::wallSeconds())};
	for (const Reward &reward : rewards)
		award.rewards.push_back({reward.kind, reward.id, reward.count});
	awardsOf(account).waiting.push_back(award);
	account.dots.insert(RD_GIFT_TEMP);
}

static Rewards contents(const Award &award)
{
	Rewards rewards;
	for (auto [kind, id, count] : award.rewards)
		rewards.push_back({kind, id, count});
	return rewards;
}

static void show(Guest &guest)
{
	auto &waiting = awardsOf(*guest.account).waiting;
	ByteWriter body;
	body.i(std::ssize(waiting));
	// The order matters: fetch takes the place in this list, counted from 0, as the award's only
	// name.
	for (const Award &award : waiting)
		write(body.s(award.title).s(award.text).s(award.time), contents(award));
	guest.tell(REC_UI, S_UI_AWARD_LIST, body);
}

// Gives what was fetched. The client closes the list when the red dot goes out, so an empty one isn't told.
static void fetched(Guest &guest, const Rewards &rewards)
{
	if (awardsOf(*guest.account).waiting.empty())
		guest.account->dots.erase(RD_GIFT_TEMP);
	else
		show(guest);
	handOver(guest, rewards);
}

static void fetch(Guest &guest, int place)
{
	auto &waiting = awardsOf(*guest.account).waiting;
	// Places move up after each fetch. With two awards, asking twice for place 1 finds only one
	// left the second time and is refused.
	if (place < 0 || place >= std::ssize(waiting))
		return guest.say("这份奖已经领过了");
	// Copied first, because erasing destroys the entry.
	Rewards rewards = contents(waiting[size_t(place)]);
	waiting.erase(waiting.begin() + place);
	fetched(guest, rewards);
}

static void fetchAll(Guest &guest)
{
	Rewards all;
	// Empties the stored list at once and walks through the old one, so fetched already sees it
	// empty.
	for (const Award &award : std::exchange(awardsOf(*guest.account).waiting, {}))
		std::ranges::copy(contents(award), std::back_inserter(all));
	if (all.empty())
		return guest.say("没有没领的奖，睡个踏实觉");
	fetched(guest, summed(all));
}

// On the nights to Monday the lamps are mended. Whoever has played before is thanked for his patience.
static const AtLogin mending([](Guest &guest) {
	int64_t &thanked = awardsOf(*guest.account).lampsMended;
	// The mark is set even for a player who gets nothing. The first login of a period finds an
	// older mark and goes on to firstDay; later logins find the marks equal and stop here.
	if (std::exchange(thanked, eventsBegan()) == eventsBegan() || guest.account->firstDay >= eventsBegan())
		return;
	keepAward(*guest.account, "修灯赔礼", "昨夜修灯，让您摸了会儿黑。这份东西，请收下。",
			  {{Gold, 0, 30}, {ItemReward, staminaPill, 1}});
	tellChanges(guest);
});

static const Answers awards = {
	{SEND_UI, C_MATCH_AWARD_LIST, show},
	{SEND_UI, C_MATCH_GET_AWARD, fetch},
	{SEND_UI, C_MATCH_GET_ALL_AWARD, fetchAll},
};
