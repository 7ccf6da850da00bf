/*
 * Hands out gifts for levels reached, for the first thirty days of play and for a calendar of
 * sign-ins. Each of the three is a GiftWay, from which the red dots, the lists and the claims are
 * built alike. stateOf decides for them all whether a step waits, is ready or is claimed, from
 * what the account has reached and the steps stored as taken. Days count only when the player
 * comes, and whatever first asks for them on a day counts it.
 */
#include "answers/Gifts.h"

#include "answers/Answers.h"
#include "answers/Guide.h"
#include "Dots.h"
#include "Events.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Gift.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"

using namespace devserver;

// ---- the days that a player has come ----

namespace {
struct Visits
{
	int days = 0;
	int64_t last = 0;

	KEPT(Visits, days, last)
};
}

static int daysHere(Account &account)
{
	Visits &visits = account.own<Visits>("visits");
	// exchange stores today and returns the day stored before, so only the first call of a day
	// counts. Days away don't: coming on Monday and then on Friday makes two.
	if (std::exchange(visits.last, Clock::localDay()) != Clock::localDay())
		visits.days++;
	return visits.days;
}

// ---- what waits for whom ----

static Rewards levelRewards(int level)
{
	LevelGift gift = levelGift(level);
	Rewards rewards = {{Gold, 0, gift.gold},
					   {ItemReward, bronzeScroll, gift.bronzeScrolls},
					   {ItemReward, advancePill, gift.pills},
					   {Silver, 0, gift.silver},
					   {Soul, 0, gift.soul},
					   {ItemReward, amuletEssence, level / 5},
					   {ItemReward, ringEssence, level / 5}};
	constexpr int bamboo = 12012, boatman = 12003;
	// The partner goes to the front, so that he is shown before the other rewards.
	if (level == 10 || level == 20)
		rewards.insert(rewards.begin(), {CardReward, level == 10 ? bamboo : boatman, 1});
	return rewards;
}

constexpr int days = 30;

// Some gold each day, something small with it, and a scroll for every week; on the last day a partner of quality S.
static Rewards signInRewards(int day)
{
	static const Rewards small = {{ItemReward, staminaPill, 1}, {ItemReward, advancePill, 3},
								  {ItemReward, silverBag, 1},	{ItemReward, energyPill, 1},
								  {ItemReward, advancePill, 3}, {ItemReward, silverBag, 2},
								  {ItemReward, silverScroll, 1}};
	// Day 1 takes the first entry, day 7 the scroll, and day 8 starts over. A day below 1 would
	// wrap around in size_t, so the steps must begin at 1.
	Reward extra = day == days ? Reward{ItemReward, purpleInvitation, 1} : small[size_t(day - 1) % small.size()];
	return {{Gold, 0, goldForSigningIn}, extra};
}

// A partner on the second day and a better one on the seventh.
static Rewards openingRewards(int day)
{
	constexpr int porter = 12006, helmswoman = 13007;
	Rewards rewards = {{ItemReward, advancePill, 10}};
	if (day % 3 == 0)
		rewards.push_back({Gold, 0, 20});
	// Day 10, for example, gives 5000 * (1 + 1) = 10000 silver.
	if (day % 3 == 1)
		rewards.push_back({Silver, 0, 5000 * (1 + day / 10)});
	if (day % 3 == 2)
		rewards.push_back({ItemReward, brokenTreasures, 1});
	if (day == 2 || day == 7)
		rewards.insert(rewards.begin(), {CardReward, day == 2 ? porter : helmswoman, 1});
	return rewards;
}

namespace {
// Gifts on a way that a player goes step by step: levels, or days.
struct GiftWay
{
	// Also the key under which the taken steps are stored, so changing it would make claimed gifts
	// ready again.
	std::string name;
	int first, last, stride;
	Rewards (*gift)(int step);
	// The furthest step reached; all steps up to it can be claimed, also those passed over
	// earlier.
	int (*reached)(Account &account);
};

struct Taken
{
	std::set<int> steps;

	KEPT(Taken, steps)
};
}

static const GiftWay levels{"level gifts", 5, 100, 5, levelRewards, [](Account &account) { return account.level; }};
static const GiftWay opening{"opening gifts", 1, days, 1, openingRewards, daysHere};

// After thirty days the calendar begins anew.
static int calendarDay(Account &account) { return (daysHere(account) - 1) % days + 1; }
static const GiftWay signIn{"sign-in gifts", 1, days, 1, signInRewards, calendarDay};

static std::set<int> &taken(Account &account, const GiftWay &way)
{
	// Each round of the calendar has its own set: on day 31 the suffix becomes 1 and calendarDay
	// is 1 again, so nothing is taken yet, and what was left unclaimed in the old round is gone.
	std::string name = way.name;
	if (&way == &signIn)
		name += " " + std::to_string((daysHere(account) - 1) / days);
	return account.own<Taken>(name).steps;
}

// The client gets these as the numbers 0, 1 and 2, so their order must stay.
enum State
{
	Waits,
	Ready,
	Claimed
};

static State stateOf(Account &account, const GiftWay &way, int step)
{
	if (taken(account, way).contains(step))
		return Claimed;
	return way.reached(account) >= step ? Ready : Waits;
}

// The size is enough, since claim stores only valid steps and a set holds each once.
bool devserver::openingGiftsOver(Account &account) { return std::ssize(taken(account, opening)) == days; }

static auto waitsOn(const GiftWay &way)
{
	// The way is held by reference and recognized by its address elsewhere, so it must be one of
	// the static ones and not a copy.
	return [&way](Guest &guest) {
		for (int step = way.first; step <= way.last; step += way.stride)
			if (stateOf(*guest.account, way, step) == Ready)
				return true;
		return false;
	};
}

static const Dot levelDot{RD_GIFT_LEVEL, "dengjilibao", waitsOn(levels)},
	openingDot{RD_GIFT_SERVER, "kaifulibao", waitsOn(opening)},
	signInDot{RD_GIFT_LOGIN, "qiandaolibao", waitsOn(signIn)};

// ---- answers ----

static auto show(const GiftWay &way, int reply)
{
	return [&way, reply](Guest &guest) {
		ByteWriter body;
		if (&way == &opening)
			body.i(0); // the partners are shown
		// For levels this is (100 - 5) / 5 + 1 = 20 rows.
		body.i((way.last - way.first) / way.stride + 1);
		for (int step = way.first; step <= way.last; step += way.stride)
			write(body.i(step), way.gift(step)).i(stateOf(*guest.account, way, step));
		guest.tell(REC_GIFT, reply, body);
	};
}

// Gives the gift of a step. The reply counts the rows of some ways from 0, of others from 1.
static auto claim(const GiftWay &way, int reply, int firstRow)
{
	return [&way, reply, firstRow](Guest &guest, int step) {
		// The step comes from the client: for levels 15 passes and is row 2 counted from 0, while
		// 7 lies between two steps.
		bool isStep = step >= way.first && step <= way.last && (step - way.first) % way.stride == 0;
		if (!isStep || stateOf(*guest.account, way, step) != Ready)
			return guest.say("现在还不能领取");
		// Marked before the rewards go out, so that a repeated claim finds the step Claimed.
		taken(*guest.account, way).insert(step);
		ByteWriter body;
		body.i((step - way.first) / way.stride + firstRow);
		if (&way == &levels) {
			body.i(Claimed);
			didWhatIsShown(guest, LevelGiftGuide);
		}
		guest.tell(REC_GIFT, reply, body);
		handOver(guest, way.gift(step));
	};
}

static const Answers gifts = {
	{SEND_GIFT, C_GIFT_LEVEL_SENDUI, show(levels, S_GIFT_LEVEL_SENDUI)},
	{SEND_GIFT, C_GIFT_LEVEL_CLICKGET, claim(levels, S_GIFT_LEVEL_CLICKGET, 0)},
	{SEND_GIFT, C_GIFT_DAILYSIGN_SENDUI, show(signIn, S_GIFT_DAILYSIGN_SENDUI)},
	{SEND_GIFT, C_GIFT_DAILYSIGN_CLICKGET, claim(signIn, S_GIFT_DAILYSIGN_CLICKGET, 1)},
	{SEND_GIFT, C_GIFT_OPENSERVER_SENDUI, show(opening, S_GIFT_OPENSERVER_SENDUI)},
	{SEND_GIFT, C_GIFT_OPENSERVERN_CLICKGET, claim(opening, S_GIFT_OPENSERVER_CLICKGET, 0)},
};
