/*
 * Four recharge events: a growth fund that returns gold by level, the gift for a first recharge, a
 * month card with a daily claim, and a rebate of three times the gold bought in an event week. The
 * table at the end ties an id and a title to the function that writes the event's page and, where
 * there is one, to a request handler and to checks on the account. What a player has bought or
 * claimed is kept in his account. The rebate is settled outside requests, at login or by a check
 * every second.
 */
#include "Awards.h"
#include "Events.h"
#include "EverySecond.h"
#include "Ledger.h"
#include "News.h"

#include "platform/base/Clock.h"

using namespace devserver;

// ---- the growth fund ----

constexpr int fundVip = 4;
static const std::string fundId = "Act04_Fund1";
static const struct
{
	int level, gold;
} returns[] = {{20, 300}, {30, 500}, {40, 688}, {50, 800}, {60, 900}, {70, 850}, {80, 850}};

namespace {
struct GrowthFund
{
	bool bought = false;
	std::map<int, bool> claimed; // by level

	KEPT(GrowthFund, bought, claimed)
};
}
static GrowthFund &fund(Guest &guest) { return guest.account->own<GrowthFund>("growth fund"); }

// The page, the claim and the waiting check share this rule, so a change here reaches them
// together.
static bool pays(Guest &guest, int level)
{
	return fund(guest).bought && guest.account->level >= level && !fund(guest).claimed.contains(level);
}

static void writeFund(Guest &guest, ByteWriter &out)
{
	out.i(fund(guest).bought ? 0 : goldForFund).i(0).i(std::ssize(returns));
	for (auto [level, gold] : returns) {
		// -1 means claimed, 1 can be claimed now, 0 not yet: the truth value of pays becomes the
		// number.
		int state = fund(guest).claimed.contains(level) ? -1 : pays(guest, level);
		out.i(level).i(level).i(Gold).i(gold).i(state);
	}
}

static void buyFund(Guest &guest)
{
	if (fund(guest).bought)
		return guest.say("成长基金只能买一次");
	if (guest.account->vipLevel < fundVip)
		return guest.say("VIP" + std::to_string(fundVip) + "及以上玩家可购买");
	if (!guest.pay({{Gold, 0, goldForFund}}))
		return;
	fund(guest).bought = true;
	tellEventWhole(guest, fundId);
}

static void claimReturn(Guest &guest, int wanted)
{
	// The level comes from the client, so it is looked up in the table; one that isn't listed
	// there ends in the refusal below.
	for (auto [level, gold] : returns)
		if (level == wanted && pays(guest, level)) {
			// Marked before the page is told, so that the page goes out with this level at -1.
			fund(guest).claimed[level] = true;
			tellEventWhole(guest, fundId);
			return handOver(guest, {{Gold, 0, gold}});
		}
	guest.say("现在还不能领取");
}

static void useFund(Guest &guest, int operation, ByteReader &in)
{
	constexpr int claim = 5, buy = 6;
	if (operation == buy)
		buyFund(guest);
	else if (operation == claim)
		claimReturn(guest, in.i());
	else
		guest.say("请求有误");
}

static bool fundWaits(Guest &guest)
{
	return std::ranges::any_of(returns, [&](auto &each) { return pays(guest, each.level); });
}

// ---- the first recharge ----

static void writeFirstRecharge(Guest &, ByteWriter &out)
{
	out.i(0);
	write(out, firstRechargeGift());
}

static bool neverRecharged(Guest &guest) { return recharges(*guest.account).days.empty(); }

// ---- the month card ----

static const std::string cardId = "Act06_YueKa3";

static bool cardWaits(Guest &guest)
{
	return monthCard(*guest.account).daysLeft() > 0 && !guest.account->today["month card"];
}

static void writeCard(Guest &guest, ByteWriter &out)
{
	int left = monthCard(*guest.account).daysLeft(), giftDays = monthCardGiftDays(*guest.account);
	out.i(left == 0).i(left > 0).i(left).i(cardWaits(guest)).i(monthCardProduct).i(giftDays);
	// giftDays has just been sent, so a negative number there announces that no gift list follows.
	if (giftDays >= 0)
		write(out, monthCardGift());
	write(out, monthCardPay());
}

static void claimDaily(Guest &guest, int, ByteReader &)
{
	constexpr int claimed = 147;
	if (!cardWaits(guest))
		return guest.say("现在还不能领取");
	guest.account->today["month card"] = 1;
	tellEvent(guest, cardId, ByteWriter().i(claimed).i(monthCard(*guest.account).daysLeft()).i(1));
	handOver(guest, monthCardPay());
}

// ---- three for one ----

static void writeRebate(Guest &guest, ByteWriter &out)
{
	out.s("存一枚，还三枚").s("活动期间充值的金币，结束后按三倍送到您的领奖处。").s("金掌柜说，就这一回");
	out.i(yuanPaid(*guest.account).since(eventsBegan()))
		.i(3 * int64_t(goldBought(*guest.account).since(eventsBegan())));
}

namespace {
struct Rebate
{
	int64_t week = 0; // up to which everything came back
	bool paid = false;

	KEPT(Rebate, week, paid)
};
}

static Rebate &rebateOf(Guest &guest) { return guest.account->own<Rebate>("rebate"); }

// The gold of an earlier week that is still to come back threefold.
static int owed(Guest &guest)
{
	// With week 100 remembered and a new one begun on day 107, 500 gold bought since day 100 and
	// 200 of it since day 107 leave 300 owed. Within the same week both sums are equal and the
	// result is 0. An account that has no week yet, or was paid once, is owed nothing.
	const auto &[week, paid] = rebateOf(guest);
	const Ledger &bought = goldBought(*guest.account);
	return week == 0 || paid ? 0 : bought.since(week) - bought.since(eventsBegan());
}

// What was promised comes when the player is there again after the event.
static void payRebate(Guest &guest)
{
	Account &account = *guest.account;
	int bought = owed(guest);
	// This comes after owed, which would find no difference once the week has moved on. It is set
	// even when nothing is owed, so that the next week is measured from here.
	rebateOf(guest).week = eventsBegan();
	if (bought > 0) {
		// Set only when gold was bought: a week without a purchase doesn't use up the one rebate.
		// 300 gold comes back as 900.
		rebateOf(guest).paid = true;
		keepAward(account, "三倍返还", "上周您存了" + std::to_string(bought) + "枚金币，金掌柜说话算话，还您三倍。",
				  {{Gold, 0, 3 * bought}});
		tellChanges(guest);
	}
}
static const AtLogin rebate(payRebate);

// Who plays on past its end has it at once.
static const EverySecond eventsEnd{[](World &world) {
	// Week 0 is a player whom payRebate hasn't seen yet. For the others payRebate sets the current
	// week, so the condition holds for one second per change of week and not again.
	for (auto &[id, guest] : world.online)
		if (int64_t week = rebateOf(*guest).week; week != 0 && week != eventsBegan())
			payRebate(*guest);
}};

// It is promised for one week in which he buys, and no more.
static bool rebateIsOn(Guest &guest) { return !rebateOf(guest).paid && owed(guest) == 0; }

static const std::string keys = "UIRes/UIProject/UI_res/UI_button_spc/";
static const Events recharging = {
	{1, "Act05_FirstCharge2", "首充礼包", keys + "bt_shouchonglibao.png", writeFirstRecharge, {}, {}, neverRecharged},
	{2, cardId, "月卡", keys + "bt_zhouyueka.png", writeCard, claimDaily, cardWaits},
	{5, fundId, "成长基金", "things/event_fund.png", writeFund, useFund, fundWaits},
	{15, "Act16_ThreeFanLi1", "三倍返还", "things/event_triple.png", writeRebate, {}, {}, rebateIsOn},
};
