/*
 * Holds the events of the fair at which players collect rewards: for progress, for a day's
 * recharge, and as thanks given once. The progress rewards are plain data, Climb objects that
 * event() turns into a page, an action and a test; the other two bring functions of their own. A
 * claim takes the same steps in each: check the state, mark it claimed, tell the client which row
 * changed, hand over the rewards. The marks lie in the account, by the week for a Climb, by the
 * day for the recharge, and without a reset for the thanks.
 */
#include "Events.h"
#include "Ledger.h"
#include "Neighbour.h"
#include "News.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "platform/base/Clock.h"

using namespace devserver;

// These go to the client as the numbers 0 to 2, so their order is part of the messages.
enum State
{
	NotYet,
	Claimable,
	Claimed
};

// Pages number the claiming and its news alike.
constexpr int claim = 2, stateChanged = 3;

// ---- rewards for how far a player has come ----

namespace {
// A higher goal doesn't replace the lower ones: each tier is claimed by itself.
struct Tier
{
	int goal;
	Rewards rewards;
};

// The functions made by event() hold a reference to their Climb, so it must live as long as the
// fair does. The static ones below do; a temporary would not.
struct Climb
{
	std::string id;
	// A tier's line is put together from before, the goal's number and after; in the first tier of
	// saved, 60 stands between the two texts.
	std::string before, after; // the goal
	// Asked afresh each time a state is needed, so progress itself isn't stored here.
	std::function<int(Guest &)> reached;
	std::vector<Tier> tiers;
};
}

static const Climb saved{
	"Act01_TimeGet1",
	"活动期间储蓄",
	"金币可以领取",
	[](Guest &guest) { return goldBought(*guest.account).since(eventsBegan()); },
	{{60, {{ItemReward, staminaPill, 2}, {Silver, 0, 20000}}},
	 {300, {{ItemReward, silverScroll, 1}, {ItemReward, advancePill, 20}, {Silver, 0, 50000}}},
	 {1000, {{ItemReward, goldScroll, 1}, {ItemReward, goldChest, 1}, {ItemReward, goldKey, 1}}},
	 {3000, {{ItemReward, goldScroll, 3}, {ItemReward, purpleStoneBag, 2}, {ItemReward, advancePill, 100}}}}};

static const Climb spent{
	"Act02_TimeBuy1",
	"活动期间花费",
	"金币可以领取",
	[](Guest &guest) { return goldSpent(*guest.account).since(eventsBegan()); },
	{{100, {{ItemReward, staminaPill, 1}, {ItemReward, advancePill, 5}}},
	 {500, {{ItemReward, bronzeScroll, 3}, {ItemReward, silverChest, 1}, {ItemReward, silverKey, 1}}},
	 {1500, {{ItemReward, silverScroll, 2}, {ItemReward, refiningOre, 10}, {Silver, 0, 80000}}},
	 {4000, {{ItemReward, goldScroll, 1}, {ItemReward, greenStoneBag, 3}, {ItemReward, refiningOre, 30}}}}};

// Here a goal is a number of recharges and not an amount: the third tier wants five of them since
// Monday.
static const Climb again{
	"Act14_ManyGet1",
	"充值满",
	"次可以领取",
	[](Guest &guest) { return recharges(*guest.account).since(eventsBegan()); },
	{{1, {{ItemReward, energyPill, 2}, {ItemReward, advancePill, 10}}},
	 {3, {{ItemReward, silverScroll, 2}, {ItemReward, errandPurse, 1}}},
	 {5, {{ItemReward, goldScroll, 1}, {ItemReward, greenStoneBag, 2}, {ItemReward, silverSack, 1}}}}};

// Power isn't counted from Monday, but claims are, so these tiers open again each week: with a
// power of 60000 the player can collect the first three every time.
static const Climb strong{
	"Act15_BPGet1",
	"战斗力达到",
	"可以领取",
	[](Guest &guest) { return neighbour(guest.world, guest.account->id)->power; },
	{{5000, {{ItemReward, staminaPill, 1}, {Silver, 0, 10000}}},
	 {20000, {{ItemReward, bronzeScroll, 2}, {ItemReward, advancePill, 10}}},
	 {50000, {{ItemReward, silverScroll, 1}, {ItemReward, advancePill, 20}, {ItemReward, refiningOre, 5}}},
	 {100000, {{ItemReward, goldScroll, 1}, {ItemReward, goldChest, 1}, {ItemReward, goldKey, 1}}},
	 {200000, {{ItemReward, goldScroll, 2}, {ItemReward, purpleStoneBag, 2}}}}};

static int &claimed(Guest &guest, const Climb &climb, size_t tier)
{
	// The key is the id and the tier's index, such as "Act01_TimeGet1 0". Moving tiers in the
	// middle of a week would make old claims count for other rewards.
	return thisWeek(*guest.account)[climb.id + " " + std::to_string(tier)];
}

static State stateOf(Guest &guest, const Climb &climb, size_t tier)
{
	// Asked first, because the goal is usually still reached after the claim and would make the
	// tier claimable again.
	if (claimed(guest, climb, tier))
		return Claimed;
	return climb.reached(guest) >= climb.tiers[tier].goal ? Claimable : NotYet;
}

static void writeFew(ByteWriter &out, const Rewards &rewards)
{
	out.h(std::ssize(rewards));
	for (const Reward &reward : rewards)
		write(out, reward);
}

static Event event(int place, const Climb &climb, const std::string &title, const std::string &icon)
{
	auto page = [&climb](Guest &guest, ByteWriter &out) {
		out.s(eventsPeriod()).i(std::ssize(climb.tiers));
		for (size_t tier = 0; tier < climb.tiers.size(); tier++) {
			out.h(stateOf(guest, climb, tier));
			out.s(climb.before + std::to_string(climb.tiers[tier].goal) + climb.after);
			writeFew(out, climb.tiers[tier].rewards);
		}
	};
	auto act = [&climb](Guest &guest, int operation, ByteReader &in) {
		size_t tier = size_t(in.i());
		// A negative number becomes a huge size_t and fails the range test, which has to come
		// before stateOf uses the tier as an index.
		if (!in.ok() || operation != claim || tier >= climb.tiers.size() || stateOf(guest, climb, tier) != Claimable)
			return guest.say("现在还不能领取");
		// Marked before anything is handed over, so a repeated request finds the tier claimed.
		claimed(guest, climb, tier) = 1;
		tellEvent(guest, climb.id, ByteWriter().i(stateChanged).i(int(tier)).i(Claimed));
		handOver(guest, climb.tiers[tier].rewards);
	};
	auto waits = [&climb](Guest &guest) {
		for (size_t tier = 0; tier < climb.tiers.size(); tier++)
			if (stateOf(guest, climb, tier) == Claimable)
				return true;
		return false;
	};
	return {place, climb.id, title, icon, page, act, waits};
}

// ---- the day's recharge ----

constexpr int yuanADay = 60;
static const std::string parcelId = "Act07_FanLi1";
static const Rewards parcel = {{ItemReward, purpleStoneBag, 1},
							   {ItemReward, goldChest, 1},
							   {ItemReward, goldKey, 1},
							   {ItemReward, silverScroll, 2},
							   {ItemReward, staminaPill, 4}};

static State parcelState(Guest &guest)
{
	Account &account = *guest.account;
	if (account.today["daily recharge gift"])
		return Claimed;
	// Only what was paid since the day began counts: 30 yesterday and 30 today don't make 60.
	return yuanPaid(account).since(Clock::localDay()) >= yuanADay ? Claimable : NotYet;
}

static void writeParcel(Guest &guest, ByteWriter &out)
{
	out.s("每天0点换新礼包，当天的当天领").i(yuanADay).h(parcelState(guest));
	writeFew(out, parcel);
}

static void claimParcel(Guest &guest, int, ByteReader &)
{
	if (parcelState(guest) != Claimable)
		return guest.say("今天还没存够");
	guest.account->today["daily recharge gift"] = 1;
	tellEvent(guest, parcelId, ByteWriter().i(stateChanged).i(Claimed));
	handOver(guest, parcel);
}

// ---- thanks to the first neighbours ----

namespace {
struct FairThanks
{
	std::string title;
	Rewards rewards;
};
}
static const std::string thanksId = "Act19_FengCe1";
// A row's id is its position here, counted from 1, and accounts remember those ids. New rows
// therefore belong at the end.
static const std::vector<FairThanks> thanks = {
	{"开门前来点过灯的街坊", {{Gold, 0, 100}, {ItemReward, staminaPill, 3}}},
	{"帮着搬过货箱的街坊", {{Silver, 0, 50000}, {ItemReward, advancePill, 10}}},
	{"替早早尝过粥的街坊", {{ItemReward, silverScroll, 1}, {ItemReward, energyPill, 3}}},
};

namespace {
struct Thanked
{
	// Being in the map is what marks a row as claimed; the value isn't looked at.
	std::map<int, bool> rows;

	KEPT(Thanked, rows)
};
}
static Thanked &thanked(Guest &guest) { return guest.account->own<Thanked>("thanked"); }

static bool thanksWait(Guest &guest) { return thanked(guest).rows.size() < thanks.size(); }

static void writeThanks(Guest &guest, ByteWriter &out)
{
	out.s("谢谢您来得早").s("开门前来帮过忙的，名字都在簿子上。一人一份，领完划掉。");
	// The client is told how many rows follow, so this must equal what the loop writes. It does,
	// because thank stores only ids that exist in the list. After a claim of row 2, the count is 2
	// and rows 1 and 3 keep their ids.
	out.i(std::ssize(thanks) - std::ssize(thanked(guest).rows));
	for (int id = 1; id <= std::ssize(thanks); id++)
		if (!thanked(guest).rows.contains(id)) {
			out.i(id).s(thanks[size_t(id) - 1].title).s("");
			write(out, thanks[size_t(id) - 1].rewards);
		}
}

static void thank(Guest &guest, int, ByteReader &in)
{
	int id = in.i();
	// The range is tested before the id serves as an index, which also refuses 0 and negative
	// numbers.
	if (id < 1 || id > std::ssize(thanks) || thanked(guest).rows.contains(id))
		return guest.say("这一份已经划掉了");
	thanked(guest).rows[id] = true;
	tellEvent(guest, thanksId, ByteWriter().i(stateChanged).i(id));
	handOver(guest, thanks[size_t(id) - 1].rewards);
}

static const std::string keys = "UIRes/UIProject/UI_res/UI_button_spc/";
// Statics of one file are built from top to bottom, so the climbs, ids and paths used here have to
// stand above. The thanks pass the same test twice, for waiting and for being open, so that event
// leaves the fair once each row is claimed.
static const Events claims = {
	event(7, saved, "储蓄有礼", keys + "bt_chongzhifanli.png"),
	event(8, spent, "花钱有礼", keys + "bt_xiaofeifanli.png"),
	event(13, again, "多充多得", "things/event_packet.png"),
	event(14, strong, "战力有赏", keys + "btn_godWeapon.png"),
	{6, parcelId, "每日充值礼", keys + "gift_box2.png", writeParcel, claimParcel,
	 [](Guest &guest) { return parcelState(guest) == Claimable; }},
	{18, thanksId, "老街坊谢礼", "things/event_thanks.png", writeThanks, thank, thanksWait, thanksWait},
};
