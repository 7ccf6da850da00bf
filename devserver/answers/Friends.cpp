/*
 * Answers a client's messages about friends, gifts of energy and letters, and lets the people whom
 * the server plays take part. Each account's Circle holds its friends, the givers whose energy
 * waits to be collected, and the invited people who have yet to say yes. A request between players
 * travels as a mail that agree or refuse answers; people whom the server plays are noted in the
 * Circle instead, and a routine run every second makes them friends. The same routine now and then
 * sends the player a request, a letter or energy.
 */
#include "Friends.h"
#include "answers/Answers.h"
#include "Chat.h"
#include "Mail.h"
#include "Neighbour.h"

#include "message/ids/Friend.h"
#include "platform/base/Random.h"
#include "platform/base/Text.h"

#include <algorithm>

using namespace devserver;

// giftsPerDay limits what a player collects; giving is limited to once a day for each friend.
constexpr int mostFriends = 100, giftsPerDay = 20, energyOfAGift = 1;

static bool has(const std::vector<int> &people, int player)
{
	return std::ranges::find(people, player) != people.end();
}

// Each receiver has a counter of his own, and the reference lets give test and raise it in one go.
static int &givenTo(Account &account, int player) { return account.today["energy for " + std::to_string(player)]; }

// The rows go into a buffer of their own because their count stands first but is known only at the
// end: of three players with one whom neighbour doesn't find, the reply says 2 and holds two rows.
static ByteWriter recordsOf(Guest &guest, const std::vector<int> &players)
{
	ByteWriter records;
	int count = 0;
	for (int player : players)
		if (auto seen = neighbour(guest.world, player)) {
			auto [card, costume] = seen->face();
			bool canGive = has(circleOf(*guest.account).friends, player) && givenTo(*guest.account, player) == 0;
			records.i(player).i(canGive).s(seen->name).i(seen->level).i(seen->power).i(0);
			records.i(card).i(costume).i(seen->hoursAway == 0);
			count++;
		}
	return {ByteWriter().i(count).bytes + records.bytes};
}

static void tellFriends(Guest &guest)
{
	guest.tell(REC_FRIEND, S_FRIEND_LIST, recordsOf(guest, circleOf(*guest.account).friends));
}

// ---- getting to know each other ----

static void befriend(World &world, int player, int other)
{
	// Without an account nothing happens, so agree can call this for both sides, whoever plays the
	// other. The second test keeps a friend from being listed twice.
	auto account = accountOf(world, player);
	if (!account || has(circleOf(*account).friends, other))
		return;
	circleOf(*account).friends.push_back(other);
	if (world.person(other))
		remark(world, "befriended", other, player);
}

static bool isFull(Account &account) { return std::ssize(circleOf(account).friends) >= mostFriends; }

// A player is asked by mail; the people whom the server plays think it over for a moment and say yes.
static void invite(Guest &guest, int player)
{
	Account &account = *guest.account;
	Circle &circle = circleOf(account);
	if (player == account.id)
		return guest.say("自己敲自己的门，没人应");
	if (has(circle.friends, player))
		return guest.say("早就是朋友了，直接进屋");
	if (isFull(account))
		return guest.say("一百位了，认不过来，先别加");
	// The routine at the end of the file takes these people out again and makes the friendship.
	if (guest.world.person(player) && !has(circle.coming, player))
		circle.coming.push_back(player);
	// While an earlier request waits, no second mail goes out, though the player reads the same
	// words either way.
	if (!has(whoAsks(guest.world, player), account.id))
		sendMail(
			guest.world, player,
			{.mode = MAIL_DEAL_YES_NO, .occasion = "asks", .words = {{"who", account.roleName}}, .from = account.id});
	guest.say("门敲过了，等里头应声");
}

static void agree(Guest &guest, int player, int mail)
{
	Account &account = *guest.account;
	// Comes before answerMail, so that a full list leaves the request unanswered.
	if (isFull(account))
		return guest.say("一百位了，认不过来，先别加");
	if (!answerMail(
			guest, mail, player,
			{.mode = MAIL_DEAL_HAS_AGREE, .occasion = "agreed", .words = {{"who", nameOf(guest.world, player)}}}))
		return guest.say("这封信已经回过了");
	// Each account keeps its own list, so the friendship is entered on both sides.
	befriend(guest.world, account.id, player);
	befriend(guest.world, player, account.id);
	sendMail(
		guest.world, player,
		{.mode = MAIL_DEAL_HAS_AGREE, .occasion = "agreed", .words = {{"who", account.roleName}}, .from = account.id});
}

static void refuse(Guest &guest, int player, int mail)
{
	if (!answerMail(
			guest, mail, player,
			{.mode = MAIL_DEAL_HAS_REJECT, .occasion = "refused", .words = {{"who", nameOf(guest.world, player)}}}))
		guest.say("这封信已经回过了");
}

static void part(Guest &guest, int player)
{
	// Energy already sent stays in gifts and can still be collected, as collect doesn't ask for
	// friendship.
	std::erase(circleOf(*guest.account).friends, player);
	if (auto other = accountOf(guest.world, player))
		std::erase(circleOf(*other).friends, guest.account->id);
}

// ---- finding others ----

static std::vector<int> everybodyElse(Guest &guest)
{
	std::vector<int> found;
	for (const Person &person : guest.world.people())
		found.push_back(person.id);
	for (const auto &[name, account] : guest.world.accounts)
		if (!account->roleName.empty() && account != guest.account)
			found.push_back(account->id);
	return found;
}

static std::vector<int> strangers(Guest &guest)
{
	std::vector<int> found = everybodyElse(guest);
	std::erase_if(found, [&](int player) { return has(circleOf(*guest.account).friends, player); });
	return found;
}

// Some whom the player doesn't know yet, those of about his strength first.
static void recommend(Guest &guest)
{
	constexpr size_t batch = 8, choice = 24;
	std::vector<int> found = strangers(guest);
	// Strength means the level here: for a player of level 30, others of 28, 35 and 31 come out as
	// 31, 28, 35. Whoever neighbour doesn't find gets 999 and goes to the end.
	std::ranges::stable_sort(found, {}, [&](int player) {
		auto seen = neighbour(guest.world, player);
		return seen ? std::abs(seen->level - guest.account->level) : 999;
	});
	// Keeps the 24 nearest, then drops random ones until 8 are left, so that the list varies from
	// one request to the next but stays sorted.
	found.resize(std::min(found.size(), choice));
	while (found.size() > batch)
		found.erase(found.begin() + randomBetween(0, int(found.size()) - 1));
	guest.tell(REC_FRIEND, S_RANDS_LIST, recordsOf(guest, found));
}

// The list of friends comes first: whoever stands in it isn't invited again.
static void search(Guest &guest, const std::string &name)
{
	std::vector<int> found = everybodyElse(guest);
	std::erase_if(found, [&](int player) { return !isFoundBy(name, nameOf(guest.world, player)); });
	if (found.empty() || name.empty())
		return guest.say("没找着这个人，名字再对一对");
	tellFriends(guest);
	guest.tell(REC_FRIEND, S_RANDS_LIST, recordsOf(guest, found));
}

// ---- energy ----

static void giveEnergy(World &world, int giver, int player)
{
	// A giver waits in the list at most once, so gifts that aren't collected don't pile up over
	// the days.
	if (auto account = accountOf(world, player); account && !has(circleOf(*account).gifts, giver))
		circleOf(*account).gifts.push_back(giver);
}

// Helpers return it on the spot.
static void give(Guest &guest, int, int player)
{
	Account &account = *guest.account;
	if (!has(circleOf(account).friends, player))
		return guest.say("先交个朋友，再送精力");
	// The test sees the count before it is raised: the first gift finds 0 and passes, later ones
	// find 1 or more.
	if (givenTo(account, player)++ > 0)
		return guest.say("今天送过了，明天再来");
	account.today["energy given"]++;
	guest.tell(REC_FRIEND, S_UPDATE_GAIN, ByteWriter().i(1).i(player));
	giveEnergy(guest.world, account.id, player);
	if (const Person *person = guest.world.person(player)) {
		remark(guest.world, "energy", player, account.id);
		// The returned energy joins the player's waiting gifts and still has to be collected.
		if (person->temper == Temper::Helper)
			giveEnergy(guest.world, player, account.id);
	}
}

static int &collectedToday(Guest &guest) { return guest.account->today["energy collected"]; }

static void showGifts(Guest &guest)
{
	ByteWriter body;
	body.i(giftsPerDay - collectedToday(guest));
	guest.tell(REC_FRIEND, S_REQS_LIST, {body.bytes + recordsOf(guest, circleOf(*guest.account).gifts).bytes});
}

// The givers come as a copy, since collecting everything passes the list of gifts itself, which
// shrinks below. With 18 collected today and five waiting, the first two are paid out and three
// stay.
static void collect(Guest &guest, std::vector<int> givers)
{
	auto &gifts = circleOf(*guest.account).gifts;
	// The giver's number comes from the client, so whoever has nothing waiting drops out.
	std::erase_if(givers, [&](int giver) { return !has(gifts, giver); });
	int &collected = collectedToday(guest);
	// Without the max, a count above the limit would turn into a huge size_t and lift the limit.
	givers.resize(std::min(givers.size(), size_t(std::max(0, giftsPerDay - collected))));
	if (givers.empty())
		return guest.say(gifts.empty() ? "这会儿没人送精力" : "今天领够了，剩下的留给明天");
	collected += int(givers.size());
	guest.account->grant({{Energy, 0, energyOfAGift * int(givers.size())}});
	std::erase_if(gifts, [&](int giver) { return has(givers, giver); });
	ByteWriter body;
	body.i(giftsPerDay - collected).i(std::ssize(givers));
	for (int giver : givers)
		body.i(giver);
	guest.tell(REC_FRIEND, S_FRIEND_GAINALL, body);
}

// ---- letters ----

// The people whom the server plays answer in the chat.
static void leaveWord(Guest &guest, int player, const std::string &words)
{
	constexpr int longest = 120;
	// Measured in characters, as one Chinese character takes several bytes of the string.
	if (words.empty() || countCharacters(words) > longest)
		return guest.say("内容太长了");
	if (nameOf(guest.world, player).empty())
		return guest.say("没这个人，话说给风听了");
	sendMail(guest.world, player,
			 {.mode = MAIL_DEAL_REPLY,
			  .occasion = "words",
			  .words = {{"who", guest.account->roleName}, {"words", words}},
			  .from = guest.account->id});
	if (guest.world.person(player))
		letAnswer(guest.world, player, guest.account->id, words);
	guest.say("话捎到了，燕小七跑着去的");
}

// ---- what others do ----

// Somebody asks to be a friend, unless enough others wait for an answer.
static void askToBeFriends(Guest &guest)
{
	constexpr size_t mostAtOnce = 3;
	World &world = guest.world;
	Account &account = *guest.account;
	// The limit counts requests from real players too. A full list stops new ones, because agree
	// would turn them down.
	std::vector<int> waiting = whoAsks(world, account.id), others = strangers(guest);
	std::erase_if(others, [&](int player) { return !world.person(player) || has(waiting, player); });
	if (others.empty() || isFull(account) || waiting.size() >= mostAtOnce)
		return;
	int who = oneOf(others);
	sendMail(world, account.id,
			 {.mode = MAIL_DEAL_YES_NO, .occasion = "asks", .words = {{"who", nameOf(world, who)}}, .from = who});
}

// Somebody asks to be a friend; or a friend sends a letter, or energy if he has nothing to say.
static void visit(Guest &guest)
{
	World &world = guest.world;
	Account &account = *guest.account;
	// A copy, because real players are struck from it next and must stay in the account's own
	// list.
	std::vector<int> friends = circleOf(account).friends;
	std::erase_if(friends, [&](int player) { return !world.person(player); });
	if (friends.empty() || randomBetween(1, 3) == 1)
		return askToBeFriends(guest);
	int who = oneOf(friends);
	std::string ownWords = std::to_string(who);
	// Two times in three it is energy, and also whenever this friend has no letters under his
	// number.
	if (randomBetween(1, 3) > 1 || !hasWords(world, MAIL_DEAL_REPLY, ownWords)) {
		if (has(circleOf(account).gifts, who)) // the last one still waits
			return;
		giveEnergy(world, who, account.id);
		return remark(world, "energy_sent", who, account.id);
	}
	sendMail(world, account.id,
			 {.mode = MAIL_DEAL_REPLY, .occasion = ownWords, .words = {{"who", nameOf(world, who)}}, .from = who});
}

static const EverySecond visits{[](World &world) {
	constexpr int pause = 4 * 60, firstPause = 60, thinking = 2; // seconds, on the average
	for (auto &[id, guest] : world.online) {
		if (guest->account->roleName.empty())
			continue;
		// These are references, so pop_back changes the stored Circle, and friends already holds
		// whoever has just agreed when the pause is chosen below.
		auto &[friends, gifts, coming] = circleOf(*guest->account);
		if (!coming.empty() && randomBetween(1, thinking) == 1) {
			int who = coming.back();
			coming.pop_back();
			befriend(world, id, who);
			sendMail(world, id,
					 {.mode = MAIL_DEAL_HAS_AGREE,
					  .occasion = "agreed",
					  .words = {{"who", nameOf(world, who)}},
					  .from = who});
		}
		// A chance of one in 240 each second makes a visit every four minutes on the average;
		// without friends it is one in 60.
		if (randomBetween(1, friends.empty() ? firstPause : pause) == 1)
			visit(*guest);
	}
}};

// Collecting one gift and collecting all share one function; for all, the client's number is
// ignored and the stored list counts.
static const Answers friendships = {
	{SEND_FRIEND, C_FRIENDS_LIST, tellFriends},
	{SEND_FRIEND, C_RANDS_LIST, recommend},
	{SEND_FRIEND, C_REQS_LIST, showGifts},
	{SEND_FRIEND, C_FRIEND_SEARCH, search},
	{SEND_FRIEND, C_FRIEND_ADD, invite},
	{SEND_FRIEND, C_FRIEND_AGREE, agree},
	{SEND_FRIEND, C_FRIEND_REFUSE, refuse},
	{SEND_FRIEND, C_FRIEND_DELETE, part},
	{SEND_FRIEND, C_FRIEND_GIVE, give},
	{SEND_FRIEND, C_FRIEND_GAIN, [](Guest &guest, int giver) { collect(guest, {giver}); }},
	{SEND_FRIEND, C_FRIEND_GAINALL, [](Guest &guest, int) { collect(guest, circleOf(*guest.account).gifts); }},
	{SEND_FRIEND, C_LEVEL_WORD, leaveWord},
};
