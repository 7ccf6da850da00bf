/*
 * Lets players rob one another, the townspeople and passing strangers of treasure fragments, and
 * join a full set into the treasure. Opening a treasure's list remembers that treasure, and a
 * later attempt must name one of its fragments. A single attempt costs energy and a fight, and a
 * won fight still needs luck, except the first time. A robbed player loses the fragment and gets a
 * mail, while a robbed townsman leaves a grudge that a task running every second turns into a
 * counter-raid. A truce holds off other players and those raids, until its owner robs somebody who
 * isn't a stranger.
 */
#include "answers/Answers.h"
#include "answers/Guide.h"
#include "Chat.h"
#include "Duel.h"
#include "Mail.h"
#include "Neighbour.h"
#include "News.h"
#include "Reports.h"
#include "Room.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Snatch.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

constexpr int truceSeconds = 4 * 3600;
constexpr int firstStranger = 9000; // the ids of people who only pass by, and can be robbed ten times in a row

// What snatching keeps for a player.
struct Snatcher
{
	// In seconds of the wall clock; 0 or any moment in the past means that no truce is running.
	int64_t truceUntil = 0;
	bool hasWon = false; // a fragment: the first victory surely brings one
	// Set by showHolders and compared in fragmentAt, so the list of a treasure has to be opened
	// before its fragments can be sought.
	int treasure = 0;	 // whose fragments he looks for

	KEPT(Snatcher, truceUntil, hasWon, treasure)
};

static Snatcher &snatcher(Account &account) { return account.own<Snatcher>("snatching"); }
static Snatcher &snatcher(Guest &guest) { return snatcher(*guest.account); }

// ---- truce ----

static void tellTruce(Guest &guest)
{
	// The client gets the seconds that are left, not the end, and 0 rather than a negative number
	// once the truce is over.
	int64_t left = std::max<int64_t>(0, snatcher(guest).truceUntil - Clock::wallSeconds());
	guest.tell(REC_SNATCH, S_AVOID_TIME, ByteWriter().i(left));
}

static const AtLogin truce([](Guest &guest) {
	if (snatcher(guest).truceUntil > Clock::wallSeconds())
		tellTruce(guest);
});

static void buyTruce(Guest &guest, int withGold)
{
	if (!guest.pay({withGold ? Reward{Gold, 0, goldForTruce} : Reward{ItemReward, truceSign, 1}}))
		return;
	int64_t &until = snatcher(guest).truceUntil;
	// A running truce is lengthened: with one hour left, four more make five. One that has ended
	// counts from now, or the hours just paid for would partly lie in the past.
	until = std::max(until, Clock::wallSeconds()) + truceSeconds;
	tellTruce(guest);
}

// ---- who has a fragment ----

static std::vector<int> missingOf(const Account &account, const TreasureCfg &treasure)
{
	std::vector<int> missing;
	for (int fragment : treasure.pieceId)
		if (account.held(PieceReward, fragment) == 0)
			missing.push_back(fragment);
	return missing;
}

static const std::string &nameOfStranger(int id)
{
	static const std::vector<std::string> names = {
		"守仓的大叔", "巡街的更夫", "卖糖的阿婆", "补网的伙计", "晒鱼的姑娘", "推车的小哥",
		"磨刀的师傅", "数船的孩子", "扫街的老周", "收伞的掌柜", "敲更的学徒", "看潮的闲人",
	};
	// The name follows from the id alone, so list and fight agree on it: 9000 % 12 is 0, the first
	// name, and 9005 gives the sixth.
	return names[size_t(id) % names.size()];
}

// A team of passers-by who know their place: weaker than players of that level. Whoever is new wins for sure.
static Side strangers(Guest &guest, int id)
{
	constexpr int firstCard = 10000, cards = 43;
	const World &world = guest.world;
	int level = guest.account->level, percent = snatcher(guest).hasWon ? 70 : 30;
	Side side;
	// Level 5 comes to 2 and is raised to 3, level 25 gives 4, and from level 40 on all six places
	// are filled.
	int count = std::clamp(2 + level / 10, 3, 6);
	// The places come out as 0, 2, 4, 1, 3, 5, so none is taken twice. The cards step by 5 round a
	// circle of 43, so up to six of them differ as well. No dice are thrown for either: the same
	// id brings the same cards again.
	for (int place = 0; place < count; place++)
		side.push_back(fighter(world, (place * 2 + place / 3) % 6, firstCard + (id * 7 + place * 5) % cards,
							   {scaled(grownFighter(std::max(1, level - 4)), percent, percent, percent)}));
	return side;
}

// People near the player's level; who is new meets strangers first.
static std::vector<int> holders(Guest &guest)
{
	constexpr int people = 3, passersBy = 3, about = 10;
	std::vector<int> near;
	for (const Person &person : guest.world.people())
		if (std::abs(person.level - guest.account->level) <= about)
			near.push_back(person.id);
	// With nobody near that level the last of the people steps in, so that oneOf has something to
	// draw from.
	if (near.empty())
		near.push_back(guest.world.people().back().id);
	std::vector<int> chosen;
	// Three draws, of which a repeated one is dropped: one to three people end up in the list.
	for (int k = 0; k < people; k++)
		if (int one = oneOf(near); std::ranges::find(chosen, one) == chosen.end())
			chosen.push_back(one);
	int first = firstStranger + randomBetween(0, 99);
	for (int k = 0; k < passersBy; k++)
		chosen.insert(snatcher(guest).hasWon ? chosen.end() : chosen.begin(), first + k);
	return chosen;
}

// Another player near the guest's level who has one of the fragments, and which one.
struct Owner
{
	int player, fragment;
};

static std::vector<Owner> players(Guest &guest, const std::vector<int> &missing)
{
	constexpr int about = 10;
	std::vector<Owner> owners;
	for (const auto &[name, account] : guest.world.accounts) {
		// Starts with what the guest lacks and strikes out what this account doesn't hold either;
		// the rest could be robbed there.
		std::vector<int> held = missing;
		std::erase_if(held, [&](int fragment) { return account->held(PieceReward, fragment) == 0; });
		if (account->id != guest.account->id && !account->roleName.empty() && !held.empty() &&
			std::abs(account->level - guest.account->level) <= about &&
			snatcher(*account).truceUntil <= Clock::wallSeconds())
			owners.push_back({account->id, oneOf(held)});
	}
	return owners;
}

constexpr int chanceOfPeople = 40, chanceOfStrangers = 30; // in a hundred

static void showHolders(Guest &guest, int id)
{
	const TreasureCfg *treasure = getTreasureCfg(id);
	if (!treasure || treasure->pieceId.empty())
		return guest.say("没有这件宝物");
	snatcher(guest).treasure = id;
	std::vector<int> missing = missingOf(*guest.account, *treasure);
	// Whoever has the whole set may go on robbing. All its fragments then count as wanted, and the
	// draws below never face an empty list.
	if (missing.empty())
		missing = treasure->pieceId;
	std::vector<int> all = holders(guest);
	std::map<int, int> held; // by players
	// At most one real player joins the list, with a fragment that he holds at this moment. The
	// rows of the others show one drawn from the missing ones.
	if (auto owners = players(guest, missing); !owners.empty()) {
		const Owner &owner = oneOf(owners);
		held[owner.player] = owner.fragment;
		all.push_back(owner.player);
	}
	ByteWriter body;
	body.i(std::ssize(all));
	for (int holder : all) {
		bool stranger = holder >= firstStranger;
		// Before the first victory every row promises the best chance, because isWon ignores the
		// percentage then. Later the words follow chanceOfPeople and chanceOfStrangers.
		bool sure = !snatcher(guest).hasWon;
		Neighbour seen = neighbour(guest.world, holder).value_or(Neighbour());
		std::string chance = sure ? "[c 0x00FF00]很高" : stranger ? "[c 0xFFFF00]一般" : "[c 0x00FF00]较高";
		body.i(holder)
			.i(held.contains(holder) ? held[holder] : oneOf(missing))
			.s(stranger ? nameOfStranger(holder) : seen.name);
		body.i(stranger ? guest.account->level : seen.level).s("抢到概率：" + chance).i(stranger);
		// holderNamed builds the stranger's side with the same function, so the cards shown here
		// are those that will fight, as long as the player's level stays the same.
		if (stranger)
			for (const Fighter &each : strangers(guest, holder))
				seen.team.push_back({each.cardId});
		write(body, seen.team);
	}
	guest.tell(REC_SNATCH, S_SNATCH_LIST, body);
}

// ---- people take it back ----

// Somebody will come for the fragment that a player took from him.
struct Grudge
{
	int person = 0, player = 0, fragment = 0;
	// The earliest moment of the visit; a truce puts it off further.
	int64_t when = 0;

	KEPT(Grudge, person, player, fragment, when)
};

static std::vector<Grudge> &grudges(World &world) { return world.own<std::vector<Grudge>>("robbed people"); }

static void annoy(World &world, int person, int player, int fragment)
{
	constexpr int soonest = 10 * 60, latest = 40 * 60;
	remark(world, "robbed", person, player);
	grudges(world).push_back({person, player, fragment, Clock::wallSeconds() + randomBetween(soonest, latest)});
}

// The player's partners stand at the door whether he is there or not.
static void takeBack(World &world, const Grudge &grudge)
{
	// By now the fragment may have been robbed by another or used up for the treasure. The visit
	// then lapses without a fight or a mail.
	auto account = accountOf(world, grudge.player);
	const Person *person = world.person(grudge.person);
	const PieceCfg *fragment = getPieceCfg(grudge.fragment);
	if (!account || !person || !fragment || account->held(PieceReward, fragment->id) == 0)
		return;
	// The person is the attacker here, so a won battle means that the player loses the fragment.
	// In the report too, own names the attacker and other the one at home, just as in takeFrom.
	Battle battle = fight(lineUp(world, *person), {lineUp(world, *account)});
	if (battle.won && account->pay({{PieceReward, fragment->id, 1}}))
		remark(world, "robbing", person->id, account->id);
	sendMail(world, account->id,
			 {.mode = MAIL_DEAL_GO_GRAB,
			  .occasion = battle.won ? "lost" : "held",
			  .words = {{"who", person->name}, {"thing", fragment->name}},
			  .from = person->id,
			  .battle = keepReport(world, battle, {.kind = 3, .other = account->roleName, .own = person->name})});
}

// Nobody comes while the player has a truce; he comes afterwards.
static const EverySecond reprisals{[](World &world) {
	int64_t now = Clock::wallSeconds();
	// Takes the first grudge that is due in the order they were added, one each second. A grudge
	// against an account that is gone counts as due, so that it leaves the list instead of staying
	// for ever.
	auto due = std::ranges::find_if(grudges(world), [&](const Grudge &grudge) {
		auto account = accountOf(world, grudge.player);
		return grudge.when <= now && (!account || snatcher(*account).truceUntil <= now);
	});
	if (due == grudges(world).end())
		return;
	// Copied before erasing, because the iterator is no longer valid afterwards.
	Grudge grudge = *due;
	grudges(world).erase(due);
	takeBack(world, grudge);
}};

// ---- snatching ----

// The fragment, if he may look for it there.
static const PieceCfg *fragmentAt(Guest &guest, int piece)
{
	const PieceCfg *fragment = getPieceCfg(piece);
	// A fragment of another treasure than the one last listed is refused, and so is one whose
	// treasure isn't in the table.
	if (fragment && fragment->mix_id == snatcher(guest).treasure && getTreasureCfg(fragment->mix_id))
		return fragment;
	guest.say("这片碎片已经不在那儿了");
	return nullptr;
}

static bool isWon(Guest &guest, int chance)
{
	// The exchange sets hasWon and yields its old value, so the first call wins without dice and
	// later ones roll against the chance. Calling it for a lost battle would use up that sure win.
	return !std::exchange(snatcher(guest).hasWon, true) || randomBetween(1, 100) <= chance;
}

static std::optional<Rival> holderNamed(Guest &guest, int id)
{
	// Nobody can rob himself. For strangers a rival is made up on the spot, his power being the
	// sum of his team's.
	if (id < firstStranger)
		return id == guest.account->id ? std::nullopt : rival(guest.world, id);
	Rival stranger{nameOfStranger(id), 0, strangers(guest, id)};
	for (const Fighter &each : stranger.side)
		stranger.power += each.strength.power();
	return stranger;
}

// The fragment leaves the account of a player who lost it.
static void takeFrom(Guest &guest, int loser, const PieceCfg &fragment, const Battle &battle, const Rival &rival)
{
	// Strangers have no account, so this ends here for them; without a fragment to pay, no mail
	// goes out either.
	auto account = accountOf(guest.world, loser);
	if (!account || !account->pay({{PieceReward, fragment.id, 1}}))
		return;
	const std::string &thief = guest.account->roleName;
	sendMail(guest.world, loser,
			 {.mode = MAIL_DEAL_GO_GRAB,
			  .occasion = "lost",
			  .words = {{"who", thief}, {"thing", fragment.name}},
			  .from = guest.account->id,
			  .battle = keepReport(guest.world, battle, {.kind = 3, .other = rival.name, .own = thief})});
}

// Who goes out to rob people gives up his truce.
static void endTruce(Guest &guest)
{
	// The client hears of it only if the truce was still running.
	if (std::exchange(snatcher(guest).truceUntil, 0) > Clock::wallSeconds())
		tellTruce(guest);
}

static void snatch(Guest &guest, int holder, int piece)
{
	Account &account = *guest.account;
	const PieceCfg *fragment = fragmentAt(guest, piece);
	if (!fragment)
		return;
	// Must come before isWon: a stranger's side is weaker while hasWon is false, and the first
	// victory is won against that side.
	auto rival = holderNamed(guest, holder);
	if (!rival)
		return guest.say("这家今天没人在");
	// The client's list may be old. A holder with an account must still have this very fragment
	// and no truce.
	if (auto owner = accountOf(guest.world, holder);
		owner && (owner->held(PieceReward, piece) == 0 || snatcher(*owner).truceUntil > Clock::wallSeconds()))
		return guest.say("这片碎片已经不在那儿了");
	// Paid before the fight, so nobody fights without enough energy; a defeat returns it below.
	const Price energy = {{Energy, 0, energyPerRival}};
	if (!guest.pay(energy))
		return;
	if (holder < firstStranger)
		endTruce(guest);
	Battle battle = fight(lineUp(guest.world, account), {rival->side});
	if (!battle.won)
		account.energy.value += energyPerRival; // given back, not gained
	else
		for (int guide : {FirstSnatchGuide, SpoilsGuide})
			didWhatIsShown(guest, guide);
	// Counted after a defeat as well: the daily task in Help.cpp asks for three attempts, won or
	// lost.
	account.today["snatches"]++;
	Duel duel{.kind = DuelKind::snatch,
			  .gains = {{Silver, 0, rivalSilver(account.level)}, {Experience, 0, rivalExp(account.level)}}};
	duel.gotFragment = battle.won && isWon(guest, holder < firstStranger ? chanceOfPeople : chanceOfStrangers);
	if (duel.gotFragment) {
		// The fragment goes to the front, before silver and experience.
		duel.gains.insert(duel.gains.begin(), {PieceReward, piece, 1});
		takeFrom(guest, holder, *fragment, battle, *rival);
		if (guest.world.person(holder))
			annoy(guest.world, holder, account.id, piece);
	}
	tellDuel(guest, battle, *rival, duel);
}

// Who is under truce is asked first.
static void trySnatch(Guest &guest, int holder, int piece)
{
	// Nothing is paid or fought yet. The client can come back with C_DO_SNATCH_AVOID, which leads
	// straight to snatch and gives up the truce. Strangers cost no truce, so nothing is asked for
	// them.
	if (holder < firstStranger && snatcher(guest).truceUntil > Clock::wallSeconds())
		return guest.tell(REC_SNATCH, S_SNATCH_RET);
	snatch(guest, holder, piece);
}

// Strangers let themselves be robbed again and again, until the fragment is there or the energy is gone.
static void snatchTen(Guest &guest, int holder, int piece)
{
	constexpr int most = 10;
	Account &account = *guest.account;
	if (!fragmentAt(guest, piece))
		return;
	if (holder < firstStranger)
		return guest.say("街坊家里，一次只能敲一回门");
	const Price energy = {{Energy, 0, energyPerRival}};
	if (!guest.pay(energy))
		return;
	const Rewards gains = {{Silver, 0, rivalSilver(account.level)}, {Experience, 0, rivalExp(account.level)}};
	Rewards cards;
	bool found = false;
	int tries = 0;
	// The first try was paid above, each further one in the loop's condition. Payment stands last
	// there, so nothing is taken after a find or after the tenth try. With energy for three tries
	// and no luck, the loop ends with tries at 3. No battle is fought.
	do {
		tries++;
		account.today["snatches"]++;
		account.grant(gains);
		cards.push_back(drawCards()[0]);
		found = isWon(guest, chanceOfStrangers);
	} while (!found && tries < most && account.pay(energy));
	account.grant(cards);
	if (found)
		account.grant({{PieceReward, piece, 1}});
	ByteWriter body;
	body.i(found ? piece : 0).i(tries);
	// One row for each try, experience before silver, the reverse of their order in gains.
	for (int k = 0; k < tries; k++)
		body.i(gains[1].count).i(gains[0].count).i(energyPerRival);
	guest.tell(REC_SNATCH, S_SNATCH_10, write(body, summed(cards)));
}

// ---- putting it together ----

static void compose(Guest &guest, int id)
{
	const TreasureCfg *treasure = getTreasureCfg(id);
	if (!treasure || treasure->pieceId.empty())
		return guest.say("没有这件宝物");
	Price price;
	for (int fragment : treasure->pieceId)
		price.push_back({PieceReward, fragment, 1});
	// Room is checked before the payment, or a full bag could cost the player his fragments.
	if (!hasRoom(guest, TreasureBag))
		return;
	if (!guest.account->pay(price))
		return guest.say("碎片还没集齐");
	guest.account->grant({{TreasureReward, id, 1}});
	guest.tell(REC_SNATCH, S_COMBINE_COMPLETE);
}

static const Answers snatching = {
	{SEND_SNATCH, C_SNATCH_LIST, showHolders}, {SEND_SNATCH, C_DO_SNATCH, trySnatch},
	{SEND_SNATCH, C_DO_SNATCH_AVOID, snatch},  {SEND_SNATCH, C_SNATCH_10, snatchTen},
	{SEND_SNATCH, C_ADD_AVOID, buyTruce},	   {SEND_SNATCH, C_COMPOSE, compose},
};
