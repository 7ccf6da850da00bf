/*
 * A weekly recruiting event: a draw for gold, or for nothing after a wait, gives a partner card
 * and points, and the points place the player in a ranking against the world's people. Their
 * points are computed from the clock and not stored. The player's own state is reached through
 * boothOf, which first settles a week that has ended, so other code should not fetch it directly.
 * A draw changes the booth, grants the card, then sends the page anew and the card drawn.
 */
#include "Awards.h"
#include "Economy.h"
#include "Events.h"
#include "News.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

static const std::string id = "Act12_Gacha1";
constexpr int pointsOfADraw = 100, secondsToFree = 48 * 3600;

namespace {
// Only the points end with the week. The free draw's time and the count towards the sure S partner
// run on into the next one.
struct FairBooth
{
	int64_t week = 0;	// to which the points belong
	int64_t freeAt = 0; // when the next draw costs nothing
	int draws = 0;		// since the last S partner
	int points = 0;

	KEPT(FairBooth, week, freeAt, draws, points)
};

struct FairRank
{
	std::string name;
	int points;
};

struct Place
{
	int first, last; // of the ranking
	int limit;		 // points that it takes
	Rewards rewards;
};
}

static const std::vector<Place> places = {
	{1,
	 1,
	 3000,
	 {{ItemReward, goldInvitation, 1}, {ItemReward, goldScroll, 10}, {ItemReward, goldStoneBag, 5}, {Gold, 0, 1000}}},
	{2, 2, 2400, {{ItemReward, goldScroll, 6}, {ItemReward, goldStoneBag, 3}, {Gold, 0, 600}}},
	{3, 3, 1800, {{ItemReward, goldScroll, 4}, {ItemReward, goldStoneBag, 2}, {Gold, 0, 400}}},
	{4, 10, 1000, {{ItemReward, goldScroll, 2}, {ItemReward, purpleStoneBag, 3}, {Gold, 0, 200}}},
	{11, 50, 300, {{ItemReward, silverScroll, 3}, {ItemReward, advancePill, 50}}},
};

// ---- the ranking ----

// The others draw through the week, everybody at his own pace.
static int pointsOf(const Person &person, int64_t week, int64_t now)
{
	// The pace is a number of draws for the whole week, 0 to 35, worked out from person and week,
	// so it comes out the same at each call without being saved. At a pace of 20, half a week
	// gives 20 * 302400 / 604800 = 10 draws, which is 1000 points. The division drops a draw that
	// isn't finished.
	int64_t pace = (person.id * 7919 + week * 104729) % 36;
	int64_t passed = std::clamp<int64_t>(now - week * 86400, 0, 7 * 86400);
	return int(pace * passed / (7 * 86400)) * pointsOfADraw;
}

static std::vector<FairRank> ranking(Guest &guest, int64_t week, int64_t now, int own)
{
	std::vector<FairRank> all{{guest.account->roleName, own}};
	for (const Person &person : guest.world.people())
		all.push_back({person.name, pointsOf(person, week, now)});
	// The guest was put in first and the sort is stable, so he stands before people with the same
	// points.
	std::ranges::stable_sort(all, std::greater(), &FairRank::points);
	return all;
}

static int rankOf(const Guest &guest, const std::vector<FairRank> &all)
{
	return int(std::ranges::find(all, guest.account->roleName, &FairRank::name) - all.begin()) + 1;
}

// Returns a pointer into the fixed list of places, or nullptr when no place fits the rank and the
// points.
static const Place *placeOf(int rank, int points)
{
	auto place = std::ranges::find_if(
		places, [&](const Place &each) { return rank >= each.first && rank <= each.last && points > each.limit; });
	return place == places.end() ? nullptr : &*place;
}

// Last week's rewards come when the player is there again.
static FairBooth &boothOf(Guest &guest)
{
	FairBooth &booth = guest.account->own<FairBooth>("fair recruiting");
	// The exchange stores the current week and hands back the old one, so the block runs once per
	// change of week. A new account starts with week 0 and gets here too, but its 0 points bring
	// no award.
	if (int64_t week = std::exchange(booth.week, eventsBegan()); week != eventsBegan()) {
		int points = std::exchange(booth.points, 0);
		// The end of the old week is passed as the time, so the people are counted with their full
		// week however late the player returns.
		int rank = rankOf(guest, ranking(guest, week, (week + 7) * 86400, points));
		if (const Place *place = points > 0 ? placeOf(rank, points) : nullptr)
			keepAward(*guest.account, "限时招募", "上周您排第" + std::to_string(rank) + "名，这是您的奖励。",
					  place->rewards);
	}
	return booth;
}
static const AtLogin lastWeek([](Guest &guest) {
	// Called for its side effect: it settles the old week, and tellChanges then tells what came of
	// it.
	boothOf(guest);
	tellChanges(guest);
});

// ---- drawing ----

static int randomCard(int quality)
{
	std::vector<int> ids;
	for (const CardCfg &card : tables().all<CardCfg>())
		if (card.quality == quality && card.fragment > 0)
			ids.push_back(card.id);
	// There must be at least one card with fragments of the quality asked for, since the index is
	// drawn from the list's size.
	return ids[size_t(randomBetween(0, int(ids.size()) - 1))];
}

// Another one each week.
static int featured()
{
	static const int cards[] = {13106, 13117, 13119, 13128, 13104};
	// Weeks begin seven days apart, so the index moves by one each week and starts over after
	// five. Day 20000 gives 2857 % 5 = 2, card 13119; day 20007 gives the next one, 13128.
	return cards[size_t(eventsBegan() / 7) % std::size(cards)];
}

static void writeBooth(Guest &guest, ByteWriter &out)
{
	const FairBooth &booth = boothOf(guest);
	// Seconds left: the whole days after today and the rest of today. For a week begun on day 100,
	// day 104 leaves 100 + 7 - 104 - 1 = 2 whole days.
	int64_t now = Clock::wallSeconds(),
			ends = (eventsBegan() + 7 - Clock::localDay() - 1) * 86400 + Clock::nextMidnight() - Clock::wallSeconds();
	auto all = ranking(guest, eventsBegan(), now, booth.points);
	out.s("灯照得远，S级伙伴这几天肯来").i(featured()).s(eventsPeriod()).i(ends);
	out.i(goldDrawPrice).i(std::max<int64_t>(0, booth.freeAt - now));
	// The loop reads this many entries without asking for the size, so the world needs at least 19
	// people beside the guest.
	constexpr int shown = 20;
	out.i(shown);
	for (int n = 0; n < shown; n++)
		out.s(all[size_t(n)].name).i(all[size_t(n)].points);
	// The last number is how many draws come before the sure one; 0 means that the next draw is
	// it.
	out.i(rankOf(guest, all)).i(booth.points).i(guest.account->gold).i(sureGoldDraw - 1 - booth.draws);
}

static void draw(Guest &guest, int manner)
{
	constexpr int drawn = 147, freeDraw = 1, featuredInTen = 5;
	FairBooth &booth = boothOf(guest);
	if (manner == freeDraw) {
		if (booth.freeAt > Clock::wallSeconds())
			return guest.say("还没到免费的时候");
		// The wait starts from this draw and not from the time it fell due, so free draws don't
		// pile up.
		booth.freeAt = Clock::wallSeconds() + secondsToFree;
	} else if (!guest.pay({{Gold, 0, goldDrawPrice}})) {
		return;
	}
	// The count goes up before the comparison, so draw number sureGoldDraw itself is the sure one.
	// A lucky S partner before that also sets the count back to 0 below.
	int quality = ++booth.draws >= sureGoldDraw ? int(Quality_S) : devserver::drawn(goldDraw);
	if (quality == Quality_S)
		booth.draws = 0;
	booth.points += pointsOfADraw;
	// Half of the S draws go to the featured partner. The other half pick among the S cards that
	// randomCard finds.
	int card = quality == Quality_S && randomBetween(1, 10) <= featuredInTen ? featured() : randomCard(quality);
	guest.account->grant({{CardReward, card, 1}});
	guest.account->today["partners drawn"]++;
	tellEventAnew(guest, id);
	tellEvent(guest, id, ByteWriter().i(drawn).i(card).i(0));
}

// ---- what else one can ask ----

static void showPlaces(Guest &guest)
{
	constexpr int rankRewards = 148;
	auto all = ranking(guest, eventsBegan(), Clock::wallSeconds(), boothOf(guest).points);
	ByteWriter out;
	out.i(rankRewards).i(std::ssize(places));
	for (const Place &place : places) {
		bool one = place.first == place.last;
		std::string first = std::to_string(place.first);
		// A place for a single rank shows who holds it at the moment; a range of ranks has no one
		// name and sends an empty text.
		out.s(one ? all[size_t(place.first) - 1].name : "");
		out.s(one ? "第" + first + "名" : "第" + first + "-" + std::to_string(place.last) + "名").i(place.limit);
		write(out, place.rewards);
	}
	tellEvent(guest, id, out);
}

static void takePart(Guest &guest, int operation, ByteReader &in)
{
	constexpr int recruit = 3, showRewards = 4, explain = 5, instructions = 149;
	if (operation == recruit)
		draw(guest, in.i());
	else if (operation == showRewards)
		showPlaces(guest);
	else if (operation == explain)
		tellEvent(guest, id,
				  ByteWriter()
					  .i(instructions)
					  .s("1. 隔一段时间可以免费招募1次。不想等，用金币也行。\n\n"
						 "2. 招满次数，下一次必得S级伙伴。还差几次，写在按钮上头。\n\n"
						 "3. 每招募1次都记积分，活动结束时按积分排名发奖励。\n\n"
						 "4. 每一档都有最低积分，分数够了才能入榜。积分一样的，先到的排前头。"));
	else
		guest.say("请求有误");
}

// A booth that was never used has freeAt 0, so the first draw is free at once.
static bool freeWaits(Guest &guest) { return boothOf(guest).freeAt <= Clock::wallSeconds(); }

static const Events recruiting = {
	{12, id, "限时招募", "things/event_recruit.png", writeBooth, takePart, freeWaits},
};
