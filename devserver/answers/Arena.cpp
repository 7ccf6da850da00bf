/*
 * The arena: a ladder of players and people, challenges for a place in it, and a shop that takes
 * honour. The ladder belongs to the world and is reached through ladderOf, which first catches up
 * on the nights since its last day: it pays by rank, lets the people find new places and draws the
 * lucky ranks. A player enters at the end, is shown some rivals, and challenges one by his
 * position in that list. The list last shown is kept in his account, so a challenge means the one
 * he saw even if the ladder has moved since.
 */
#include "answers/Arena.h"

#include "answers/Answers.h"
#include "Awards.h"
#include "Duel.h"
#include "Events.h"
#include "Families.h"
#include "Mail.h"
#include "Neighbour.h"
#include "Reports.h"

#include "Game/Cons/RankReward.h"
#include "Game/tables/ItemIds.h"
#include "message/ids/Arena.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the ladder ----

struct LuckyPlayer
{
	int rank = 0, player = 0, gold = 0;

	KEPT(LuckyPlayer, rank, player, gold)
};

// Everybody by his rank, the first one first. At midnight it is paid by rank and the people find their places anew.
struct ArenaLadder
{
	// Ids of accounts and people together; the rank is the position plus one, and an id stands
	// here once.
	std::vector<int> ranking;
	// The day up to which the nights are settled; 0 for a ladder that was never used.
	int64_t day = 0;
	std::vector<int> lucky;			  // the ranks that bring gold tonight
	std::vector<LuckyPlayer> winners; // of last night

	KEPT(ArenaLadder, ranking, day, lucky, winners)
};

// What the arena keeps for a player.
struct ArenaGuest
{
	std::vector<int> rivals; // as they were shown to him last

	KEPT(ArenaGuest, rivals)
};

static ArenaGuest &guestOf(Account &account) { return account.own<ArenaGuest>("arena"); }

// An id that isn't in the ladder gets the size plus one. Callers must compare with the size before
// they use the rank as an index.
static int rankOf(const ArenaLadder &ladder, int player)
{
	return int(std::ranges::find(ladder.ranking, player) - ladder.ranking.begin()) + 1;
}

static int goldOfLuck(size_t place) { return place < 3 ? 50 : 25; }

static void payOut(World &world, ArenaLadder &ladder)
{
	ladder.winners.clear();
	// Must run before the places change, since the lucky ranks mean the ladder as it stood that
	// night. The order of drawing decides the gold: the first three bring 50, the others 25.
	for (size_t place = 0; place < ladder.lucky.size(); place++)
		if (int rank = ladder.lucky[place]; rank <= int(ladder.ranking.size()))
			ladder.winners.push_back({rank, ladder.ranking[size_t(rank) - 1], goldOfLuck(place)});
	// Only accounts are paid. A person may win a lucky rank and be listed as winner, but gets
	// nothing.
	for (const auto &[name, account] : world.accounts) {
		int rank = rankOf(ladder, account->id);
		if (rank > int(ladder.ranking.size()))
			continue;
		auto [honour, silver] = getRandReward(rank);
		Rewards pay = {{Silver, 0, silver}, {Honour, 0, honour}};
		for (const LuckyPlayer &winner : ladder.winners)
			if (winner.player == account->id)
				pay.push_back({Gold, 0, winner.gold});
		keepAward(*account, "擂台发赏", "收擂时您站第" + std::to_string(rank) + "名。", pay);
		sendMail(world, account->id, {.occasion = "arena_pay", .words = {{"rank", std::to_string(rank)}}});
	}
}

static void drawLuck(ArenaLadder &ladder)
{
	constexpr size_t ranks = 10;
	std::set<int> drawn;
	ladder.lucky.clear();
	// The set throws out ranks drawn twice. The smaller of ten and the ladder's size lets the loop
	// end on a short ladder, and on an empty one it doesn't start.
	while (ladder.lucky.size() < std::min(ranks, ladder.ranking.size()))
		if (int rank = randomBetween(1, int(ladder.ranking.size())); drawn.insert(rank).second)
			ladder.lucky.push_back(rank);
}

// The people stand by their power. Who is clearly stronger than the player before him challenges him, one a night, and
// passes him if he wins.
static void findPlaces(World &world, ArenaLadder &ladder)
{
	std::vector<Person> people = world.people();
	std::ranges::stable_sort(people, std::greater(), &Person::power);
	auto next = people.begin();
	std::vector<int> &ranking = ladder.ranking;
	// The places held by people are dealt out again among them, the strongest first, while
	// accounts keep their ranks. There must be no more such places than people, or next would run
	// past the end.
	for (int &player : ranking)
		if (world.person(player))
			player = (next++)->id;
	for (size_t place = 1; place < ranking.size(); place++) {
		int before = ranking[place - 1];
		const Person *behind = world.person(ranking[place]);
		// player is filled only when an account stands in front; among themselves the people are
		// already sorted. behind is null for an account, so accounts don't challenge anybody here.
		auto player = world.person(before) ? std::nullopt : neighbour(world, before);
		// At least a tenth stronger: against a power of 1000 it takes 1100, because 1099 * 10 is
		// less than 1000 * 11.
		if (!behind || !player || behind->power * 10 < player->power * 11)
			continue;
		Battle battle = fight(lineUp(world, *behind), {lineUp(world, *accountOf(world, before))});
		if (!battle.won)
			continue;
		std::swap(ranking[place - 1], ranking[place]);
		sendMail(world, before,
				 {.mode = MAIL_DEAL_GO_MATCH,
				  .occasion = "lost",
				  .words = {{"who", behind->name}, {"rank", std::to_string(place + 1)}},
				  .from = behind->id,
				  .battle = keepReport(world, battle,
									   {.kind = 3, .map = 50010, .other = player->name, .own = behind->name})});
		// After the swap the loser stands at place, where the next round would let the one behind
		// challenge him again. Skipping that round keeps it to one lost rank a night.
		place++;
	}
}

// Does the work of midnight on the first call of a new day and returns at once on later ones. The
// order counts: the nights are paid with the old ranking and the old lucky ranks, and only then
// are both renewed.
static ArenaLadder &ladderOf(World &world)
{
	ArenaLadder &ladder = world.own<ArenaLadder>("ladder");
	int64_t today = Clock::localDay();
	if (ladder.day == today)
		return ladder;
	if (ladder.ranking.empty())
		for (const Person &person : world.people())
			ladder.ranking.push_back(person.id);
	constexpr int64_t most = 7; // nights that nobody watched
	// From day 100 to today 103 it pays the nights 100, 101 and 102. From day 80 it starts at 96
	// and pays seven. The ranking doesn't change in between, so these nights pay by the same
	// places. A new ladder has day 0 and pays nothing.
	for (int64_t night = std::max(ladder.day, today - most); ladder.day > 0 && night < today; night++)
		payOut(world, ladder);
	ladder.day = today;
	findPlaces(world, ladder);
	drawLuck(ladder);
	return ladder;
}
static const EverySecond midnight{[](World &world) { ladderOf(world); }};

// Gives 0 for somebody who isn't in the ladder, unlike rankOf.
int devserver::arenaRank(World &world, int player)
{
	const ArenaLadder &ladder = ladderOf(world);
	int rank = rankOf(ladder, player);
	return rank <= int(ladder.ranking.size()) ? rank : 0;
}

// ---- what a player sees of it ----

static void writePlayer(ByteWriter &out, World &world, int player, int rank)
{
	// If nobody is found for the id, a default Neighbour is written, so the entry keeps its fields
	// and the client can read on.
	Neighbour seen = neighbour(world, player).value_or(Neighbour());
	out.i(player).s(seen.name).s(familyNameOf(world, player)).i(seen.level).i(seen.power).i(rank);
	write(out, seen.team);
}

// The ranks above a player that he can fight for: the next ones. Who is stronger than everybody there, as newcomers
// are, finds his like further up.
static std::vector<int> ranksAbove(World &world, const ArenaLadder &ladder, int player)
{
	constexpr int most = 6, least = 3;
	auto powerAt = [&](int rank) {
		return neighbour(world, ladder.ranking[size_t(rank) - 1]).value_or(Neighbour()).power;
	};
	// The player must be in the ladder already, because his rank serves as an index here. enter
	// sees to that.
	int power = powerAt(rankOf(ladder, player));
	std::vector<int> ranks;
	// Nearest first, so the first six are the next ones above him.
	for (int rank = rankOf(ladder, player) - 1; rank > 0; rank--)
		ranks.push_back(rank);
	// Only when the sixth rank above is still weaker than he is does the choice go by power.
	// Otherwise the six nearest stay.
	if (int(ranks.size()) > most && powerAt(ranks[most - 1]) < power) {
		std::map<int, int> distance;
		for (int rank : ranks)
			distance[rank] = unfairness(power, powerAt(rank));
		// Stable, so between equally fair rivals the nearer rank comes first. The distances were
		// worked out beforehand because the sort asks for them many times.
		std::ranges::stable_sort(ranks, {}, [&](int rank) { return distance[rank]; });
		auto isFair = [&](int rank) { return distance[rank] <= fairFight; };
		// As many as are fair, but between three and six: 1 fair rival still gives 3, 4 give 4,
		// and 20 give 6.
		ranks.resize(size_t(std::clamp(int(std::ranges::count_if(ranks, isFair)), least, most)));
	}
	ranks.resize(std::min<size_t>(ranks.size(), most));
	// Back into the order of the ladder, the highest rank first.
	std::ranges::sort(ranks);
	return ranks;
}

static void tellLadder(Guest &guest)
{
	constexpr int below = 3;
	ArenaLadder &ladder = ladderOf(guest.world);
	int own = rankOf(ladder, guest.account->id);
	std::vector<int> ranks = ranksAbove(guest.world, ladder, guest.account->id);
	// His own row is among them, with up to three ranks below.
	for (int rank = own; rank <= std::min(int(ladder.ranking.size()), own + below); rank++)
		ranks.push_back(rank);
	std::vector<int> &rivals = guestOf(*guest.account).rivals;
	rivals.clear();
	ByteWriter body;
	body.i(Clock::nextMidnight() - Clock::wallSeconds()).i(own).i(std::ssize(ranks));
	for (int rank : ranks) {
		// Filled in the order in which the rows are written, because the client names a rival by
		// his position there.
		rivals.push_back(ladder.ranking[size_t(rank) - 1]);
		writePlayer(body, guest.world, rivals.back(), rank);
	}
	guest.tell(REC_ARENA, S_ARENA_SEND_DATA, body);
}

// Whoever comes for the first time stands last.
static void enter(Guest &guest)
{
	Account &account = *guest.account;
	ArenaLadder &ladder = ladderOf(guest.world);
	// The ladder takes him in before tellLadder, which needs his rank as an index.
	if (rankOf(ladder, account.id) > int(ladder.ranking.size()))
		ladder.ranking.push_back(account.id);
	tellLadder(guest);
}

static void showTopTen(Guest &guest)
{
	ArenaLadder &ladder = ladderOf(guest.world);
	int most = std::min(10, int(ladder.ranking.size()));
	ByteWriter body;
	body.i(rankOf(ladder, guest.account->id)).i(most);
	for (int rank = 1; rank <= most; rank++)
		writePlayer(body, guest.world, ladder.ranking[size_t(rank) - 1], rank);
	guest.tell(REC_ARENA, S_ARENA_TOP10, body);
}

static void showLuck(Guest &guest)
{
	const ArenaLadder &ladder = ladderOf(guest.world);
	ByteWriter body;
	body.i(std::ssize(ladder.winners));
	for (const LuckyPlayer &winner : ladder.winners)
		body.i(winner.rank).s(nameOf(guest.world, winner.player)).i(winner.gold);
	body.i(std::ssize(ladder.lucky));
	for (int rank : ladder.lucky)
		body.i(rank);
	guest.tell(REC_ARENA, S_ARENA_LUCK_LIST, body);
}

// ---- challenges ----

// A victory over somebody above takes his rank. A defeat costs nothing.
static void challenge(Guest &guest, int index)
{
	Account &account = *guest.account;
	ArenaLadder &ladder = ladderOf(guest.world);
	const std::vector<int> &rivals = guestOf(account).rivals;
	// other is a copy, since tellLadder below fills rivals anew. An index outside the list becomes
	// his own id and is refused like a challenge to himself.
	int other = index >= 0 && index < int(rivals.size()) ? rivals[size_t(index)] : account.id;
	auto rival = other == account.id ? std::nullopt : devserver::rival(guest.world, other);
	if (!rival)
		return guest.say("这位今天不上擂台");
	const Price energy = {{Energy, 0, energyPerRival}};
	if (!guest.pay(energy))
		return;
	Battle battle = fight(lineUp(guest.world, account), {rival->side});
	if (!battle.won)
		account.energy.value += energyPerRival; // given back, not gained
	// Counts defeats as well as victories.
	account.today["rivals challenged"]++;
	tellDuel(guest, battle, *rival,
			 {.kind = DuelKind::arena,
			  .gains = {{Silver, 0, rivalSilver(account.level)},
						{Experience, 0, rivalExp(account.level)},
						{Honour, 0, arenaHonour}}});
	// Looked up now, since the ladder may have moved after the list was shown. A victory over
	// somebody below brings the gains but no new rank.
	int mine = rankOf(ladder, account.id), his = rankOf(ladder, other);
	if (!battle.won || his > mine)
		return;
	// Only these two change places: from 12 against 9 he goes to 9 and the other to 12, and those
	// between stay. That is why the mail names mine as the loser's new rank.
	std::swap(ladder.ranking[size_t(mine) - 1], ladder.ranking[size_t(his) - 1]);
	tellLadder(guest);
	if (guest.world.person(other)) // nobody reads it, and few reports are kept
		return;
	sendMail(guest.world, other,
			 {.mode = MAIL_DEAL_GO_MATCH,
			  .occasion = "lost",
			  .words = {{"who", account.roleName}, {"rank", std::to_string(mine)}},
			  .from = account.id,
			  .battle = keepReport(guest.world, battle,
								   {.kind = 3, .map = 50010, .other = rival->name, .own = account.roleName})});
}

// ---- what honour buys ----

struct Good
{
	Reward reward;
	int worth, perDay;
};

// Built at each call because the last stone depends on the week. The position gives both the
// number sent to the client and the name of the day's count, so a new good belongs at the end.
static std::vector<Good> goods()
{
	return {
		{{ItemReward, advancePill, 1}, 1, 20},	  {{ItemReward, amuletEssence, 1}, 1, 10},
		{{ItemReward, ringEssence, 1}, 1, 10},	  {{ItemReward, refiningOre, 1}, 1, 10},
		{{ItemReward, trainingBook, 1}, 2, 5},	  {{ItemReward, bronzeScroll, 1}, 15, 1},
		{{ItemReward, newGoodsScroll, 1}, 10, 1}, {{PieceReward, 3302011, 1}, 20, 1}, // pieces of an amulet and a ring
		{{PieceReward, 3312011, 1}, 20, 1},		  {{PieceReward, stoneOfTheWeek(Quality_SS, "竞技场兑换"), 1}, 80, 1},
	};
}

static int &boughtToday(Account &account, size_t good) { return account.today["honour good " + std::to_string(good)]; }

static void showGoods(Guest &guest)
{
	Account &account = *guest.account;
	const std::vector<Good> all = goods();
	ByteWriter body;
	body.i(std::ssize(all));
	for (size_t k = 0; k < all.size(); k++) {
		const auto &[reward, worth, perDay] = all[k];
		int left = perDay - boughtToday(account, k);
		body.i(int(k) + 1);
		write(body, reward).i(worth * honourPerWorth).i(left).i(account.held(reward.kind, reward.id));
		body.s("今日可兑换" + std::to_string(left));
	}
	guest.tell(REC_ARENA, S_ARENA_SHOP_UI, body);
}

static void buy(Guest &guest, int id, int count)
{
	Account &account = *guest.account;
	const std::vector<Good> all = goods();
	size_t place = size_t(id) - 1;
	// An id of 0 wraps around to a huge place; the test for id < 1 refuses it along with the
	// negative ones.
	if (id < 1 || place >= all.size() || count < 1)
		return guest.say("没有这件东西");
	const auto &[reward, worth, perDay] = all[place];
	// The check against what is left today also bounds count before it is multiplied: three books
	// of worth 2 cost 6 * honourPerWorth.
	if (count > perDay - boughtToday(account, place))
		return guest.say("今天兑换次数已经用完了");
	if (!guest.pay({{Honour, 0, worth * honourPerWorth * count}}))
		return;
	boughtToday(account, place) += count;
	account.grant({{reward.kind, reward.id, reward.count * count}});
	guest.say("兑换成功");
	// Sends the list again, so that the client sees the lower number left and what he holds now.
	showGoods(guest);
}

static const Answers arena = {
	{SEND_ARENA, C_ARENA_REQ_DATA, enter},	   {SEND_ARENA, C_ARENA_TOP10, showTopTen},
	{SEND_ARENA, C_ARENA_LUCK_LIST, showLuck}, {SEND_ARENA, C_ARENA_CHALLENGE, challenge},
	{SEND_ARENA, C_ARENA_SHOP_UI, showGoods},  {SEND_ARENA, C_ARENA_SHOP_BUY, buy},
};
