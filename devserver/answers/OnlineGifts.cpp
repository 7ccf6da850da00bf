/*
 * Hands out up to four gifts a day for time spent online, each with its own wait. Stay holds the
 * time waited, while the number fetched today tells which gift is next. Login adds up the previous
 * session and starts a new one, fetching starts the wait anew, and the client is told the seconds
 * left after both and when the day changes.
 */
#include "answers/Answers.h"
#include "Events.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Gift.h"
#include "platform/base/Clock.h"

using namespace devserver;

// Gifts for staying, one after the other on each day.
namespace {
struct OnlineGift
{
	int minutes;
	Rewards rewards;
};

// How long he has waited for the next one, without the time when he wasn't there.
struct Stay
{
	// The seconds from earlier sessions, and when the present one began; since is 0 until the
	// first login.
	int64_t waited = 0, since = 0;

	KEPT(Stay, waited, since)
};
}
static const std::vector<OnlineGift> gifts = {
	{3, {{Silver, 0, 5000}, {ItemReward, advancePill, 2}}},
	{10, {{ItemReward, bronzeScroll, 1}, {Silver, 0, 5000}}},
	{20, {{ItemReward, advancePill, 5}, {ItemReward, energyPill, 1}}},
	{40, {{ItemReward, staminaPill, 1}, {Gold, 0, 20}}},
};

static Stay &stayOf(Guest &guest) { return guest.account->own<Stay>("online gifts"); }
static int &fetchedToday(Guest &guest) { return guest.account->today["online gifts"]; }

static const OnlineGift *nextGift(Guest &guest)
{
	// The number fetched is also the index of the next gift; after the last there is none.
	size_t next = size_t(fetchedToday(guest));
	return next < gifts.size() ? &gifts[next] : nullptr;
}

static int secondsLeft(Guest &guest, const OnlineGift &gift)
{
	const Stay &stay = stayOf(guest);
	// For the gift of 10 minutes, 200 seconds waited before and 100 in this session leave 600 -
	// 200 - 100 = 300.
	return int(std::max<int64_t>(0, gift.minutes * 60 - stay.waited - (Clock::wallSeconds() - stay.since)));
}

// The day for which he was told the time.
static std::string &dayAsTold(Guest &guest)
{
	return guest.account->told.values[REC_GIFT * 1000 + S_GIFT_ONLINE_GETSTATE];
}

static std::string today() { return std::to_string(Clock::localDay()); }

static void tellTime(Guest &guest)
{
	constexpr int noneToday = -1;
	// Noted with each telling, so newDay tells a player only once after the day changes.
	dayAsTold(guest) = today();
	const OnlineGift *gift = nextGift(guest);
	guest.tell(REC_GIFT, S_GIFT_ONLINE_GETSTATE, ByteWriter().i(gift ? secondsLeft(guest, *gift) : noneToday));
}

static const AtLogin arrival([](Guest &guest) {
	Stay &stay = stayOf(guest);
	if (stay.since > 0)
		stay.waited += std::max<int64_t>(0, guest.account->lastSeen - stay.since);
	stay.since = Clock::wallSeconds();
	tellTime(guest);
});

// Who plays past midnight has new gifts before him.
static const EverySecond newDay{[](World &world) {
	for (auto &[id, guest] : world.online)
		if (!guest->account->roleName.empty() && dayAsTold(*guest) != today())
			tellTime(*guest);
}};

static void show(Guest &guest)
{
	const OnlineGift *gift = nextGift(guest);
	if (!gift)
		return guest.say("今天的都领了，明天再来");
	ByteWriter body;
	write(body, gift->rewards).i(secondsLeft(guest, *gift));
	guest.tell(REC_GIFT, S_GIFT_ONLINE_SENDUI, body);
}

static void fetch(Guest &guest)
{
	const OnlineGift *gift = nextGift(guest);
	if (!gift || secondsLeft(guest, *gift) > 0)
		return guest.say("现在还不能领取");
	fetchedToday(guest)++;
	// Time beyond the wait isn't carried over, so all four gifts take at least 3 + 10 + 20 + 40 =
	// 73 minutes.
	stayOf(guest) = {0, Clock::wallSeconds()};
	guest.tell(REC_GIFT, S_GIFT_ONLINE_CLICKGET);
	tellTime(guest);
	handOver(guest, gift->rewards);
}

static const Answers online = {
	{SEND_GIFT, C_GIFT_ONLINE_SENDUI, show},
	{SEND_GIFT, C_GIFT_ONLINE_CLICKGET, fetch},
};
