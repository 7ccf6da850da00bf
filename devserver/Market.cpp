/*
 * Runs the stalls of the market, where players and the server's people hold places, help each
 * other and drive each other out. Each second, live ends the terms that are over, lets people
 * move, settles one due grudge and sends visitors to the players. Changes of hands go through
 * occupy, help and leave, which settle the silver earned so far before the crew changes. Whoever
 * loses his place without asking goes through dismiss, which pays him and writes a mail.
 */
#include "Market.h"

#include "Chat.h"
#include "EverySecond.h"
#include "Mail.h"
#include "Neighbour.h"
#include "Reports.h"

#include "Game/Cons/StallNames.h"
#include "Game/tables/ItemIds.h"
#include "message/ids/Ui.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

using namespace devserver;

constexpr int hour = 3600, term = 8 * hour;

// ---- stalls ----

// The finest one stands first in its street.
int Stall::grade() const
{
	static constexpr int best[] = {4, 3, 1}, below[] = {0, 1, 1, 2, 2};
	return best[district() - 1] + below[id % 10 - 1];
}

bool Stall::golden() const { return district() == goldenDistrict; }

bool Stall::helps(int player) const { return std::ranges::count(helpers, player, &Helper::player) > 0; }

std::string devserver::placeOf(const Stall &stall)
{
	return districtName(stall.district()) + std::to_string(stall.street()) + "号街区";
}

Stall *Market::heldBy(int player, bool golden)
{
	// A free stall has holder 0, so the test for player keeps a search for 0 from finding one.
	for (auto &[id, stall] : stalls)
		if (player && stall.holder == player && stall.golden() == golden)
			return &stall;
	return nullptr;
}

// The first find is enough: occupy and help end an older post before they give a new one.
Stall *Market::helpedBy(int player)
{
	for (auto &[id, stall] : stalls)
		if (stall.helps(player))
			return &stall;
	return nullptr;
}

// ---- silver ----

static double silverPerHour(World &world, const Stall &stall, int player)
{
	auto seen = neighbour(world, player);
	return seen ? stallSilver(stall.grade(), seen->power) : 0;
}

// Each helper adds a tenth. At 1200 silver an hour, two helpers and 1800 seconds add 1200 * 1.2 *
// 0.5 = 720. This holds only if the crew was the same since countedTo.
static double earnedUntil(World &world, const Stall &stall, int64_t moment)
{
	double helped = 1 + double(stall.helpers.size()) / 10;
	return stall.earned + silverPerHour(world, stall, stall.holder) * helped * double(moment - stall.countedTo) / hour;
}

int devserver::expectedFrom(World &world, const Stall &stall) { return int(earnedUntil(world, stall, stall.until)); }

// Writes down what the holder has earned so far: from now on the stall brings more, or less.
static void count(World &world, Stall &stall)
{
	// Nothing is earned past the end of the term, even if it is noticed much later.
	int64_t now = std::min(Clock::wallSeconds(), stall.until);
	stall.earned = earnedUntil(world, stall, now);
	stall.countedTo = now;
}

// Whoever helps gets half of what the stall would bring him.
static int payHelper(World &world, const Stall &stall, const Stall::Helper &helper)
{
	auto account = accountOf(world, helper.player);
	if (!account)
		return 0;
	int64_t helped = std::min(Clock::wallSeconds(), stall.until) - helper.since;
	// Goes by the helper's own power, not the holder's, and takes nothing from the holder. If the
	// stall would bring him 1200 an hour, 90 minutes pay 900.
	int silver = int(silverPerHour(world, stall, helper.player) / 2 * double(helped) / hour);
	account->grant({{Silver, 0, silver}});
	return silver;
}

// Takes somebody from a stall that he didn't give up, and writes him what it has brought.
static void dismiss(World &world, Stall &stall, int player)
{
	// Must be read before leave(), which resets the holder. The id survives that, so the place and
	// the name of the stall can still be told below.
	const bool held = stall.holder == player;
	const Rewards gains = leave(world, stall, player);
	// Only a holder who stayed the full term has a second entry, the books.
	const std::string books = gains.size() > 1 ? "和" + std::to_string(gains[1].count) + "本吐槽宝典" : "";
	sendMail(world, player,
			 {.occasion = held ? "stall_over" : "assist_over",
			  .words = {{"place", placeOf(stall)},
						{"stall", stallName(stall.grade())},
						{"silver", std::to_string(gains[0].count)},
						{"books", books}}});
}

// Pays everybody there and leaves the stall free; gives what the holder got.
static Rewards clear(World &world, Stall &stall)
{
	count(world, stall);
	Rewards gains = {{Silver, 0, int(stall.earned)}};
	// True just for a full term: countedTo can't pass until, and a term that was cut short ends
	// below the eight hours.
	if (stall.countedTo - stall.since >= term)
		gains.push_back({ItemReward, trainingBook, booksForStall});
	if (auto account = accountOf(world, stall.holder))
		account->grant(gains);
	// Helpers are paid while until is still set, as their time is measured against it. Each
	// dismissal removes one, which ends the loop.
	while (!stall.helpers.empty())
		dismiss(world, stall, stall.helpers.front().player);
	// Everything but the id goes back to its defaults, which makes the stall free.
	stall = {.id = stall.id};
	return gains;
}

// ---- who comes and goes ----

// What the market's own radio says to everybody who plays.
static void announce(World &world, const std::string &text)
{
	// Guests in online have an account; one without a role name is passed over.
	for (auto &[id, guest] : world.online)
		if (!guest->account->roleName.empty())
			guest->tell(REC_UI, S_MSG_GRAB, ByteWriter().i(1).s(text));
}

static void remember(Market &market, const Taking &taking)
{
	constexpr size_t most = 30;
	market.log.insert(market.log.begin(), taking);
	if (market.log.size() > most)
		market.log.pop_back();
}

// The silver is the first entry in every case, even when the player wasn't there; dismiss relies
// on that.
Rewards devserver::leave(World &world, Stall &stall, int player)
{
	if (stall.holder == player)
		return clear(world, stall);
	// The helper's tenth has to be counted before he goes, or the holder would lose it for the
	// time already worked.
	count(world, stall);
	auto helper = std::ranges::find(stall.helpers, player, &Stall::Helper::player);
	if (helper == stall.helpers.end())
		return {{Silver, 0, 0}};
	int silver = payHelper(world, stall, *helper);
	stall.helpers.erase(helper);
	return {{Silver, 0, silver}};
}

// Afterwards the player holds this stall and no other of its kind. A golden and an ordinary one
// may be held together, but only a golden one goes with helping elsewhere.
void devserver::occupy(World &world, Stall &stall, int player)
{
	constexpr int soonest = 10 * 60, latest = 60 * 60;
	Market &market = marketOf(world);
	int64_t now = Clock::wallSeconds();
	if (int loser = stall.holder) {
		remember(market, {now, player, loser, stall.id});
		announce(world,
				 nameOf(world, player) + "在" + placeOf(stall) + "点上灯，" + stallName(stall.grade()) + "换了掌柜。");
		// Only a person who loses to a player comes back for the stall, ten minutes to an hour
		// later.
		if (world.person(loser) && accountOf(world, player))
			market.grudges.push_back({loser, stall.id, now + randomBetween(soonest, latest)});
		dismiss(world, stall, loser);
	}
	if (Stall *before = market.heldBy(player, stall.golden()))
		dismiss(world, *before, player);
	if (Stall *before = stall.golden() ? nullptr : market.helpedBy(player))
		dismiss(world, *before, player);
	// The stall is empty by now, either free before or cleared by dismiss, so earnings and helpers
	// start from nothing.
	stall.holder = player;
	stall.since = stall.countedTo = now;
	stall.until = now + term;
}

// Doesn't check for room: callers pick the stall with needsHelp or look at it themselves.
void devserver::help(World &world, Stall &stall, int player)
{
	if (Stall *before = marketOf(world).helpedBy(player))
		dismiss(world, *before, player);
	// Settled before he joins, so his tenth counts from now on and not for the past.
	count(world, stall);
	stall.helpers.push_back({player, Clock::wallSeconds()});
}

void devserver::takeHelper(World &world, Stall &from, Stall &to, int helper)
{
	remember(marketOf(world), {Clock::wallSeconds(), to.holder, from.holder, from.id, helper});
	announce(world, nameOf(world, to.holder) + "从" + placeOf(from) + "请走一位助手，围裙没还。");
	// help() also takes him out of the old stall, with his pay and a mail.
	help(world, to, helper);
}

// ---- the people ----

static bool trades(const Person &person) { return person.level >= 10; }

template <typename Condition> static Stall *anyStall(Market &market, Condition condition)
{
	std::vector<Stall *> fitting;
	for (auto &[id, stall] : market.stalls)
		if (condition(stall))
			fitting.push_back(&stall);
	return fitting.empty() ? nullptr : oneOf(fitting);
}

// People like to stand where the others are: in the first streets.
static Stall *freeStall(Market &market, bool golden)
{
	Stall *best = nullptr;
	// Keeps the lowest street of three random picks, so the first streets fill sooner but not
	// strictly in order.
	for (int look = 0; look < 3; look++) {
		Stall *free =
			anyStall(market, [=](const Stall &stall) { return stall.holder == 0 && stall.golden() == golden; });
		if (free && (!best || free->street() < best->street()))
			best = free;
	}
	return best;
}

static bool needsHelp(const Stall &stall)
{
	return stall.holder != 0 && !stall.golden() && stall.helpers.size() < helpersOfAStall;
}

// A golden stall doesn't count, so its holder may still look for an ordinary one or help.
static bool isBusy(Market &market, int person) { return market.heldBy(person, false) || market.helpedBy(person); }

// Somebody looks for a place: a free one, one to help at, or that of somebody weaker. Players are visited otherwise.
// Gives who has taken another's stall.
static int makeMove(World &world, Market &market)
{
	const Person &person = oneOf(world.people());
	constexpr int rich = 35;
	if (!trades(person))
		return 0;
	// Doesn't end the move: the same person may also find an ordinary place below.
	if (Stall *golden = freeStall(market, true); golden && person.level >= rich && !market.heldBy(person.id, true))
		occupy(world, *golden, person.id);
	if (isBusy(market, person.id))
		return 0;
	// Moods 1 to 3 help, 4 to 8 take a free stall, and 9 and 10 push out somebody weaker. A person
	// with the Helper temper helps in any mood.
	int mood = randomBetween(1, 10);
	if (mood <= 3 || person.temper == Temper::Helper) {
		if (Stall *stall = anyStall(market, needsHelp))
			help(world, *stall, person.id);
		return 0;
	}
	Stall *wanted = mood <= 8 ? freeStall(market, false) : anyStall(market, [&](const Stall &stall) {
		const Person *holder = world.person(stall.holder);
		// The holder must be one of the people, which rules out free stalls and those of players.
		return holder && !stall.golden() && holder->power < person.power;
	});
	// Has to be read before occupy() puts the new holder in.
	bool taken = wanted && wanted->holder != 0;
	if (wanted)
		occupy(world, *wanted, person.id);
	return taken ? person.id : 0;
}

// The market as it stands when the world begins: most of it has been busy for a while.
static void begin(World &world, Market &market)
{
	constexpr int moves = 250;
	// The stalls must exist before the first move: occupy() asks marketOf(), which would call
	// begin() again for an empty market.
	for (int district = 1; district <= goldenDistrict; district++)
		for (int street = 1; street <= streetsOf(district); street++)
			for (int slot = 1; slot <= stallsOfAStreet; slot++) {
				int id = district * 10000 + street * 10 + slot;
				market.stalls[id].id = id;
			}
	for (int move = 0; move < moves; move++)
		makeMove(world, market);
	for (auto &[id, stall] : market.stalls)
		if (stall.holder)
			stall.until -= randomBetween(0, term * 3 / 4);
	market.log.resize(std::min<size_t>(market.log.size(), 8));
	// The moves above were made at nearly the same moment. The newest entry is set back 37
	// minutes, the next 74, and so on, which keeps the order.
	for (size_t n = 0; n < market.log.size(); n++)
		market.log[n].when -= int64_t(n + 1) * 37 * 60;
}

// ---- players are visited ----

static Letter letterAbout(const Stall &stall, const Person &visitor)
{
	return {.words = {{"who", visitor.name}, {"place", placeOf(stall)}, {"stall", stallName(stall.grade())}},
			.from = visitor.id,
			.area = stall.district(),
			.street = stall.street(),
			.stall = stall.id,
			.rival = visitor.id};
}

// Somebody wants a player's stall; the player's partners stand for it whether he is there or not.
static void raid(World &world, Stall &stall, const Person &raider)
{
	// Kept because occupy() changes the holder, and the letter still has to reach the one who
	// lost.
	int player = stall.holder;
	auto account = accountOf(world, player);
	Battle battle = fight(lineUp(world, *account), {lineUp(world, raider)});
	Letter letter = letterAbout(stall, raider);
	// The battle is seen from the player's side, so won means that he keeps the stall. If he
	// loses, occupy() has already sent him the mail about his silver.
	letter.mode = battle.won ? MAIL_DEAL_BEACH : MAIL_DEAL_GO_BEACH;
	letter.occasion = battle.won ? "stall_held" : "stall_lost";
	letter.battle = keepReport(world, battle, {.kind = 3, .other = raider.name, .own = account->roleName});
	if (!battle.won)
		occupy(world, stall, raider.id);
	sendMail(world, player, letter);
}

// Somebody wins over one who helps a player.
static void lure(World &world, Market &market, Stall &stall)
{
	Stall *other = anyStall(market, [&](const Stall &each) { return needsHelp(each) && world.person(each.holder); });
	if (!other || stall.helpers.empty())
		return;
	// The first in the list is the one who has helped longest. The id is copied, since
	// takeHelper() removes the entry.
	int helper = stall.helpers.front().player;
	Letter letter = letterAbout(*other, *world.person(other->holder));
	letter.mode = MAIL_DEAL_BEACH_FIGHT_BACK;
	letter.occasion = "assistant_lost";
	letter.words["aid"] = nameOf(world, helper);
	// letterAbout() named the rival's stall; the text is to name the player's. The fields for
	// striking back still lead to the rival.
	letter.words["place"] = placeOf(stall);
	takeHelper(world, stall, *other, helper);
	sendMail(world, stall.holder, letter);
}

// Meant to be asked once a second: with 7200, it comes true every two hours on average.
static bool comesOnceIn(int seconds) { return randomBetween(1, seconds) == 1; }

// People who look for a stall and whose strength is about the player's.
static const Person *rivalOf(World &world, Market &market, const Stall &stall)
{
	int power = neighbour(world, stall.holder)->power;
	std::vector<const Person *> rivals;
	// For a power of 1000, rivals have 501 to 1199.
	for (const Person &person : world.people())
		if (trades(person) && !isBusy(market, person.id) && person.power > power / 2 && person.power < power * 6 / 5)
			rivals.push_back(&person);
	return rivals.empty() ? nullptr : oneOf(rivals);
}

static void visitPlayers(World &world, Market &market)
{
	for (auto &[id, stall] : market.stalls) {
		if (!accountOf(world, stall.holder))
			continue;
		if (const Person *rival = comesOnceIn(2 * hour) ? rivalOf(world, market, stall) : nullptr) {
			raid(world, stall, *rival);
			// The stall may have changed hands in the raid, so nothing more happens to it in this
			// round.
			continue;
		}
		// Every twenty minutes on average; if the person drawn is busy, nobody comes.
		if (needsHelp(stall) && comesOnceIn(hour / 3)) {
			const Person &person = oneOf(world.people());
			if (!isBusy(market, person.id))
				help(world, stall, person.id);
		}
		if (comesOnceIn(4 * hour))
			lure(world, market, stall);
	}
}

static void takeBack(World &world, Market &market)
{
	int64_t now = Clock::wallSeconds();
	auto due = std::ranges::find_if(market.grudges, [=](const Market::Grudge &grudge) { return grudge.when <= now; });
	if (due == market.grudges.end())
		return;
	// Copied, because erasing ends the iterator. The grudge is used up even when no raid follows.
	Market::Grudge grudge = *due;
	market.grudges.erase(due);
	Stall &stall = market.stalls[grudge.stall];
	// The raid meets whichever player holds the stall by now, not just the one who took it.
	if (accountOf(world, stall.holder) && !isBusy(market, grudge.person))
		raid(world, stall, *world.person(grudge.person));
}

// ---- time ----

static void endTerms(World &world, Market &market)
{
	for (auto &[id, stall] : market.stalls)
		if (stall.holder != 0 && stall.until <= Clock::wallSeconds())
			dismiss(world, stall, stall.holder);
}

Market &devserver::marketOf(World &world)
{
	Market &market = world.own<Market>("market");
	// The first call fills the market; no stall is removed later, so this happens once.
	if (market.stalls.empty())
		begin(world, market);
	return market;
}

// After a night without the server, all make their moves at once.
static void live(World &world)
{
	constexpr int most = 100;
	Market &market = marketOf(world);
	// Comes before the moves, so places whose term is over are free to be taken.
	endTerms(world, market);
	int64_t now = Clock::wallSeconds();
	for (int moves = 0; market.nextMove <= now && moves < most; moves++) {
		// Only the first move of a round is remarked on, so catching up doesn't bring a flood of
		// remarks.
		if (int taker = makeMove(world, market); taker && moves == 0)
			remark(world, "stall_taken", taker);
		// However long the gap, at most 6000 seconds are made up for. A move takes 60 on average,
		// which is about the hundred moves allowed in one call.
		market.nextMove = std::max(market.nextMove, now - int64_t(most) * 60) + randomBetween(30, 90);
	}
	takeBack(world, market);
	visitPlayers(world, market);
}

static const EverySecond market{live};
