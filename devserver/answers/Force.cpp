/*
 * Runs the daily contest for points: opponents, battles, ranks with their pay, and a shop for its
 * coins. Each account keeps a Peak that belongs to one contest day; beginDay replaces it when a
 * new contest has begun and pays for the old one first. For this reason the answers that use
 * opponents, attempts or scores call beginDay before they look at them. Accounts store their
 * points, while those of the server's own people are worked out from day and hour whenever
 * somebody asks. findOpponents must have filled the list before tellPeak shows it during opening
 * hours or meetVisitors picks from it.
 */
#include "answers/Force.h"

#include "answers/Answers.h"
#include "Awards.h"
#include "Duel.h"
#include "Events.h"
#include "Mail.h"
#include "Neighbour.h"
#include "Reports.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Decisive.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the contest of a day ----

constexpr int opensAt = 8, closesAt = 23; // o'clock, but on Sundays

// Day 3 was the first Sunday, then day 10 and so on, hence the remainder 3.
static bool isSunday(int64_t day) { return day % 7 == 3; } // day 0 was a Thursday

// The closing hour itself is shut: the last battles are at 22:59.
static bool isOpen()
{
	int hour = Clock::localHour();
	return !isSunday(Clock::localDay()) && hour >= opensAt && hour < closesAt;
}

// The contest that runs, or the last one.
static int64_t contestDay()
{
	// Before eight the contest of the day before still counts. Monday at seven gives Sunday, which
	// the next line turns into Saturday; all of Sunday gives Saturday too.
	int64_t day = Clock::localDay() - (Clock::localHour() < opensAt);
	return isSunday(day) ? day - 1 : day;
}

// attempts serves twice: so many battles are free each contest, and so many more can be bought.
constexpr int levelForPeak = 32, attempts = 20, secondsToRefresh = 60;

// An account in the contest.
struct Peak
{
	int64_t day = 0; // of the contest that the rest belongs to
	int score = 0, fights = 0, bought = 0;
	std::vector<int> opponents; // the strongest first
	int64_t refreshAt = 0;
	std::map<int, int> enemies; // the points that somebody took
	int hoursSeen = 0;			// of the day, in which others may have come by
	std::map<std::string, int> exchanged;
	int64_t lastDay = 0; // the last contest that he fought in before, which is paid by rank
	int lastScore = 0;

	KEPT(Peak, day, score, fights, bought, opponents, refreshAt, enemies, hoursSeen, exchanged, lastDay, lastScore)
};

// A reference into the account, so what is written through it changes the account itself. beginDay
// overwrites the whole record, but the reference stays good.
static Peak &peakOf(Account &account) { return account.own<Peak>("peak"); }

static int scoreOf(const Peak &peak, int64_t day)
{
	// Falls back on the last contest, so that an account which has already begun the next day
	// still counts in the old one. With day 101, lastDay 100 and lastScore 55, it had 55 points on
	// day 100.
	return peak.day == day ? peak.score : peak.lastDay == day ? peak.lastScore : 0;
}

// What the people have won in a contest, up to now if it still runs: they fight through the day, each as eagerly as he
// is.
static int scoreOf(const Person &person, int64_t day)
{
	static constexpr int eagerness[] = {20, 17, 9, 12, 8, 3}; // battles a day, by temper
	// Between 0 and 15 hours for today, all 15 for a day that is over.
	int hours =
		day == Clock::localDay() ? std::clamp(Clock::localHour(), opensAt, closesAt) - opensAt : closesAt - opensAt;
	// At noon somebody of the first temper has fought 20 * 4 / 15 = 5 battles.
	int battles = eagerness[size_t(person.temper)] * hours / (closesAt - opensAt);
	// Not random but drawn from person and day, so the score doesn't jump between two looks.
	// Person 3 on day 10 gets (111 + 110) % 20 = 1. At level 40 with 5 battles that makes 5 * (6 +
	// 2) + 1 = 41. Without a battle luck adds nothing, and everybody starts at 0.
	int luck = int((person.id * 37 + day * 11) % 20);
	return battles * (6 + person.level / 20) + (battles > 0 ? luck : 0);
}

// Doesn't begin the day for an account: one whose record is of an older contest simply has 0
// points, and so has a number that belongs to nobody.
int devserver::peakScoreOf(World &world, int player)
{
	if (const Person *person = world.person(player))
		return scoreOf(*person, contestDay());
	auto account = accountOf(world, player);
	return account && peakOf(*account).day == contestDay() ? peakOf(*account).score : 0;
}

// Players with equal points keep the order in which everybody names them, each with a place of his
// own.
static std::vector<int> ranking(World &world)
{
	std::vector<std::pair<int, int>> scores;
	for (int player : everybody(world))
		scores.push_back({peakScoreOf(world, player), player});
	std::ranges::stable_sort(scores, std::greater(), [](auto &each) { return each.first; });
	std::vector<int> players;
	for (auto [score, player] : scores)
		players.push_back(player);
	return players;
}

static int rankOf(const std::vector<int> &ranking, int player)
{
	// A player who isn't in the list gets the place behind its last.
	return int(std::ranges::find(ranking, player) - ranking.begin()) + 1;
}

// ---- what the ranks bring ----

struct PeakTier
{
	// Both ends belong to the tier. The tiers don't overlap, so a rank is paid once at most;
	// beyond 50 there is nothing.
	int from, to;
	Rewards rewards;
};

static const std::vector<PeakTier> &tiers()
{
	static const std::vector<PeakTier> all = {
		{1, 1, {{PeakCoins, 0, 60}, {Gold, 0, 30}, {Silver, 0, 50000}}},
		{2, 2, {{PeakCoins, 0, 45}, {Gold, 0, 20}, {Silver, 0, 40000}}},
		{3, 3, {{PeakCoins, 0, 35}, {Gold, 0, 15}, {Silver, 0, 30000}}},
		{4, 10, {{PeakCoins, 0, 25}, {Gold, 0, 10}, {Silver, 0, 20000}}},
		{11, 20, {{PeakCoins, 0, 15}, {Silver, 0, 10000}}},
		{21, 50, {{PeakCoins, 0, 8}, {Silver, 0, 5000}}},
	};
	return all;
}

// A new contest begins; who has fought in the last one gets what his rank there was worth.
static void beginDay(Guest &guest)
{
	Account &account = *guest.account;
	Peak &peak = peakOf(account);
	int64_t day = contestDay();
	if (peak.day == day)
		return;
	// Counted against the old day and score, so it has to happen before the record is replaced
	// below. Only those with strictly more points push him down: two above him make him third, and
	// equals share a rank. His own account is in the loop too, but is never above itself.
	int rank = 1;
	for (const Person &person : guest.world.people())
		rank += scoreOf(person, peak.day) > peak.score;
	for (const auto &[name, other] : guest.world.accounts)
		rank += scoreOf(peakOf(*other), peak.day) > peak.score;
	// The purchases outlive the day, since they count the weekly goods and those sold only once.
	// Opponents, enemies, score and bought battles start afresh.
	std::map<std::string, int> exchanged = peak.exchanged;
	bool fought = peak.fights > 0;
	// Hours before he first looked in bring no visitors: whoever comes at 14 o'clock starts with
	// hour 14. A day without a battle leaves lastDay and lastScore as they were. As the day is now
	// the current one, a second call returns early and can't pay again.
	peak = {.day = day,
			.hoursSeen = std::max(opensAt, Clock::localHour()),
			.exchanged = exchanged,
			.lastDay = fought ? peak.day : peak.lastDay,
			.lastScore = fought ? peak.score : peak.lastScore};
	for (const auto &[from, to, rewards] : tiers())
		if (fought && rank >= from && rank <= to) {
			std::string place = std::to_string(rank);
			keepAward(account, "巅峰奖励", "上一场您是第" + place + "名，雪都掸干净了。", rewards);
			sendMail(guest.world, account.id, {.occasion = "peak_pay", .words = {{"rank", place}}});
			tellChanges(guest);
		}
}

// Nobody has to go up there again for what he won the day before.
static const AtLogin pay([](Guest &guest) {
	// Below this level nobody takes part, so there is no day to begin.
	if (guest.account->level >= levelForPeak)
		beginDay(guest);
});

// ---- opponents ----

// Points for a victory over somebody, and how high the client calls them.
struct Stake
{
	int points, grade;
};
static constexpr Stake stakes[] = {{14, 95}, {10, 80}, {7, 50}}; // the strongest opponent first
static constexpr int pointsOfDefeat = 3, coinsOfVictory = 3, coinsOfDefeat = 1;

// Somebody a little stronger than the player, somebody like him, and somebody weaker.
static void findOpponents(World &world, Account &account)
{
	// The server's own people count at any level, other accounts only from the level at which the
	// contest opens, and the player himself not at all.
	std::vector<Neighbour> others;
	for (int player : everybody(world))
		if (Neighbour other = *neighbour(world, player);
			player != account.id && (world.person(player) || other.level >= levelForPeak))
			others.push_back(other);
	std::ranges::sort(others, std::greater(), &Neighbour::power);
	int power = neighbour(world, account.id)->power;
	auto weaker = std::ranges::find_if(others, [&](const Neighbour &other) { return other.power < power; });
	// Leaves room for the steps below: the lowest index is 6 - 6 = 0, the highest size - 7 + 5 =
	// size - 2. There must be at least 13 others, or the bounds of the clamp would cross.
	int here = std::clamp(int(weaker - others.begin()), 6, int(others.size()) - 7);
	Peak &peak = peakOf(account);
	peak.opponents.clear();
	// With here at 10, the three come from places 4 to 7, 8 to 11 and 12 to 15. The stretches
	// don't touch, so nobody is picked twice and the strongest stands first, as stakes expects.
	for (int from : {-6, -2, 2})
		peak.opponents.push_back(others[size_t(here + from + randomBetween(0, 3))].id);
	peak.refreshAt = Clock::wallSeconds() + secondsToRefresh;
}

static void tellPeak(Guest &guest, int command = S_DECISIVE_UI)
{
	enum
	{
		contest = 1,
		podium = 2
	};
	World &world = guest.world;
	const Peak &peak = peakOf(*guest.account);
	// While the contest is open these are the three opponents, who must have been found already;
	// else they are the first three of the ranking. The client learns from the first number which
	// of the two it gets.
	std::vector<int> ranked = ranking(world), shown = isOpen() ? peak.opponents : ranked;
	ByteWriter body;
	body.i(isOpen() ? contest : podium).i(rankOf(ranked, guest.account->id)).i(peak.score).i(peak.fights);
	body.i(peak.bought).i(std::max<int64_t>(0, peak.refreshAt - Clock::wallSeconds()));
	for (size_t k = 0; k < 3; k++) {
		Neighbour seen = neighbour(world, shown[k]).value_or(Neighbour());
		body.i(shown[k]).s(seen.name).i(seen.level).i(seen.power);
		// The grade belongs to an opponent's place in the list and is written only during opening
		// hours, so the rows on the podium are one number shorter.
		if (isOpen())
			body.i(stakes[k].grade);
		body.i(0).i(seen.face().card).i(seen.face().costume);
	}
	guest.tell(REC_DECISIVE, command, body);
}

// ---- who comes by while the player is busy elsewhere ----

// A beaten player loses points of the contest that runs. He can watch how, and go after the winner.
static void losePoints(World &world, Account &loser, int winner, const Battle &battle)
{
	Peak &peak = peakOf(loser);
	// Whoever hasn't begun the running contest has no points in it that could be taken.
	if (peak.day != contestDay() || peak.score == 0)
		return;
	// Never more than he has: with 4 points left he loses 4, and the score ends at 0.
	int lost = std::min(peak.score, randomBetween(5, 12));
	peak.score -= lost;
	// Adds up over several defeats by the same winner. challenge pays the whole sum back to the
	// loser when he beats him.
	peak.enemies[winner] += lost;
	const std::string name = nameOf(world, winner);
	// The winner was the attacker in both places that call this, so in the report he is the own
	// side and the loser the other, though the mail goes to the loser.
	sendMail(world, loser.id,
			 {.mode = MAIL_DEAL_GO_FORCE,
			  .occasion = "lost",
			  .words = {{"who", name}, {"score", std::to_string(lost)}},
			  .from = winner,
			  .battle = keepReport(world, battle, {.kind = 3, .map = 50016, .other = loser.roleName, .own = name})});
}

// Each hour one of the people of his strength may try him, and takes points if he wins.
static void meetVisitors(World &world, Account &account)
{
	Peak &peak = peakOf(account);
	// Once the contest of an earlier day is shown, all its hours up to closing have passed.
	int hour = contestDay() == Clock::localDay() ? std::min(Clock::localHour(), closesAt) : closesAt;
	// Makes up for the hours since the last look: with 10 seen and 13 o'clock now, the hours 10,
	// 11 and 12 are gone through. Each is ticked off even if nobody came, so looking again doesn't
	// bring a second try.
	for (; peak.hoursSeen < hour; peak.hoursSeen++) {
		// Nobody climbs up for a player without points; otherwise somebody comes in one hour of
		// four.
		if (peak.score == 0 || randomBetween(1, 4) > 1)
			continue;
		const Person *visitor = world.person(oneOf(peak.opponents));
		// Other players may stand in the list of opponents too, but only the server's own people
		// drop in by themselves.
		if (!visitor)
			continue;
		Battle battle = fight(lineUp(world, *visitor), {lineUp(world, account)});
		if (battle.won)
			losePoints(world, account, visitor->id, battle);
	}
}

static void show(Guest &guest)
{
	Account &account = *guest.account;
	if (account.level < levelForPeak)
		return guest.say("需32级开启，参加巅峰之战可获得稀有道具");
	beginDay(guest);
	// After a new day has begun the list is empty. It must be filled before meetVisitors picks
	// from it and tellPeak reads three entries.
	if (peakOf(account).opponents.empty())
		findOpponents(guest.world, account);
	meetVisitors(guest.world, account);
	tellPeak(guest);
}

static void refresh(Guest &guest)
{
	beginDay(guest);
	Peak &peak = peakOf(*guest.account);
	// The pause holds only during opening hours. Outside them tellPeak shows the podium anyway.
	if (isOpen() && peak.refreshAt > Clock::wallSeconds())
		return guest.say("对手还在上山的路上");
	findOpponents(guest.world, *guest.account);
	tellPeak(guest, S_DECISIVE_REFRESH);
}

// ---- battles ----

static int attemptsLeft(const Peak &peak) { return attempts + peak.bought - peak.fights; }

bool devserver::peakRestsToday() { return isSunday(Clock::localDay()); }

int devserver::peakBattlesLeft(Account &account)
{
	const Peak &peak = peakOf(account);
	// A record of an older contest means that no battle was fought in this one, so the full number
	// is left. The day isn't begun for it here.
	return !isOpen() ? 0 : peak.day == contestDay() ? attemptsLeft(peak) : attempts;
}

static void showEnemies(Guest &guest)
{
	const auto &enemies = peakOf(*guest.account).enemies;
	ByteWriter body;
	body.i(std::ssize(enemies));
	for (auto [player, lost] : enemies) {
		Neighbour seen = neighbour(guest.world, player).value_or(Neighbour());
		write(body.i(player).s(seen.name).i(seen.level).i(seen.power).i(lost), seen.team);
	}
	guest.tell(REC_DECISIVE, S_DECISIVE_ENEMY, body);
}

static void challenge(Guest &guest, int player)
{
	World &world = guest.world;
	Account &account = *guest.account;
	beginDay(guest);
	// Taken after beginDay, and the two searches below come after findOpponents, since both of
	// them change the lists that place and enemy point into.
	Peak &peak = peakOf(account);
	if (peak.opponents.empty()) // the list that he sees is of the day before
		findOpponents(world, account);
	auto place = std::ranges::find(peak.opponents, player);
	auto enemy = peak.enemies.find(player);
	auto rival = devserver::rival(world, player);
	if (!isOpen())
		guest.say("云顶歇擂了，周一到周六早八点开");
	// Only one of the three shown or somebody who took points can be challenged. Else the client
	// gets the present state again, which also replaces a list from the day before.
	if (!isOpen() || !rival || (place == peak.opponents.end() && enemy == peak.enemies.end()))
		return tellPeak(guest);
	if (attemptsLeft(peak) <= 0)
		return guest.say("今天的场次打完了，下山喝姜汤");
	account.energy.refill(Clock::wallSeconds());
	// Checked before the battle but taken only after a victory. A defeat uses up one of the day's
	// battles and no energy.
	if (account.energy.value < energyPerRival)
		return guest.lacks(Energy);

	Battle battle = fight(lineUp(world, account), {rival->side});
	// Only an account has stored points to lose; the score of the server's own people follows from
	// the clock.
	if (auto beaten = accountOf(world, player); beaten && battle.won)
		losePoints(world, *beaten, account.id, battle);
	int points = pointsOfDefeat;
	bool avenged = battle.won && enemy != peak.enemies.end();
	if (battle.won) {
		// An enemy from outside the list is worth as much as the middle opponent.
		points =
			place == peak.opponents.end() ? stakes[1].points : stakes[size_t(place - peak.opponents.begin())].points;
		if (avenged) {
			// Read before the entry is erased. An enemy outside the list who took 9 points brings
			// 10 + 9 = 19, and his debt is settled.
			points += enemy->second;
			peak.enemies.erase(enemy);
		}
		account.energy.value -= energyPerRival;
	}
	peak.fights++;
	account.today["peak battles"]++;
	peak.score += points;
	Rewards rewards = {{PeakPoints, 0, points}, {PeakCoins, 0, battle.won ? coinsOfVictory : coinsOfDefeat}};
	tellWaves(guest, battle);
	tellResult(guest, battle.won, rewards, rival->name + "朝您拱了拱手，下回再来");
	account.grant(rewards);
	account.exp += battle.won ? peakExp(account.level) : 0;
	tellChanges(guest);
	tellField(guest, {.kind = 3, .map = 50016, .other = rival->name}, battle);
	// Fresh opponents after each battle, won or lost, which also starts the pause before refresh
	// anew.
	findOpponents(world, account);
	tellPeak(guest, S_DECISIVE_REFRESH);
	if (avenged)
		showEnemies(guest);
}

static void buyAttempts(Guest &guest, int count)
{
	beginDay(guest);
	Peak &peak = peakOf(*guest.account);
	// With 15 bought, 5 more can be had. The bound also keeps the price below small, and a count
	// of zero or less is refused before anything is paid.
	if (count <= 0 || count > attempts - peak.bought)
		return guest.say("今天不能再买这么多了");
	if (!guest.pay({{Gold, 0, goldForPeakFight * count}}))
		return;
	peak.bought += count;
	guest.tell(REC_DECISIVE, S_DECISIVE_BUY_TIMES, ByteWriter().i(peak.fights).i(peak.bought));
}

// ---- lists ----

static void showRanking(Guest &guest)
{
	constexpr size_t longest = 50;
	World &world = guest.world;
	std::vector<int> ranked = ranking(world);
	ByteWriter body;
	// His place is looked up before the list is cut, so somebody in place 80 still learns it.
	body.i(rankOf(ranked, guest.account->id)).i(peakScoreOf(world, guest.account->id));
	// The smaller of the two, because resize would fill a shorter list up with zeros.
	ranked.resize(std::min(longest, ranked.size()));
	body.i(std::ssize(ranked));
	for (int player : ranked) {
		Neighbour seen = neighbour(world, player).value_or(Neighbour());
		write(body.i(player).s(seen.name).i(seen.level).i(peakScoreOf(world, player)), seen.team);
	}
	guest.tell(REC_DECISIVE, S_DECISIVE_RANK, body);
}

static void showTiers(Guest &guest)
{
	ByteWriter body;
	body.i(std::ssize(tiers()));
	for (const auto &[from, to, rewards] : tiers()) {
		// Ranks 4 to 10 become 第4名至第10名, a single rank just 第1名.
		std::string name = "第" + std::to_string(from) + "名";
		write(body.s(from == to ? name : name + "至第" + std::to_string(to) + "名"), rewards);
	}
	guest.tell(REC_DECISIVE, S_DECISIVE_JL, body);
}

// ---- the exchange ----

enum Limit
{
	// These numbers are sent to the client with each good, so they can't be renumbered on this
	// side alone.
	Unlimited = 0,
	Daily = 1,
	Weekly = 2,
	Once = 3
};

struct PeakGood
{
	int price; // in peak coins
	Reward thing;
	Limit limit = Unlimited;
	int most = 0;
};

// The place in this list is the number of the good, under which purchases are counted and by which
// the client asks for it. Moving an entry would hand its count to another good.
static std::vector<PeakGood> goods()
{
	return {
		{600, {ItemReward, goldScroll, 1}, Weekly, 1},
		{80, {PieceReward, stoneOfTheWeek(Quality_S, ""), 1}, Weekly, 5},
		{200, {ItemReward, silverScroll, 1}, Weekly, 3},
		{30, {ItemReward, bronzeScroll, 1}, Daily, 2},
		{4, {ItemReward, trainingBook, 1}, Daily, 10},
		{2, {ItemReward, advancePill, 1}},
		{2, {ItemReward, amuletEssence, 1}},
		{2, {ItemReward, ringEssence, 1}},
		{160, {PieceReward, stoneOfTheWeek(Quality_SS, "战巅峰兑换"), 1}, Weekly, 5},
	};
}

static int &taken(Account &account, int good, Limit limit)
{
	std::string name = "peak exchange " + std::to_string(good);
	if (limit == Daily)
		return account.today[name];
	// The week is part of the name, so a new week finds no entry and starts at 0. With
	// eventsBegan() at 35, good 2 is counted as "peak exchange 2 in week 5". Goods sold once use
	// the bare name. Unlimited ones aren't counted, and the callers don't ask for them.
	return peakOf(account).exchanged[limit == Weekly ? name + " in week " + std::to_string(eventsBegan() / 7) : name];
}

static void writeGood(ByteWriter &body, Account &account, int id)
{
	const auto [price, thing, limit, most] = goods()[size_t(id)];
	body.i(id).i(price).i(thing.kind).i(thing.id).i(thing.count).i(limit);
	// For unlimited goods 0 stands for no count, not for sold out; the limit sent before it tells
	// the two apart.
	body.i(limit == Unlimited ? 0 : most - taken(account, id, limit));
}

static void showGoods(Guest &guest)
{
	ByteWriter body;
	int count = int(goods().size());
	body.i(guest.account->peakCoins).i(count);
	for (int id = 0; id < count; id++)
		writeGood(body, *guest.account, id);
	guest.tell(REC_DECISIVE, S_DECISIVE_EXCHANGE, body);
}

static void exchange(Guest &guest, int id, int count)
{
	constexpr int mostAtOnce = 20;
	Account &account = *guest.account;
	if (id < 0 || id >= int(goods().size()) || count <= 0)
		return guest.say("货架上没有这件");
	const auto [price, thing, limit, most] = goods()[size_t(id)];
	// Goods without a limit still go out at most 20 at a time. Of the silver scrolls, with 2 of 3
	// taken this week, 1 is left and a wish for 2 is refused whole.
	int left = limit == Unlimited ? mostAtOnce : most - taken(account, id, limit);
	if (count > left)
		return guest.say("没有那么多了");
	if (!guest.pay({{PeakCoins, 0, price * count}}))
		return;
	// Counted only after the payment went through, so a purchase that he couldn't afford doesn't
	// use up his share.
	if (limit != Unlimited)
		taken(account, id, limit) += count;
	Rewards bought = {{thing.kind, thing.id, thing.count * count}};
	account.grant(bought);
	ByteWriter body;
	// Comes after paying and counting, so the client gets the coins and the number left as they
	// are now.
	writeGood(body.i(account.peakCoins), account, id);
	guest.tell(REC_DECISIVE, S_DECISIVE_SHOP_UPDATE, body);
	tellRewards(guest, "兑换成功", "您得到了：", bought);
}

static const Answers peak = {
	{SEND_DECISIVE, C_DECISIVE_UI, show},			{SEND_DECISIVE, C_DECISIVE_REFRESH, refresh},
	{SEND_DECISIVE, C_DECISIVE_FIGHT, challenge},	{SEND_DECISIVE, C_DECISIVE_BUY_TIMES, buyAttempts},
	{SEND_DECISIVE, C_DECISIVE_ENEMY, showEnemies}, {SEND_DECISIVE, C_DECISIVE_RANK, showRanking},
	{SEND_DECISIVE, C_DECISIVE_JL, showTiers},		{SEND_DECISIVE, C_DECISIVE_EXCHANGE, showGoods},
	{SEND_DECISIVE, C_DECISIVE_BUY, exchange},
};
