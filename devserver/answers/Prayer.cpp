/*
 * Runs a game of matching plaques: the player picks one of five, and a pick whose face matches a
 * dark wish lights that wish and earns stars. The rack of wishes and choice is kept with the
 * account and dealt on first use, while prayers, stars, refreshes and claims are counted in
 * account.today. Praying and refreshing change the rack and then send it whole through show.
 * Claiming compares the stars with thresholds and doesn't spend them.
 */
#include "answers/Answers.h"
#include "Dots.h"
#include "Events.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Prayer.h"
#include "message/RedDots.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

constexpr int prayersPerDay = 16, starsForOne = 5, starsForAll = 13;
constexpr int freeRefreshes = 1, faces = 10;

enum PlaqueState
{
	Dark,
	Lit,
	WithStar
};

namespace {
struct Plaque
{
	int face = 0, state = Dark;

	KEPT(Plaque, face, state)
};

// Four wishes above; below five plaques to choose from.
struct Rack
{
	std::vector<Plaque> wishes, choice;

	KEPT(Rack, wishes, choice)
};
}

// Shuffles while filling: each new face swaps with a random place up to its own, so the plaques
// dealt are dark and all different. count must not exceed faces, or resize would pad with more
// plaques of face 0.
static std::vector<Plaque> deal(int count)
{
	std::vector<Plaque> all(faces);
	for (int face = 0; face < faces; face++) {
		all[size_t(face)].face = face;
		std::swap(all[size_t(face)], all[size_t(randomBetween(0, face))]);
	}
	all.resize(size_t(count));
	return all;
}

static Plaque *darkWish(Rack &rack, int face)
{
	auto found =
		std::ranges::find_if(rack.wishes, [=](const Plaque &wish) { return wish.face == face && wish.state == Dark; });
	return found == rack.wishes.end() ? nullptr : &*found;
}

// Four times in five the choice holds a wish that is still dark.
static void dealChoice(Rack &rack)
{
	rack.choice = deal(5);
	if (std::ranges::any_of(rack.choice, [&](const Plaque &plaque) { return darkWish(rack, plaque.face); }))
		return;
	auto dark = std::ranges::find(rack.wishes, int(Dark), &Plaque::state);
	// No face in the choice matches a dark wish here, so writing one in can't make a duplicate.
	// With one dark wish left, half of all deals hold it and four fifths of the rest get it: 50 +
	// 40 = 90 percent.
	if (dark != rack.wishes.end() && randomBetween(1, 5) < 5)
		rack.choice[size_t(randomBetween(0, 4))].face = dark->face;
}

static Rack &rackOf(const Guest &guest)
{
	Rack &rack = guest.account->own<Rack>("prayer");
	if (rack.wishes.empty()) {
		rack.wishes = deal(4);
		rack.choice = deal(5);
		int middle = rack.choice[2].face; // the guide points at it
		// Makes a match certain on the first rack. The middle face isn't among the wishes when it
		// replaces the first one, so the four stay different.
		if (!darkWish(rack, middle))
			rack.wishes[0].face = middle;
	}
	return rack;
}

// ---- what the stars are worth ----

namespace {
struct StarReward
{
	int stars;
	Reward reward;
};
}
// Prayers bring at most 16 * 5 + 4 * 13 = 132 stars a day, so the last threshold takes sixteen
// lucky ones and four full sets. A threshold is also the key of its claim, so no two may be equal.
static const std::vector<StarReward> starRewards = {
	{10, {ItemReward, advancePill, 3}}, {20, {ItemReward, amuletEssence, 5}}, {50, {ItemReward, trainingBook, 5}},
	{70, {ItemReward, wishPlaque, 1}},	{100, {ItemReward, bronzeScroll, 1}}, {130, {ItemReward, advancePill, 25}},
};

static int &starsOf(Account &account) { return account.today["stars"]; }
static int &claimed(Account &account, const StarReward &reward)
{
	return account.today["star reward " + std::to_string(reward.stars)];
}

static bool waits(Account &account, const StarReward &reward)
{
	return starsOf(account) >= reward.stars && !claimed(account, reward);
}

static bool rewardWaits(Account &account)
{
	return std::ranges::any_of(starRewards, [&](const StarReward &reward) { return waits(account, reward); });
}

static const Dot prayerWaits{RD_QIFU, "UI_qifu_main", [](Guest &guest) {
								 return guest.account->today["prayers"] < prayersPerDay || rewardWaits(*guest.account);
							 }};

const Rewards &devserver::fourPlaquesGift()
{
	static const Rewards gift = {{ItemReward, wishPlaque, 1}, {Gold, 0, 40}, {ItemReward, advancePill, 10}};
	return gift;
}

// ---- answers ----

static void write(ByteWriter &out, const std::vector<Plaque> &plaques)
{
	out.i(std::ssize(plaques));
	for (const Plaque &plaque : plaques)
		out.i(plaque.face).i(plaque.state);
}

static void show(Guest &guest)
{
	Account &account = *guest.account;
	const Rack &rack = rackOf(guest);
	ByteWriter body;
	body.i(prayersPerDay - account.today["prayers"]).i(freeRefreshes).i(account.today["prayer refreshes"]);
	body.i(goldForPlaques).i(account.held(ItemReward, wishPlaque)).i(starsForAll).i(starsOf(account));
	write(body, rack.wishes);
	write(body, rack.choice);
	body.i(rewardWaits(account));
	guest.tell(REC_QIFU, S_BLESS_UI, body);
}

// A plaque with the face of a dark wish lights it. Any other may be lucky.
static void pray(Guest &guest, int face)
{
	Account &account = *guest.account;
	Rack &rack = rackOf(guest);
	if (account.today["prayers"] >= prayersPerDay)
		return guest.say("今天祈够了，上上要收摊");
	// A face that isn't on offer costs no prayer; the player just gets the current rack again.
	auto chosen = std::ranges::find(rack.choice, face, &Plaque::face);
	if (chosen == rack.choice.end())
		return show(guest);
	account.today["prayers"]++;
	Plaque *wish = darkWish(rack, face);
	if (wish)
		wish->state = Lit;
	bool lucky = wish || randomBetween(1, 4) == 1;
	if (lucky)
		starsOf(account) += starsForOne;

	// Kept as an index, because dealChoice replaces the plaques and chosen would dangle. The star
	// marks the place that was picked, whatever face lies there now, and is set after the deal,
	// which starts with dark plaques.
	auto place = chosen - rack.choice.begin();
	bool allLit = std::ranges::all_of(rack.wishes, [](const Plaque &each) { return each.state == Lit; });
	if (allLit) {
		starsOf(account) += starsForAll;
		guest.tell(REC_QIFU, S_BLESS_UPDATE_2);
		rack.wishes = deal(4);
	}
	dealChoice(rack);
	if (lucky)
		rack.choice[size_t(place)].state = WithStar;
	if (allLit && thisWeek(account)["four plaques"]++ == 0)
		handOver(guest, fourPlaquesGift(), "四牌齐亮");
	show(guest);
}

static void refresh(Guest &guest)
{
	Account &account = *guest.account;
	Rack &rack = rackOf(guest);
	if (std::ranges::find(rack.wishes, int(Lit), &Plaque::state) != rack.wishes.end())
		return guest.say("主人，当前已有目标祈福牌啦~");
	bool isFree = account.today["prayer refreshes"] < freeRefreshes;
	// Tried in this order until one succeeds: free, one plaque, gold. A paid refresh is counted
	// too.
	if (!isFree && !account.pay({{ItemReward, wishPlaque, 1}}) && !guest.pay({{Gold, 0, goldForPlaques}}))
		return;
	account.today["prayer refreshes"]++;
	dealChoice(rack);
	show(guest);
}

static void showRewards(Guest &guest)
{
	Account &account = *guest.account;
	ByteWriter body;
	body.i(starsOf(account)).i(std::ssize(starRewards));
	for (const StarReward &each : starRewards) {
		// 2 is claimed, 1 can be claimed, 0 is still out of reach.
		body.i(each.stars).i(claimed(account, each) ? 2 : waits(account, each));
		devserver::write(body, each.reward);
	}
	guest.tell(REC_QIFU, S_BLESS_REWARDUI, body);
}

// Takes everything that waits at once: with 55 stars and the 10 already claimed, the rewards for
// 20 and 50.
static void claim(Guest &guest)
{
	Account &account = *guest.account;
	Rewards rewards;
	for (const StarReward &each : starRewards)
		if (waits(account, each)) {
			claimed(account, each) = 1;
			rewards.push_back(each.reward);
		}
	if (rewards.empty())
		return guest.say("福星还差几颗");
	account.grant(rewards);
	showRewards(guest);
	tellRewards(guest, "福星换礼", "上上递过来：", rewards);
}

static const Answers prayer = {
	{SEND_QIFU, C_BLESS_UI, show},		 {SEND_QIFU, C_BLESS_CLICK, pray},
	{SEND_QIFU, C_BLESS_FRESH, refresh}, {SEND_QIFU, C_BLESS_REWARDUI, showRewards},
	{SEND_QIFU, C_BLESS_REWARD, claim},
};
