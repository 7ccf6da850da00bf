/*
 * Three event shops: goods with a limit per day or week, exchanges of items for other items, and a
 * merchant who is there at night or, once called, for good. Goods are addressed by their position
 * in a fixed list, which the page sends and the request brings back. A purchase checks position,
 * limit and condition, then pays, then records the purchase, tells the page and hands over the
 * goods. The merchant has wares of his own for each player, drawn anew by the day, and two checks
 * every second announce his arrival and refresh the page when night begins or ends.
 */
#include "answers/Answers.h"
#include "Events.h"
#include "News.h"

#include "Game/tables/ItemIds.h"
#include "message/ids/Ui.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the shop of a few days ----

// Everything here and on the wagon costs less than it is worth elsewhere.

namespace {
struct FairGood
{
	Reward good;
	int price, limit;
	bool perDay = false;
	int vip = 0, level = 0; // who may buy it
};
}
static const std::string shopId = "Act08_LimitShop1";
// The position here is the number sent to the client and part of the name under which purchases
// are counted. A reordered list would give running counts to other goods. The chests and keys cost
// three quarters for two: at a price of 50, 2 * 50 * 3 / 4 = 75. Multiplying first keeps the
// division from cutting too early.
static const std::vector<FairGood> limited = {
	{{ItemReward, purpleInvitation, 1}, 980, 3, false, 4},
	{{ItemReward, purpleStoneBag, 2}, 120, 5, true},
	{{ItemReward, goldChest, 2}, 2 * goldChestPrice * 3 / 4, 10},
	{{ItemReward, goldKey, 2}, 2 * goldKeyPrice * 3 / 4, 10},
	{{ItemReward, wishPlaque, 5}, 35, 1},
	{{ItemReward, advancePill, 50}, 40, 4, true, 0, 20},
	{{ItemReward, silverScroll, 1}, silverDrawPrice * 4 / 5, 5, true},
	{{ItemReward, refiningOre, 50}, 40, 10, false, 0, 25},
};

// Gives a reference to the stored count, so that buy can add to it. perDay chooses between the
// counts of the day and those of the week.
static int &bought(Guest &guest, size_t good)
{
	std::string count = shopId + " " + std::to_string(good);
	return limited[good].perDay ? guest.account->today[count] : thisWeek(*guest.account)[count];
}

static bool mayBuy(Guest &guest, const FairGood &good)
{
	return guest.account->vipLevel >= good.vip && guest.account->level >= good.level;
}

static std::string conditionOf(const FairGood &good)
{
	// When a good asks for both, only the VIP level is named, though mayBuy checks the two of
	// them.
	return good.vip		? "VIP" + std::to_string(good.vip) + "以上可以买"
		   : good.level ? std::to_string(good.level) + "级以上可以买"
						: "";
}

static void writeShop(Guest &guest, ByteWriter &out)
{
	out.s("就摆这几天，卖完收摊").s(eventsPeriod()).i(std::ssize(limited));
	for (size_t n = 0; n < limited.size(); n++) {
		const FairGood &good = limited[n];
		int left = good.limit - bought(guest, n);
		write(out.i(int(n)), good.good);
		out.i(good.price).i(left > 0 && mayBuy(guest, good)).i(left).i(good.limit).s(conditionOf(good)).i(good.perDay);
	}
}

static void buy(Guest &guest, int, ByteReader &in)
{
	size_t n = size_t(in.i());
	int count = in.i();
	// A negative n has become a huge size_t and fails the comparison with the size. That
	// comparison must stand before limited[n] and bought. Holding count between 1 and what is left
	// also keeps the multiplications below small.
	if (!in.ok() || n >= limited.size() || count < 1 || count > limited[n].limit - bought(guest, n))
		return guest.say("没有这么多了");
	const FairGood &good = limited[n];
	if (!mayBuy(guest, good))
		return guest.say(conditionOf(good));
	if (!guest.pay({{Gold, 0, good.price * count}}))
		return;
	bought(guest, n) += count;
	tellEventWhole(guest, shopId);
	// count is a number of packs: three packs of two stone bags hand over six.
	handOver(guest, {{good.good.kind, good.good.id, good.good.count * count}}, "购买成功");
}

// ---- old for new ----

namespace {
// The client draws one icon from shown, while contents is what the player really gets. The two
// differ for the chest with its key, which is five of each.
struct FairExchange
{
	Reward shown; // the pack, if it is one
	Rewards contents;
	Price costs;
	int limit;
};
}
static const std::string exchangeId = "Act09_Trans1";
static const std::vector<FairExchange> exchanges = {
	{{ItemReward, purpleInvitation, 1},
	 {{ItemReward, purpleInvitation, 1}},
	 {{ItemReward, goldChest, 3}, {ItemReward, exchangeToken, 5}, {Gold, 0, 200}},
	 3},
	{{ItemReward, chestWithKey, 1},
	 {{ItemReward, goldChest, 5}, {ItemReward, goldKey, 5}},
	 {{ItemReward, refiningOre, 20}, {ItemReward, errandPurse, 3}},
	 2},
	{{ItemReward, silverScroll, 1}, {{ItemReward, silverScroll, 1}}, {{ItemReward, bronzeScroll, 5}}, 10},
	{{ItemReward, advancePill, 20},
	 {{ItemReward, advancePill, 20}},
	 {{Silver, 0, 15000}, {ItemReward, barrageLauncher, 1}},
	 5},
	{{ItemReward, amuletEssence, 10}, {{ItemReward, amuletEssence, 10}}, {{ItemReward, ringEssence, 12}}, 5},
};

static int &exchanged(Guest &guest, size_t n) { return thisWeek(*guest.account)[exchangeId + " " + std::to_string(n)]; }

static void writeExchanges(Guest &guest, ByteWriter &out)
{
	out.s("兜里用不上的，换一包用得上的").s(eventsPeriod()).i(std::ssize(exchanges));
	for (size_t n = 0; n < exchanges.size(); n++) {
		const auto &[shown, contents, costs, limit] = exchanges[n];
		out.i(int(n)).i(shown.kind).i(shown.id).i(limit - exchanged(guest, n)).i(limit);
		write(out, contents);
		out.i(std::ssize(costs));
		// Beside each cost goes what the player holds of it, so the page can show both.
		for (const Reward &cost : costs)
			write(out, cost).i(guest.account->held(cost.kind, cost.id));
	}
}

static void exchange(Guest &guest, int, ByteReader &in)
{
	size_t n = size_t(in.i());
	// One exchange per request, so it is enough that the count is still below the limit. As in
	// buy, the position is checked before it is used as an index.
	if (!in.ok() || n >= exchanges.size() || exchanged(guest, n) >= exchanges[n].limit)
		return guest.say("换完了");
	if (!guest.pay(exchanges[n].costs))
		return;
	exchanged(guest, n)++;
	tellEventWhole(guest, exchangeId);
	handOver(guest, exchanges[n].contents, "兑换成功");
}

// ---- the merchant with the wagon ----

namespace {
struct Ware
{
	Reward good;
	Reward price;
};
}
static const std::string merchantId = "Act18_BlackShop1";
constexpr int callVip = 11, callLevel = 40, waresShown = 8;
constexpr int comes = 18, leaves = 6; // hours; he stays for a night
// The first six are shown as a preview while the merchant is away, so the order matters. Saved
// wagons hold positions in this list: moving entries changes what they offer until they are loaded
// again. It needs at least waresShown entries, because load cuts its shuffled list to that length.
static const std::vector<Ware> wares = {
	{{ItemReward, purpleInvitation, 1}, {Gold, 0, 980}},
	{{ItemReward, purpleStoneBag, 3}, {Magatama, 0, 680}},
	{{ItemReward, goldStoneBag, 5}, {Gold, 0, 320}},
	{{ItemReward, goldChest, 2}, {Gold, 0, 2 * goldChestPrice * 3 / 4}},
	{{ItemReward, goldScroll, 1}, {Gold, 0, 260}},
	{{ItemReward, advancePill, 100}, {Gold, 0, 80}},
	{{ItemReward, amuletEssence, 50}, {Magatama, 0, 160}},
	{{ItemReward, ringEssence, 50}, {Magatama, 0, 160}},
	{{ItemReward, refiningOre, 100}, {Silver, 0, 80000}},
	{{ItemReward, wishPlaque, 5}, {Gold, 0, 35}},
	{{ItemReward, velvetBag, 2}, {Magatama, 0, 480}},
	{{ItemReward, goldEgg, 3}, {Gold, 0, 90}},
};

namespace {
struct Wagon
{
	bool stays = false; // he was called for good
	int64_t day = 0;	// of these wares
	std::vector<int> shown;
	// The place is the one in shown and not the one in wares, so it loses its meaning when shown
	// is drawn anew.
	std::map<int, bool> bought; // by place

	KEPT(Wagon, stays, day, shown, bought)
};
}

static void load(Wagon &wagon)
{
	wagon.shown.clear();
	for (int n = 0; n < std::ssize(wares); n++)
		wagon.shown.push_back(n);
	// A shuffle from the back: the last open position swaps with a random one up to and including
	// itself, then the open part shrinks by one. Cutting the result to eight leaves eight
	// different wares.
	for (size_t n = wagon.shown.size(); n > 1; n--)
		std::swap(wagon.shown[n - 1], wagon.shown[size_t(randomBetween(0, int(n) - 1))]);
	wagon.shown.resize(waresShown);
	wagon.bought.clear();
}

static Wagon &wagonOf(Guest &guest)
{
	Wagon &wagon = guest.account->own<Wagon>("merchant");
	// A new wagon has day 0 and is loaded at its first use. The day also changes during the
	// merchant's stay, so at midnight new wares replace those of the evening and what was bought
	// is forgotten.
	if (std::exchange(wagon.day, Clock::localDay()) != Clock::localDay())
		load(wagon);
	return wagon;
}

static bool isNight() { return Clock::localHour() >= comes || Clock::localHour() < leaves; }
static bool isHere(Guest &guest) { return wagonOf(guest).stays || isNight(); }

static int64_t leavesAt()
{
	// Meant for the hours of night. In the evening it is six hours after the coming midnight. At 2
	// o'clock that midnight is 22 hours away, and 22 - 18 = 4 hours lead to 6 o'clock of the same
	// day.
	return Clock::nextMidnight() + (Clock::localHour() >= comes ? leaves : leaves - 24) * 3600;
}

static void writeMerchant(Guest &guest, ByteWriter &out)
{
	Wagon &wagon = wagonOf(guest);
	if (!isHere(guest)) {
		// While he is away the page has another form: 0, a preview without prices, and what it
		// costs to call him.
		constexpr int precious = 6;
		out.i(0).i(precious);
		for (int n = 0; n < precious; n++)
			write(out, wares[size_t(n)].good);
		out.i(goldToCallMerchant);
		return;
	}
	// 0 in place of the time of leaving stands for a merchant who stays.
	out.i(1).i(wagon.stays ? 0 : leavesAt()).i(goldForNewWares).i(std::ssize(wagon.shown));
	for (int place = 0; place < std::ssize(wagon.shown); place++) {
		const Ware &ware = wares[size_t(wagon.shown[size_t(place)])];
		write(out.i(place), ware.good).i(ware.price.kind).i(ware.price.count).b(wagon.bought.contains(place));
	}
}

// On the evening of his coming he shows himself to those for whom he would travel.
static void showHimself(Guest &guest)
{
	constexpr int shown = 6;
	ByteWriter body;
	body.i(shown);
	for (int place = 0; place < shown; place++)
		write(body, wares[size_t(wagonOf(guest).shown[size_t(place)])].good);
	guest.tell(REC_UI, S_UI_YUZHOU_SHANGREN, body);
}

static const EverySecond arrival{[](World &world) {
	if (Clock::localHour() < comes)
		return;
	for (auto &[id, guest] : world.online)
		if (guest->account->level >= callLevel && merchantsDay(*guest->account) < Clock::localDay()) {
			merchantsDay(*guest->account) = Clock::localDay();
			showHimself(*guest);
		}
}};

// Who stands at the wagon sees it leave.
static const EverySecond nightsEnd{[night = isNight()](World &world) mutable {
	if (std::exchange(night, isNight()) != isNight())
		for (auto &[id, guest] : world.online)
			if (!guest->account->roleName.empty())
				tellEventAnew(*guest, merchantId);
}};

static void buyWare(Guest &guest, int place)
{
	Wagon &wagon = wagonOf(guest);
	if (!isHere(guest))
		return guest.say("商人已经走了");
	// The range is checked before the place is looked up. The same refusal answers a place that
	// doesn't exist and one already bought.
	if (place < 0 || place >= std::ssize(wagon.shown) || wagon.bought.contains(place))
		return guest.say("这件已经换走了");
	const Ware &ware = wares[size_t(wagon.shown[size_t(place)])];
	if (!guest.pay({ware.price}))
		return;
	wagon.bought[place] = true;
	tellEventAnew(guest, merchantId);
	handOver(guest, {ware.good}, "兑换成功");
}

static void call(Guest &guest)
{
	if (guest.account->vipLevel < callVip || guest.account->level < callLevel)
		return guest.say("需要VIP达到11级且百工坊等级达到40级");
	// stays is tested first, so a second call costs nothing.
	if (wagonOf(guest).stays || !guest.pay({{Gold, 0, goldToCallMerchant}}))
		return;
	wagonOf(guest).stays = true;
	tellEventAnew(guest, merchantId);
}

static void trade(Guest &guest, int operation, ByteReader &in)
{
	constexpr int exchangeWare = 1, summon = 2, refresh = 3;
	if (operation == exchangeWare)
		return buyWare(guest, in.i());
	if (operation == summon)
		return call(guest);
	// An unknown operation ends in this refusal as well.
	if (operation != refresh || !isHere(guest))
		return guest.say("商人已经走了");
	if (!guest.pay({{Gold, 0, goldForNewWares}}))
		return;
	// Loading also clears what was bought, so the eight places are open again, perhaps with the
	// same wares.
	load(wagonOf(guest));
	tellEventAnew(guest, merchantId);
}

static const Events shops = {
	{9, shopId, "限时铺子", "things/event_limit.png", writeShop, buy},
	{10, exchangeId, "以旧换新", "things/event_exchange.png", writeExchanges, exchange},
	{17, merchantId, "云游商人", "things/event_merchant.png", writeMerchant, trade},
};
