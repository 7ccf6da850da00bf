/*
 * Answers players who look for a family: the list of all, the search by name, knocking at a door
 * and founding a new one. ranking orders the families by power for the list and the search, and
 * writeFamilies puts both into the same rows. Whoever already has a family is shown that one
 * instead of the list, and also when he tries to join or found another. A request left by apply
 * waits in family.requests until an elder or the chief answers it, while a family that doesn't ask
 * takes him in at once.
 */
#include "answers/Answers.h"
#include "answers/Family.h"
#include "Neighbour.h"

#include "message/ids/Family.h"
#include "platform/base/Clock.h"
#include "platform/base/Text.h"

#include <algorithm>

using namespace devserver;

// The families side by side, and the ways into one.

namespace {
// Points into the world's families, so a list of these is made anew for each request and not kept.
struct Ranked
{
	Family *family;
	int64_t power;
	int rank = 0;
};
}

static std::vector<Ranked> ranking(World &world)
{
	std::vector<Ranked> all;
	for (auto &[id, family] : familiesOf(world))
		all.push_back({&family, powerOf(world, family)});
	std::ranges::stable_sort(all, std::greater(), &Ranked::power);
	// Ranks are given before the callers filter or rearrange, so a family found by search still
	// shows its place among all. Equals don't share a rank: the stable sort leaves the lower id in
	// front.
	for (size_t k = 0; k < all.size(); k++)
		all[k].rank = int(k) + 1;
	return all;
}

static bool hasAsked(const Family &family, int player)
{
	return std::ranges::find(family.requests, player, &Family::Request::player) != family.requests.end();
}

static void writeFamilies(ByteWriter &out, Guest &guest, const std::vector<Ranked> &families)
{
	out.i(std::ssize(families));
	for (const auto &[family, power, rank] : families) {
		auto chief = neighbour(guest.world, family->chief()).value_or(Neighbour());
		// With a level of 22 this reads 22级，族长点头 where the chief must agree, and 22级，来了就算 where
		// anybody of that level may walk in.
		std::string condition = std::to_string(family->joinLevel) + (family->asks ? "级，族长点头" : "级，来了就算");
		out.i(family->id).i(rank).s(family->name).i(family->level).s(chief.name).i(chief.level);
		out.s(membersOf(*family)).s(condition).s(family->manifesto).i(!hasAsked(*family, guest.account->id));
	}
}

// The player's own family, or, for somebody without one, the next page of the list: those that he may join come first.
static void enter(Guest &guest, int held)
{
	constexpr size_t page = 8;
	if (familyOf(guest.world, guest.account->id))
		return showFamily(guest);
	std::vector<Ranked> all = ranking(guest.world);
	// Stable, so both the families open to his level and the others behind them stay in order of
	// power. The ranks shown may therefore jump.
	std::ranges::stable_partition(all,
								  [&](const Ranked &each) { return each.family->joinLevel <= guest.account->level; });
	// held is how many rows the client has already. Of 20 families with 16 held, rows 16 to 19 go
	// out and the flag below says that the list has ended. A negative number starts at the front,
	// one too large gives an empty page.
	size_t first = std::min(size_t(std::max(held, 0)), all.size()), end = std::min(first + page, all.size());
	ByteWriter body;
	body.i(end == all.size());
	writeFamilies(body, guest, {all.begin() + ptrdiff_t(first), all.begin() + ptrdiff_t(end)});
	guest.tell(REC_FAMILY, S_GUILD_ALL_VIEW, body);
}

static void search(Guest &guest, const std::string &name)
{
	std::vector<Ranked> found = ranking(guest.world);
	std::erase_if(found, [&](const Ranked &each) { return !isFoundBy(name, each.family->name); });
	ByteWriter body;
	writeFamilies(body, guest, found);
	guest.tell(REC_FAMILY, S_GUILD_SEARCH, body);
}

// ---- joining ----

constexpr int hour = 3600;

// Whoever left a family has to wait: an hour for another one, a day for the same.
static std::string reasonToWait(Account &account, const Family &family)
{
	// An empty answer means that he needn't wait. Two hours after leaving, the same family still
	// turns him away, while another one lets him knock.
	auto &[left, at] = account.own<LeftFamily>("left family");
	int64_t since = Clock::wallSeconds() - at;
	if (left == family.id && since < 24 * hour)
		return "这家的门，明天才认得您";
	return since < hour ? "刚出门，歇一个钟头再敲别家" : "";
}

static void apply(Guest &guest, int id)
{
	Account &account = *guest.account;
	auto &all = familiesOf(guest.world);
	if (familyOf(guest.world, account.id))
		return showFamily(guest);
	auto found = all.find(id);
	if (found == all.end())
		return guest.say("此家族名不存在");
	Family &family = found->second;
	if (std::string reason = reasonToWait(account, family); !reason.empty())
		return guest.say(reason);
	if (account.level < family.joinLevel)
		return guest.say("级数还差一点，练练再来");
	if (int(family.members.size()) >= family.places())
		return guest.say("这家坐满了，换一家敲敲");
	if (!family.asks) {
		welcome(guest.world, family, account.id);
		refreshFamily(guest.world, family);
		return showFamily(guest);
	}
	// Knocking twice leaves one request, but he gets the same answer both times.
	if (!hasAsked(family, account.id))
		family.requests.push_back({account.id, Clock::wallSeconds()});
	guest.tell(REC_FAMILY, S_GUILD_SINGLE_REFRESH, ByteWriter().i(id).i(0));
	guest.say("帖子递进去了，等族长放下筷子");
}

static void found(Guest &guest, const std::string &name)
{
	constexpr int leastLevel = 22, longestName = 20;
	auto &all = familiesOf(guest.world);
	if (familyOf(guest.world, guest.account->id))
		return showFamily(guest);
	if (name.find_first_not_of(" \t\r\n") == std::string::npos || countCharacters(name) > longestName)
		return guest.say("名字要在1到20个字之间");
	if (std::ranges::any_of(all, [&](auto &each) { return each.second.name == name; }))
		return guest.say("这名字有人点了灯，换一个");
	// Payment comes after this last refusal, so nobody pays for a family that he doesn't get.
	if (guest.account->level < leastLevel)
		return guest.say("级数还差一点，练练再来");
	if (!guest.pay({{Gold, 0, priceOfFamily}}))
		return;
	int &last = guest.world.own<int>("last family"); // what was said in one isn't heard in another
	// Takes the greater of the last number given and the highest in use. If 12 was given last and
	// only families up to 9 are left, the new one is 13, so the number of a dissolved family
	// doesn't come back.
	int id = last = std::max(last, all.rbegin()->first) + 1;
	Family &family = all[id] = {.id = id, .name = name, .notice = "灯刚点上，凳子随便坐。"};
	family.manifesto = "新点的灯，正缺人。";
	family.hour = Clock::wallSeconds() / hour - 3; // word gets about at once
	family.tokens = 1;
	family.take(guest.account->id, Chief);
	// His requests elsewhere are withdrawn, or another family could still answer them now that he
	// has his own.
	for (auto &[other, each] : all)
		std::erase_if(each.requests, [&](auto &request) { return request.player == guest.account->id; });
	family.write(logName(guest.world, guest.account->id) + "点起了这盏灯。");
	showFamily(guest);
}

static const Answers street = {
	{SEND_FAMILY, C_GUILD_PLAYER_VIEW, enter},
	{SEND_FAMILY, C_GUILD_SEARCH, search},
	{SEND_FAMILY, C_GUILD_APPLY, apply},
	{SEND_FAMILY, C_GUILD_CREATE, found},
};
