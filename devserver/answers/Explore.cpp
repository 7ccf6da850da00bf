/*
 * Lets a player walk step by step: a step takes one from a refilling meter, gives experience and
 * finds silver, a thing, a strong opponent or another player. All of it works on the account's
 * Exploration record, which walkOf hands out. walk stores there whom it met, and later requests
 * fight or drop whoever is stored, so a fight without a meeting is refused. The count of steps
 * also feeds the milestones, which claim pays out and tellDot turns into a red dot. The table at
 * the end ties the requests to these functions.
 */
#include "answers/Explore.h"

#include "answers/Answers.h"
#include "Duel.h"
#include "Neighbour.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/FightSession.h"
#include "message/ids/Explore.h"
#include "message/MsgExplore.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

namespace devserver {
// From that level on one tap explores everything; from that VIP level on at once.
constexpr int levelForAuto = 30, vipForAuto = 2;

// Returns a reference into the account; callers must bind it as one, or their changes would go to
// a copy.
static Exploration &walkOf(Guest &guest) { return guest.account->own<Exploration>("exploration"); }

// ---- rewards for walking ----

struct Milestone
{
	// Compared with all the steps walked so far. It's also what claimed remembers, so it must be
	// unique here, and a changed number counts as not yet claimed.
	int steps;
	Rewards rewards;
};

static const std::vector<Milestone> &milestones()
{
	// Built at the first call and then shared. showMilestones and claim both send their rows in
	// this order, so the two answers match row by row.
	static const std::vector<Milestone> all = {
		{10, {{Silver, 0, 5000}, {ItemReward, advancePill, 2}}},
		{30, {{Silver, 0, 10000}, {ItemReward, staminaPill, 1}}},
		{60, {{Silver, 0, 20000}, {ItemReward, bronzeScroll, 2}, {ItemReward, advancePill, 5}}},
		{100, {{Gold, 0, 50}, {ItemReward, energyPill, 1}, {ItemReward, advancePill, 10}}},
		{200, {{Gold, 0, 100}, {Silver, 0, 50000}, {ItemReward, bronzeScroll, 5}}},
		{400, {{Gold, 0, 200}, {Silver, 0, 100000}, {ItemReward, advancePill, 30}, {ItemReward, staminaPill, 2}}},
	};
	return all;
}

static bool isClaimed(const Exploration &walk, int steps)
{
	// Claims are kept as step numbers, not as positions, so a row can be inserted without shifting
	// what a player already has.
	return std::ranges::find(walk.claimed, steps) != walk.claimed.end();
}

static void tellDot(Guest &guest)
{
	const Exploration &walk = walkOf(guest);
	// With 35 steps walked and only 10 claimed, the row of 30 makes this true; the row of 60
	// doesn't count yet.
	bool waits = std::ranges::any_of(milestones(), [&](const Milestone &milestone) {
		return milestone.steps <= walk.walked && !isClaimed(walk, milestone.steps);
	});
	// The casts are needed because insert and erase return different types, which the two branches
	// of ?: couldn't share.
	waits ? void(guest.account->dots.insert(RD_EXPLORE)) : void(guest.account->dots.erase(RD_EXPLORE));
	guest.tell(REC_EXPLORE, S_EXPLORE_ISRED, ByteWriter().i(waits));
}

static void showMilestones(Guest &guest)
{
	const Exploration &walk = walkOf(guest);
	ByteWriter body;
	body.i(walk.walked).i(std::ssize(milestones()));
	for (const auto &[steps, rewards] : milestones()) {
		body.i(steps).i(std::ssize(rewards));
		for (const Reward &reward : rewards)
			write(body.i(3), reward);
		body.i(isClaimed(walk, steps));
	}
	guest.tell(REC_EXPLORE, S_EXPLORE_JIANGLI, body);
}

// Takes everything that is due in one go: at 65 steps with only 10 claimed, the rows of 30 and 60
// give 30000 silver, a stamina pill, two bronze scrolls and five advance pills together.
static void claim(Guest &guest)
{
	Exploration &walk = walkOf(guest);
	Rewards gained;
	ByteWriter states;
	states.i(std::ssize(milestones()));
	for (const auto &[steps, rewards] : milestones()) {
		if (steps <= walk.walked && !isClaimed(walk, steps)) {
			// Has to come before the state of this row is written below, which would otherwise
			// still say unclaimed.
			walk.claimed.push_back(steps);
			gained.insert(gained.end(), rewards.begin(), rewards.end());
		}
		states.i(isClaimed(walk, steps));
	}
	// Nothing has been changed if this is empty, so the states are simply dropped.
	if (gained.empty())
		return guest.say("再走几步，就有人端着礼出来");
	guest.account->grant(gained);
	guest.tell(REC_EXPLORE, S_EXPLORE_LINGJIANG, states);
	tellDot(guest);
}

// ---- steps ----

static const std::string &nameOf(const Bully &bully) { return recordOrEmpty<CardCfg>(bully.card).name; }

// In whose frame he is shown: that of his card.
static int gradeOf(const Bully &bully) { return recordOrEmpty<CardCfg>(bully.card).quality; }

static void tellForm(Guest &guest)
{
	// The names are bound by position, so they must follow the order of the fields in Exploration,
	// and a new field there needs a name here. The reference lets the refill reach the stored
	// meter.
	auto &[steps, bully, rival, walked, claimed] = walkOf(guest);
	int64_t now = Clock::wallSeconds();
	// The meter grows with time, so it's brought up to date before its value and the time to the
	// next step are read, both for the same moment.
	steps.refill(now);
	ByteWriter body;
	// The four values about him follow only after a 1; a reader has to look at this flag first.
	body.i(bully.card ? 1 : 0);
	if (bully.card)
		body.i(bully.card).s(nameOf(bully)).i(gradeOf(bully)).i(0);
	// The last value is the level from which one tap explores everything: 30 as a rule, 1 from VIP
	// level 2 on.
	body.i(steps.value).i(steps.max).i(steps.toNext(now)).i(guest.account->vipLevel >= vipForAuto ? 1 : levelForAuto);
	guest.tell(REC_EXPLORE, S_EXPLORE_REQ_FORM_DATA, body);
}

// The steps that he could take, for the player's own page.
static void tellPoints(Guest &guest)
{
	Meter &steps = walkOf(guest).steps;
	int64_t now = Clock::wallSeconds();
	steps.refill(now);
	guest.tell(REC_EXPLORE, S_EXPLORE_SEND_POINT, ByteWriter().i(steps.value).i(steps.max).i(steps.toNext(now)));
}
static const AtLogin points(tellPoints);

static void openForm(Guest &guest)
{
	tellForm(guest);
	tellDot(guest);
}

// Mostly what an explorer needs every day; now and then a fragment, or what else is said to be found on the way.
static Reward somethingFound()
{
	constexpr int rare = 12; // percent
	// Rolls of 13 to 100, or 88 percent, end here: a third of them bronze scrolls, the rest
	// advance pills. The other 12 percent are split evenly between the four goods below and a
	// fragment.
	if (randomBetween(1, 100) > rare)
		return {ItemReward, randomBetween(1, 3) == 1 ? bronzeScroll : advancePill, 1};
	if (randomBetween(1, 2) == 1) {
		return oneOf(Rewards{{ItemReward, amuletEssence, 2},
							 {ItemReward, ringEssence, 2},
							 {ItemReward, newGoodsScroll, 1},
							 {ItemReward, truceSign, 1}});
	}
	// Gathered from the table at each call; pieces above Quality_A are left out.
	std::vector<int> fragments;
	for (const PieceCfg &piece : tables().all<PieceCfg>())
		if (piece.quality <= Quality_A)
			fragments.push_back(piece.id);
	return {PieceReward, oneOf(fragments), 1};
}

static Bully someoneStrong()
{
	// Weights for the strengths from 0 up, 1000 in all: 0 comes in 40 percent of cases, 3 in 5
	// percent. The fifth weighs nothing, which keeps strength within 0 to 3.
	Bully bully{.strength = drawn({400, 350, 200, 50, 0})};
	std::vector<int> cards;
	// The card's quality is one above his strength, but no higher than Quality_S.
	for (const CardCfg &card : tables().all<CardCfg>())
		if (card.quality == std::min(bully.strength + 1, int(Quality_S)))
			cards.push_back(card.id);
	bully.card = oneOf(cards);
	return bully;
}

// Somebody about as strong as the player, or who comes closest to that.
static int someoneOnTheWay(Guest &guest)
{
	int power = neighbour(guest.world, guest.account->id)->power;
	// Serves both as the test for a fair fight and as the measure for the nearest person when
	// nobody passes it.
	auto distance = [power](const Person &person) { return unfairness(power, person.power); };
	const auto &people = guest.world.people();
	std::vector<int> near;
	for (const Person &person : people)
		if (distance(person) <= fairFight)
			near.push_back(person.id);
	// The fallback dereferences what min_element finds, so there must be at least one person in
	// the world.
	return near.empty() ? std::ranges::min_element(people, {}, distance)->id : oneOf(near);
}

// What is to be won from another player, and who it is.
static ByteWriter rivalRecord(Guest &guest, int player)
{
	int level = guest.account->level;
	// For an unknown id an empty Neighbour keeps the record complete: the fields are still
	// written, just without a team.
	Neighbour rival = neighbour(guest.world, player).value_or(Neighbour());
	ByteWriter record;
	record.i(rival.id).s(rival.name).i(rival.level).i(rival.power);
	// The prize follows from the guest's level, not the rival's. fightRival uses the same
	// functions, so what is announced here is what is offered there.
	record.i(rivalSilver(level)).i(rivalExp(level)).i(arenaHonour).i(std::ssize(rival.team));
	for (auto [card, costume] : rival.team)
		record.i(card).i(costume);
	return record;
}

// A step finds silver, a thing or somebody. Who was strong and wasn't beaten yet comes back.
static void walk(Guest &guest)
{
	Account &account = *guest.account;
	Exploration &walk = walkOf(guest);
	// Before the test, so that steps regained since the last visit count.
	walk.steps.refill(Clock::wallSeconds());
	if (walk.steps.value <= 0)
		return guest.say("走累了，歇一会儿再探");
	walk.steps.value--;
	walk.walked++;
	account.today["steps explored"]++;
	account.exp += exploreExp(account.level);
	ByteWriter find;
	int luck = walk.walked == 1 ? 13 : randomBetween(1, 20); // the tutorial waits for a thing at the first step
	// Of twenty rolls 1 to 12 bring silver (60 percent), 13 to 18 a thing (30 percent), 19
	// somebody strong and 20 another player (5 percent each). The fixed 13 of the first step falls
	// into the second group.
	if (luck <= 12) {
		int times = exploreLuck(), silver = exploreSilver(account.level, times);
		account.grant({{Silver, 0, silver}});
		find.i(EXPLORE_COINS).i(silver).i(0).i(times);
	} else if (luck <= 18) {
		Reward reward = somethingFound();
		account.grant({reward});
		write(find.i(EXPLORE_OBJECT), reward);
	} else if (luck == 19) {
		// Somebody is drawn only when nobody waits; otherwise the stored one is shown again, with
		// the wounds he has.
		if (walk.bully.card == 0)
			walk.bully = someoneStrong();
		find.i(EXPLORE_BOSS).i(walk.bully.card).s(nameOf(walk.bully)).i(gradeOf(walk.bully));
	} else {
		// A new meeting replaces a rival who wasn't fought yet. Unlike the bully, he doesn't wait.
		walk.rival = someoneOnTheWay(guest);
		find.i(EXPLORE_PLAYER).bytes += rivalRecord(guest, walk.rival).bytes;
	}
	// The find goes out first, then the new counts. openForm also renews the red dot, since this
	// step may have reached a milestone.
	guest.tell(REC_EXPLORE, S_EXPLORE_DATA, find);
	tellPoints(guest);
	openForm(guest);
}

// ---- somebody strong ----

static Fighter onTheField(Guest &guest, const Bully &bully)
{
	constexpr int laterChapter = 2;
	// Strength adds two levels each: at level 20, strength 3 makes him level 26. The last argument
	// stops at 2.
	Stats stats = leader(laterChapter, guest.account->level + 2 * bully.strength, std::min(bully.strength, 2));
	// The qualified name is needed: the variable being declared already hides the function of the
	// same name.
	Fighter fighter = devserver::fighter(guest.world, 1, bully.card, {stats});
	// Multiplied in 64 bits so that a large hp can't overflow. With 5000 hp and 37 percent he
	// starts at 1850, and never below 1.
	fighter.hp = std::max(1, int(int64_t(stats.hp) * bully.life / 100));
	fighter.bossKind = 1;
	return fighter;
}

static Rewards worthOf(Guest &guest, const Bully &bully)
{
	// Silver and magatama must stay the first two: prepare sends them by index and the others as a
	// list. Strength 3 gives four times the silver, 8 magatama and 4 pills.
	Rewards worth = {{Silver, 0, silverAt(guest.account->level) * (1 + bully.strength)},
					 {Magatama, 0, 2 * (1 + bully.strength)}};
	// The fragment is added only if the piece table knows it.
	if (int stone = recordOrEmpty<CardCfg>(bully.card).fragment; getPieceCfg(stone))
		worth.push_back({PieceReward, stone, 1});
	worth.push_back({ItemReward, advancePill, 1 + bully.strength});
	return worth;
}

static void prepare(Guest &guest)
{
	// Only a preview: nothing is changed or granted, and fightBully works the prize out again.
	const Bully &bully = walkOf(guest).bully;
	if (bully.card == 0)
		return guest.say("人已经走远了");
	Rewards worth = worthOf(guest, bully);
	ByteWriter body;
	body.i(bully.card).i(0).i(bully.card).i(0).i(0).s(nameOf(bully)).i(0).i(bully.life);
	body.i(worth[0].count).i(worth[1].count);
	write(body, Rewards(worth.begin() + 2, worth.end()));
	guest.tell(REC_EXPLORE, S_EXPLORE_CLICK_FIGHT_CARD, body);
}

// A lost fight leaves its marks: the next one is shorter.
static void fightBully(Guest &guest, bool shown)
{
	Bully &bully = walkOf(guest).bully;
	// A copy, because a win empties the stored one while his name and strength are still needed
	// for the messages below.
	const Bully met = bully;
	if (met.card == 0)
		return guest.say("人已经走远了");
	Fighter enemy = onTheField(guest, met);
	Rewards worth = worthOf(guest, met);
	std::vector<Side> enemies = {{enemy}};
	spread(worth, enemies);
	Battle battle = fight(lineUp(guest.world, *guest.account), enemies);
	if (battle.won) {
		guest.account->grant(worth);
		// Back to card 0, which stands for nobody, and to full life for the next one.
		bully = {};
	} else {
		// enemy.hp already lacks what earlier fights took, while the share is taken of the full
		// hp. With 5000 in full and 60 percent left he starts at 3000; 1200 damage leaves 1800,
		// stored as 36. Both minimums keep a lost fight from leaving him at 0.
		int64_t left = std::max<int64_t>(1, enemy.hp - battle.damage);
		bully.life = std::max(1, int(left * 100 / enemy.strength.stats.hp));
	}
	guest.tell(REC_EXPLORE, S_EXPLORE_IS_FIGHT, ByteWriter().i(2));
	if (shown)
		tellWaves(guest, battle);
	tellResult(guest, battle.won, worth, "回去喝碗热汤，练练再来", shown);
	if (shown)
		tellField(guest, {.map = 50001 + met.strength, .other = nameOf(met)}, battle);
}

static void leaveBully(Guest &guest, int)
{
	walkOf(guest).bully = {};
	guest.tell(REC_EXPLORE, S_EXPLORE_CLICK_GIVEUP);
}

// ---- another player ----

static void fightRival(Guest &guest, bool shown)
{
	Account &account = *guest.account;
	// Cleared before anything else, so a meeting allows one fight at most, whether it's won, lost
	// or the rival can't be found.
	auto met = rival(guest.world, std::exchange(walkOf(guest).rival, 0));
	if (!met)
		return guest.say("人已经走远了");
	int level = account.level;
	Battle battle = fight(lineUp(guest.world, account), {met->side});
	guest.tell(REC_EXPLORE, S_EXPLORE_IS_FIGHT, ByteWriter().i(1));
	// The gains are handed to tellDuel with the outcome; nothing is granted here.
	tellDuel(guest, battle, *met,
			 {.kind = DuelKind::onTheWay,
			  .gains = {{Silver, 0, rivalSilver(level)}, {Experience, 0, rivalExp(level)}, {Honour, 0, arenaHonour}},
			  .shown = shown});
}

// The AUTO variants run the same fight and differ only in not showing it. The last entry drops the
// rival without a reply.
static const Answers exploration = {
	{SEND_EXPLORE, C_EXPLORE_REQ_FORM, openForm},
	{SEND_EXPLORE, C_EXPLORE_ADDTIMES, tellForm},
	{SEND_EXPLORE, C_EXPLORE_BUTTON, walk},
	{SEND_EXPLORE, C_EXPLORE_JIANGLI, showMilestones},
	{SEND_EXPLORE, C_EXPLORE_LINGJIANG, claim},
	{SEND_EXPLORE, C_EXPLORE_CLICK_FIGHT_CARD, prepare},
	{SEND_EXPLORE, C_EXPLORE_CLICK_GIVEUP, leaveBully},
	{SEND_EXPLORE, C_EXPLORE_FIGHT, [](Guest &guest, int) { fightBully(guest, true); }},
	{SEND_EXPLORE, C_EXPLORE_FIGHT_AUTO, [](Guest &guest, int) { fightBully(guest, false); }},
	{SEND_EXPLORE, C_EXPLORE_PVP_FIGHT, [](Guest &guest) { fightRival(guest, true); }},
	{SEND_EXPLORE, C_EXPLORE_PVP_FIGHT_AUTO, [](Guest &guest) { fightRival(guest, false); }},
	{SEND_EXPLORE, C_EXPLORE_PVP_TAOMING, [](Guest &guest) { walkOf(guest).rival = 0; }},
};
}
