/*
 * Runs the fair, a shared collection of events that each have a page and may have an action and
 * tests for being open and for having something waiting. Other files add theirs by constructing
 * Events objects; a request then finds an event by its id and shows its page or runs its action.
 * The rest serves those events: messages to the client, the red dot, the handing over of rewards,
 * and the week, which begins on Monday and on which the period, the weekly counters and the stone
 * of the week rest.
 */
#include "answers/Answers.h"
#include "Dots.h"
#include "Events.h"

#include "Game/tables/Tables.h"
#include "message/ids/Activity.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"

#include <algorithm>
#include <ctime>

using namespace devserver;

static std::vector<Event> &fair()
{
	// Built at first use. The Events objects that fill it are statics of several files, and C++
	// leaves the order between files open, so a plain global might not exist yet when the first of
	// them arrives.
	static std::vector<Event> events;
	return events;
}

Events::Events(std::initializer_list<Event> events)
{
	fair().insert(fair().end(), events);
	// Sorted after each batch, as batches may arrive in any order; the list and the choice in
	// showFair follow place.
	std::ranges::sort(fair(), {}, &Event::place);
}

// Without a test of its own an event is open at all times, and without waits it doesn't ask for
// attention.
static bool isOn(Guest &guest, const Event &event) { return !event.isOn || event.isOn(guest); }
static bool waits(Guest &guest, const Event &event) { return event.waits && event.waits(guest); }

static const Event *find(Guest &guest, const std::string &id)
{
	auto event = std::ranges::find(fair(), id, &Event::id);
	return event == fair().end() || !isOn(guest, *event) ? nullptr : &*event;
}

// ---- news ----

static void tellPage(Guest &guest, int command, const std::string &id, const ByteWriter &rest)
{
	ByteWriter out;
	// The id goes out twice, first without the digits at its end: Act01_TimeGet1 gives
	// Act01_TimeGet, while the 01 in the middle stays.
	out.s(id.substr(0, id.find_last_not_of("0123456789") + 1)).s(id);
	out.bytes += rest.bytes;
	guest.tell(REC_ACTIVITYS, command, out);
}

static ByteWriter pageOf(Guest &guest, const std::string &id)
{
	ByteWriter page;
	// The page stays empty when the event is unknown or closed.
	if (const Event *event = find(guest, id))
		event->page(guest, page);
	return page;
}

void devserver::tellEvent(Guest &guest, const std::string &event, const ByteWriter &news)
{
	tellPage(guest, S_ACTIVITY_DATA, event, news);
}
void devserver::tellEventWhole(Guest &guest, const std::string &event)
{
	tellPage(guest, S_ACTIVITY_DATA, event, pageOf(guest, event));
}
void devserver::tellEventAnew(Guest &guest, const std::string &event)
{
	tellPage(guest, S_ACTIVITY_UPDATEUI, event, pageOf(guest, event));
}

static void tellList(Guest &guest)
{
	// The count goes first but is known only after the loop, so the entries gather in a writer of
	// their own.
	ByteWriter out, list;
	int count = 0;
	for (const Event &event : fair())
		if (isOn(guest, event)) {
			list.s(event.id.substr(0, event.id.find_last_not_of("0123456789") + 1)).s(event.id).s(event.title);
			list.s(event.icon).b(waits(guest, event));
			count++;
		}
	out.i(count);
	out.bytes += list.bytes;
	guest.tell(REC_ACTIVITYS, S_ACTIVITY_LIST, out);
}

// The client puts the dot out when the player has looked: what he hasn't seen waiting yet lights it anew.
static bool anyWaits(Guest &guest)
{
	constexpr int seen = -100; // beside the dots
	std::map<int, std::string> &told = guest.account->told.values;
	std::string waiting;
	for (const Event &event : fair())
		if (isOn(guest, event) && waits(guest, event)) {
			// The space ends an id, so that it can't match the beginning of a longer one. If A
			// waited last time and now A and B do, only B is missing from the old text and lights
			// the dot.
			waiting += event.id + " ";
			if (told[seen].find(event.id + " ") == std::string::npos)
				told.erase(-RD_ACT);
		}
	// Replaced even by an empty text, so an event that stopped waiting counts as new when it waits
	// again.
	told[seen] = waiting;
	return !waiting.empty();
}
static const Dot eventWaits{RD_ACT, "", anyWaits};

// The client takes the page that it shows.
void devserver::tellFair(Guest &guest)
{
	tellList(guest);
	for (const Event &event : fair())
		if (isOn(guest, event))
			tellEventAnew(guest, event.id);
}

void devserver::handOver(Guest &guest, const Rewards &rewards, const std::string &title)
{
	guest.account->grant(rewards);
	tellChanges(guest);
	tellRewards(guest, title, "您得到了：", rewards);
}

// ---- weeks ----

// Day 0 was a Thursday.
int64_t devserver::eventsBegan() { return Clock::localDay() - (Clock::localDay() + 3) % 7; }

static std::string dateOf(int64_t day)
{
	// The day is local already, so gmtime is used to avoid shifting it again. Day 0 becomes 43200
	// seconds, noon of 1 January 1970.
	std::time_t noon = day * 86400 + 43200;
	std::tm parts = *std::gmtime(&noon);
	return std::to_string(parts.tm_year + 1900) + "年" + std::to_string(parts.tm_mon + 1) + "月" +
		   std::to_string(parts.tm_mday) + "日";
}

std::string devserver::eventsPeriod()
{
	return "活动时间：" + dateOf(eventsBegan()) + "00:00至" + dateOf(eventsBegan() + 6) + "23:59";
}

int devserver::stoneOfTheWeek(int quality, const std::string &exchange)
{
	std::vector<int> stones;
	for (const CardCfg &card : tables().all<CardCfg>())
		if (card.quality == quality && card.fragment > 0 && card.source.find(exchange) != std::string::npos)
			stones.push_back(card.fragment);
	// The quotient grows by one each Monday, so the stones take turns and everyone sees the same
	// one: with 5 stones, week 12 takes index 2. The result is 0 when no card fits.
	return stones.empty() ? 0 : stones[size_t(eventsBegan() / 7) % stones.size()];
}

int &ThisWeek::operator[](const std::string &what)
{
	// Stores this week's Monday and compares the one stored before. The first access in a new week
	// thus empties the counters, and no timer is needed.
	if (std::exchange(began, eventsBegan()) != eventsBegan())
		counts.clear();
	return counts[what];
}

ThisWeek &devserver::thisWeek(Account &account) { return account.own<ThisWeek>("events"); }

// ---- requests ----

static void showEvent(Guest &guest, const std::string &id)
{
	if (!find(guest, id))
		return guest.say("这个活动已经收摊了");
	tellPage(guest, S_ACTIVITY_OPEN_ACTIVIT, id, pageOf(guest, id));
}

// Without a wish the player sees first where something waits for him.
static void showFair(Guest &guest, const std::string &id)
{
	tellList(guest);
	if (!id.empty())
		return showEvent(guest, id);
	const Event *first = nullptr;
	// The first open event is taken and gives way only to one that waits when it doesn't itself.
	// If the third and the fifth wait, the third is shown; if none waits, the first.
	for (const Event &event : fair())
		if (isOn(guest, event) && (!first || (waits(guest, event) && !waits(guest, *first))))
			first = &event;
	if (first)
		showEvent(guest, first->id);
}

static void takePart(Guest &guest, const std::string &id, int operation, ByteReader &in)
{
	const Event *event = find(guest, id);
	if (!event || !event->act)
		return guest.say("这个活动已经收摊了");
	event->act(guest, operation, in);
	// Sent after a refusal by act as well; it brings the marks of what still waits up to date.
	tellList(guest);
}

static const Answers activities = {
	{SEND_ACTIVITYS, C_ACTIVITY_ASKLIST, showFair},
	{SEND_ACTIVITYS, C_ACTIVITY_ASKDUNUIDATA, showEvent},
	{SEND_ACTIVITYS, C_ACTIVITY_ACTDUN, takePart},
};
