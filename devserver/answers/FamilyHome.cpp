/*
 * Answers what members ask from inside their family: the view of it, posts, expulsion, leaving,
 * the words on the door, requests to join and the log. A request first gets its family from
 * familyWhere, which checks the asker's post and tells him why not; where it is aimed at another
 * member, below compares the two posts. What passes changes the Family held by the world, and the
 * members who are online hear of it through refreshFamily or a smaller message of its own. Whoever
 * has just been dropped is no longer reached by that refresh, so sendAway tells him apart.
 */
#include "answers/Answers.h"
#include "answers/Arena.h"
#include "answers/Family.h"
#include "Mail.h"
#include "Neighbour.h"

#include "message/ids/Family.h"
#include "platform/base/Clock.h"
#include "platform/base/Text.h"

#include <algorithm>
#include <chrono>
#include <numeric>

using namespace devserver;

// A family from inside: who is in it, who may do what, and what is written down.

std::string devserver::membersOf(const Family &family)
{
	return std::to_string(family.members.size()) + "/" + std::to_string(family.places()) + "人";
}

// Adds up in 64 bits, so that many strong members can't overflow an int. A member whom neighbour
// doesn't find counts with the power of an empty Neighbour.
int64_t devserver::powerOf(World &world, const Family &family)
{
	int64_t power = 0;
	for (const Family::Member &member : family.members)
		power += neighbour(world, member.player).value_or(Neighbour()).power;
	return power;
}

// Returns null only after the guest was told the reason, so callers just return. Posts are
// compared by their order: whoever stands higher than the post asked for passes as well.
Family *devserver::familyWhere(Guest &guest, Post post)
{
	Family *family = familyOf(guest.world, guest.account->id);
	if (family && family->member(guest.account->id)->post >= post)
		return family;
	guest.say(family ? "这事得族长点头" : "先找个家族，人多才热闹");
	return nullptr;
}

// ---- who is in it ----

constexpr int daysCounted = 7;

// What a member did for the family, in all and today. The server's own people are as busy as their temper.
static std::pair<int, int> activityOf(World &world, const Family::Member &member)
{
	if (const Person *person = world.person(member.player)) {
		static constexpr int percent[] = {100, 90, 70, 80, 60, 20};
		// The temper picks the percentage, and the last digit of the id takes off 0 to 36 more, so
		// that two people of one temper differ: id 17 loses 7 * 4 = 28. Nothing is stored; the
		// same day's figure comes out each time.
		int daily = activityPerDay * percent[size_t(person->temper)] / 100 - person->id % 10 * 4;
		// Today's share grows with the clock: at 12 o'clock it is half of the daily figure.
		return {daily * daysCounted, daily * Clock::localHour() / 24};
	}
	int all = 0, today = 0;
	for (auto [day, activity] : member.activity) {
		// Keeps today and the six days before it: on day 100 the days from 94 on count.
		if (day > Clock::localDay() - daysCounted)
			all += activity;
		if (day == Clock::localDay())
			today = activity;
	}
	return {all, today};
}

// The view as one member sees it: it begins with his own post, so it can't be shared among
// members. The player must belong to the family, for his entry is used unchecked.
static ByteWriter viewFor(World &world, Family &family, int player)
{
	ByteWriter body;
	body.i(family.member(player)->post).i(family.id).s(family.name).i(family.level).s(membersOf(family));
	body.i(family.activity).i(family.level < highestFamilyLevel ? activityFor(family.level + 1) : 0);
	body.s(family.notice).s(family.manifesto).i(family.asks).i(family.joinLevel);

	std::vector<std::pair<const Family::Member *, Neighbour>> members;
	for (const Family::Member &member : family.members)
		if (auto who = neighbour(world, member.player))
			members.push_back({&member, *who});
	// The pair compares posts first and power only among equals, both from the top down, so the
	// chief leads the list however weak he is.
	std::ranges::stable_sort(members, std::greater(),
							 [](auto &each) { return std::pair(each.first->post, each.second.power); });
	// Counts the rows gathered above and not family.members, since members whom neighbour doesn't
	// find are left out. The number has to agree with the rows that follow.
	body.i(std::ssize(members));
	for (auto &[member, who] : members) {
		auto [all, today] = activityOf(world, *member);
		body.i(who.id).i(who.face().card).i(who.hoursAway).i(member->post);
		body.s(who.name).i(who.level).i(who.power).i(arenaRank(world, who.id)).i(all).i(today).i(daysCounted).i(0).i(0);
	}
	return body;
}

// Uses familyOf and not familyWhere, so a player without a family gets no answer and no hint.
void devserver::showFamily(Guest &guest)
{
	int player = guest.account->id;
	Family *family = familyOf(guest.world, player);
	if (!family)
		return;
	guest.tell(REC_FAMILY, S_GUILD_PLAYER_VIEW, viewFor(guest.world, *family, player));
	showThanks(guest, *family);
}

// Builds a view for each member who is online. Call it after the change is complete, as it sends
// the family as it stands at that moment.
void devserver::refreshFamily(World &world, Family &family)
{
	for (const Family::Member &member : family.members)
		if (auto guest = world.online.find(member.player); guest != world.online.end())
			guest->second->tell(REC_FAMILY, S_GUILD_PLAYER_REFRESH, viewFor(world, family, member.player));
}

// ---- who may do what ----

static void write(World &world, Family &family, int who, const std::string &deed)
{
	// The deed is put right behind the name, so it has to read on from there. Sentences that name
	// two people go to family->write directly, followed by refreshFamily.
	family.write(logName(world, who) + deed);
	refreshFamily(world, family);
}

// A member other than the player himself, who stands below him; else he is told why not.
static Family::Member *below(Guest &guest, Family *family, int player)
{
	// A null family means that familyWhere has already said why, so nothing is added. This lets
	// callers chain the two and test only the final pointer. The asker must be a member, which
	// familyWhere has made sure of. He can't pick himself, since his post isn't below his own.
	if (!family)
		return nullptr;
	Family::Member *member = family->member(player);
	if (member && member->post < family->member(guest.account->id)->post)
		return member;
	guest.say(member ? "这事得族长点头" : "他已经不在家族里了");
	return nullptr;
}

static void appoint(Guest &guest, int player, Post post)
{
	// Only the chief gets past this, and below keeps him from changing his own post, so the family
	// can't lose its chief here.
	Family *family = familyWhere(guest, Chief);
	Family::Member *member = below(guest, family, player);
	if (!member)
		return;
	member->post = post;
	write(guest.world, *family, player, post == Elder ? "当上长老，往后吃饭坐上首。" : "不当长老了，还是原来那只碗。");
}

static void handOver(Guest &guest, int player)
{
	Family *family = familyWhere(guest, Chief);
	Family::Member *member = below(guest, family, player);
	if (!member)
		return;
	// Both posts change before anybody is told, so no view goes out with two chiefs or none. The
	// check by below had to come earlier, while the asker still stood above the other.
	family->member(guest.account->id)->post = Elder;
	member->post = Chief;
	family->write("大灯交到" + logName(guest.world, player) + "手里，" + logName(guest.world, guest.account->id) +
				  "松了口气。");
	refreshFamily(guest.world, *family);
}

// Closes the family to a player who has left it.
static void sendAway(World &world, int player, const std::string &words)
{
	if (auto gone = world.online.find(player); gone != world.online.end())
		gone->second->tell(REC_FAMILY, S_GUILD_QUITFAMILY, ByteWriter().s(words));
}

// An elder can send away plain members only, the chief elders too, since below wants a lower post.
// Unlike leave, this writes no LeftFamily, from which the waiting time for joining is worked out.
static void expel(Guest &guest, int player)
{
	Family *family = familyWhere(guest, Elder);
	if (!below(guest, family, player))
		return;
	// Dropped first, so that the refresh at the end shows the family without him. From here on
	// only his number is used, not his entry among the members.
	family->drop(player);
	sendAway(guest.world, player, "碗筷收起来了，您已经不在" + family->name + "里");
	sendMail(guest.world, player,
			 {.occasion = "family_expelled", .words = {{"who", guest.account->roleName}, {"family", family->name}}});
	family->write(logName(guest.world, guest.account->id) + "请" + logName(guest.world, player) +
				  "出了门，灯让带走了。");
	refreshFamily(guest.world, *family);
}

static void leave(Guest &guest)
{
	Account &account = *guest.account;
	Family *family = familyWhere(guest);
	if (!family)
		return;
	// The chief has to hand over or dissolve instead; otherwise the family would be left without
	// one, and the lists ask for family->chief().
	if (family->chief() == account.id)
		return guest.say("大灯在您手里，先交给别人才能走");
	family->drop(account.id);
	// Remembers which family it was and when. reasonToWait reads this when he knocks at a door
	// again.
	account.own<LeftFamily>("left family") = {family->id, Clock::wallSeconds()};
	sendAway(guest.world, account.id, "您离开了" + family->name + "，路上慢点");
	write(guest.world, *family, account.id, "走了，碗洗干净了才走的。");
}

static void dissolve(Guest &guest)
{
	Family *family = familyWhere(guest, Chief);
	if (!family)
		return;
	for (const Family::Member &member : family->members) {
		if (auto there = guest.world.online.find(member.player); there != guest.world.online.end())
			there->second->tell(REC_FAMILY, S_GUILD_DISSOLVEGUILD);
		sendMail(guest.world, member.player, {.occasion = "family_dissolved", .words = {{"family", family->name}}});
	}
	guest.say(family->name + "散了，一盏大灯分成许多小灯");
	// Comes last: the loop and the farewell still read the family, and the pointer is dead after
	// this.
	familiesOf(guest.world).erase(family->id);
}

// ---- what is written on the door ----

static void setWords(Guest &guest, const std::string &text, int limit, std::string Family::*words, int command)
{
	// One function for both texts: words points to the field to be changed, command is the message
	// that carries it to the client.
	Family *family = familyWhere(guest, Elder);
	if (!family)
		return;
	// Counted in characters and not with text.size(), since a Chinese character takes several
	// bytes. Exactly as many as the limit still pass.
	if (countCharacters(text) > limit)
		return guest.say("最多可输入" + std::to_string(limit) + "字");
	family->*words = text;
	for (const Family::Member &member : family->members)
		if (auto there = guest.world.online.find(member.player); there != guest.world.online.end())
			there->second->tell(REC_FAMILY, command, ByteWriter().s(text));
	// Only a new notice is worth a line in the log; a new manifesto goes out to the members
	// without one.
	if (command == S_GUILD_MOTIFY_MOTICE)
		family->write(logName(guest.world, guest.account->id) + "改了公告，浆糊还湿着。");
}

static void setJoining(Guest &guest, int asks, int level)
{
	Family *family = familyWhere(guest, Elder);
	if (!family)
		return;
	// Both ends are allowed. Nothing is stored before this check, so a refused request leaves the
	// old settings whole.
	if (level < 22 || level > 70)
		return guest.say("最低百工坊等级需在22至70之间");
	family->asks = asks == 1;
	family->joinLevel = level;
	guest.tell(REC_FAMILY, S_GUILD_SETUP, ByteWriter().i(family->asks).i(level));
}

// ---- who knocks ----

static void showRequests(Guest &guest)
{
	Family *family = familyWhere(guest, Elder);
	if (!family)
		return;
	// Gathered before writing, because the number goes ahead of the rows. A request whose player
	// isn't found is not shown, but stays with the family.
	std::vector<Neighbour> waiting;
	for (const Family::Request &request : family->requests)
		if (auto who = neighbour(guest.world, request.player))
			waiting.push_back(*who);
	ByteWriter body;
	body.s(membersOf(*family)).i(std::ssize(waiting));
	for (const Neighbour &who : waiting)
		body.i(who.id).s(who.name).i(who.level).i(who.power).i(who.face().card);
	guest.tell(REC_FAMILY, S_GUILD_APPLY_LIST, body);
}

// Lets somebody in who asked; false when there is no room.
static bool letIn(Guest &guest, Family &family, int player)
{
	if (int(family.members.size()) >= family.places())
		return false;
	// He may have joined elsewhere since he asked. One of the server's own people leaves that
	// family for this one, unless he is its chief. Anybody else stays where he is, and the answer
	// is still true: the request is settled and can be struck off.
	Family *other = familyOf(guest.world, player);
	if (other && guest.world.person(player) && other->chief() != player) {
		other->drop(player); // people follow whom they like
		write(guest.world, *other, player, "走了，碗洗干净了才走的。");
	} else if (other)
		return guest.say("人家先进了别家，下回趁早"), true;
	welcome(guest.world, family, player);
	return true;
}

static void answerRequests(Guest &guest, const std::vector<int> &players, bool agreed)
{
	Family *family = familyWhere(guest, Elder);
	if (!family)
		return;
	ByteWriter done;
	int count = 0;
	// Goes on until the family is full. With two free places and three who asked, two are let in
	// and counted; the third keeps his request, as the break comes before it is erased. Numbers
	// that never asked are counted as done too, but bring neither mail nor entry.
	for (int player : players) {
		bool asked = std::ranges::find(family->requests, player, &Family::Request::player) != family->requests.end();
		if (asked && agreed && !letIn(guest, *family, player)) {
			guest.say("这家坐满了，换一家敲敲");
			break;
		}
		if (asked && !agreed)
			sendMail(guest.world, player, {.occasion = "family_declined", .words = {{"family", family->name}}});
		std::erase_if(family->requests, [&](auto &request) { return request.player == player; });
		done.i(player);
		count++;
	}
	ByteWriter body;
	// The count is known only after the loop, so the numbers were collected apart and are appended
	// here.
	body.i(count).bytes += done.bytes;
	guest.tell(REC_FAMILY, S_GUILD_DEAL_APPLY_ALL, body);
	refreshFamily(guest.world, *family);
}

static void agreeToAll(Guest &guest)
{
	// A copy of the numbers, because answerRequests erases from family->requests while it goes
	// through its list. The post isn't checked here; answerRequests does that and says why not.
	std::vector<int> all;
	if (Family *family = familyOf(guest.world, guest.account->id))
		for (const Family::Request &request : family->requests)
			all.push_back(request.player);
	answerRequests(guest, all, true);
}

// ---- the log ----

static std::string dateOf(int64_t day)
{
	using namespace std::chrono;
	// Days are counted from 1 January 1970: day 0 gives 1月1日, day 31 gives 2月1日.
	year_month_day date{sys_days(days(day))};
	return std::to_string(unsigned(date.month())) + "月" + std::to_string(unsigned(date.day())) + "日";
}

// The newest first. Each day begins with its date and ends with a line.
static void showLog(Guest &guest, int page)
{
	enum Sign
	{
		Plain,
		Date,
		LineBelow
	};
	constexpr int linesOnPage = 9;
	Family *family = familyWhere(guest);
	if (!family)
		return;
	// Rounds up: 9 lines fill one page, 10 lines need (10 + 8) / 9 = 2. An empty log has 0 pages.
	int lines = int(family->log.size()), pages = (lines + linesOnPage - 1) / linesOnPage;
	// The lower bound is 0 for an empty log, as std::clamp needs it no higher than the upper one.
	// Otherwise the page ends up between 1 and pages.
	page = std::clamp(page, std::min(1, pages), pages);
	int first = std::max(0, page - 1) * linesOnPage, end = std::min(lines, first + linesOnPage), count = 0;
	ByteWriter entries;
	// Index 0 is the last line of the log, so counting up goes back in time.
	auto line = [&](int index) -> const Family::Line & { return family->log[size_t(lines - 1 - index)]; };
	for (int k = first; k < end; k++) {
		// A page opens with a date even in the middle of a day, for the reader doesn't see the
		// page before. The first test also keeps line(k - 1) from being asked for index -1.
		if (k == first || line(k).day != line(k - 1).day) {
			entries.i(Date).s(dateOf(line(k).day));
			count++;
		}
		// The end of the page closes the day as well. It is tested first, since line(k + 1) may
		// lie beyond the log.
		entries.i(k + 1 == end || line(k + 1).day != line(k).day ? LineBelow : Plain).s(line(k).text);
		count++;
	}
	ByteWriter body;
	body.i(page).i(pages).i(count).bytes += entries.bytes;
	guest.tell(REC_FAMILY, S_GUILD_LOG_VIEW, body);
}

// The lambdas fill in what the request doesn't carry: the post to give, or the field, its limit
// and the message to send. For a single request only agreed == 1 means yes; other numbers decline.
static const Answers home = {
	{SEND_FAMILY, C_GUILD_PATRIARCH_ON, [](Guest &guest, int player) { appoint(guest, player, Elder); }},
	{SEND_FAMILY, C_GUILD_PATRIARCH_OFF, [](Guest &guest, int player) { appoint(guest, player, PlainMember); }},
	{SEND_FAMILY, C_GUILD_TRANS_MASTER, handOver},
	{SEND_FAMILY, C_GUILD_KICKFAMILYMEMBER, expel},
	{SEND_FAMILY, C_GUILD_QUITFAMILY, leave},
	{SEND_FAMILY, C_GUILD_DISSOLVEGUILD, dissolve},
	{SEND_FAMILY, C_GUILD_MOTIFY_MOTICE,
	 [](Guest &guest, const std::string &text) { setWords(guest, text, 40, &Family::notice, S_GUILD_MOTIFY_MOTICE); }},
	{SEND_FAMILY, C_GUILD_MOTIFY_MANIFESTO,
	 [](Guest &guest, const std::string &text) {
		 setWords(guest, text, 20, &Family::manifesto, S_GUILD_MOTIFY_MANIFESTO);
	 }},
	{SEND_FAMILY, C_GUILD_SETUP, setJoining},
	{SEND_FAMILY, C_GUILD_APPLY_LIST, showRequests},
	{SEND_FAMILY, C_GUILD_DEAL_APPLY,
	 [](Guest &guest, int player, int agreed) { answerRequests(guest, {player}, agreed == 1); }},
	{SEND_FAMILY, C_GUILD_DEAL_APPLY_ALL, agreeToAll},
	{SEND_FAMILY, C_GUILD_LOG_VIEW, showLog},
};
