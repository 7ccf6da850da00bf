/*
 * Supplies the everyday events of the fair: a dish at noon and in the evening, a sign-in, a
 * treasure hunt, and two pages that are only to be read. The first three work on counters in the
 * account, which belong to the day except for the sign-in's progress, which belongs to the week.
 * An action checks its counters, takes payment where there is a price, changes the counters, and
 * only then sends news and hands over rewards. Beside the requests, a task run every second
 * refreshes the fair for everyone online when a meal begins or ends or the day changes.
 */
#include "Economy.h"
#include "Events.h"
#include "News.h"

#include "answers/Answers.h"
#include "answers/Tower.h"
#include "Game/tables/ItemIds.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the dishes of the day ----

static const std::string dishId = "Act03_SweetsTime1";
// Dishes are numbered from 1 to 12, and the last of them gives twice the stamina.
constexpr int dishes = 12, special = 12;

// "noon" or "evening"; "" between the meals.
static std::string meal()
{
	int hour = Clock::localHour();
	// Noon lasts from 12:00 to 13:59 and evening from 18:00 to 19:59. The words also become part
	// of the counters' keys, so each meal is eaten once.
	return hour == 12 || hour == 13 ? "noon" : hour == 18 || hour == 19 ? "evening" : "";
}

// Another one at every meal; 0 when there is nothing on the plate.
static int dish(Guest &guest)
{
	if (meal().empty() || guest.account->today["dish at " + meal()])
		return 0;
	// Moves on by two dishes a day, one for each meal. Day 5 serves 10 % 12 + 1 = 11 at noon and
	// 12 in the evening, and day 6 begins again with 1. The special dish thus comes every sixth
	// day, in the evening.
	return int((2 * Clock::localDay() + (meal() == "evening")) % dishes) + 1;
}

static void eat(Guest &guest, int, ByteReader &)
{
	constexpr int eaten = 91;
	// Must be read before the meal is marked as eaten, since dish gives 0 from then on.
	int served = dish(guest);
	if (served == 0)
		return guest.say("锅洗干净了，下一锅还没下料");
	guest.account->today["dish at " + meal()] = 1;
	tellEvent(guest, dishId, ByteWriter().i(eaten));
	handOver(guest, {{Stamina, 0, served == special ? 2 * staminaOfADish : staminaOfADish}}, "吃饱了");
}

// Who plays when a meal begins or ends, or a new day, sees it.
static std::pair<int64_t, std::string> hour() { return {Clock::localDay(), meal()}; }
// told keeps the day and meal of the last run, hence the mutable. The pair changes at 12, 14, 18
// and 20 o'clock and at midnight, when the meal is "" before and after and only the day differs.
static const EverySecond hours{[told = hour()](World &world) mutable {
	if (std::exchange(told, hour()) == hour())
		return;
	for (auto &[id, guest] : world.online)
		tellFair(*guest);
}};

// ---- signing in ----

static const std::string signId = "Act10_SignGet1";
// Five tokens and a few chests bring an S partner.
static const std::vector<Rewards> days = {
	{{Gold, 0, 20}, {ItemReward, staminaPill, 1}, {ItemReward, exchangeToken, 1}},
	{{Gold, 0, 20}, {ItemReward, advancePill, 5}, {ItemReward, exchangeToken, 1}},
	{{Gold, 0, 20}, {ItemReward, bronzeScroll, 2}, {Silver, 0, 20000}},
	{{Gold, 0, 20}, {ItemReward, refiningOre, 5}, {ItemReward, energyPill, 1}},
	{{Gold, 0, 20}, {ItemReward, silverChest, 1}, {ItemReward, silverKey, 1}},
	{{Gold, 0, 20}, {ItemReward, advancePill, 15}, {ItemReward, exchangeToken, 3}},
	{{Gold, 0, 50}, {ItemReward, silverScroll, 1}, {ItemReward, goldChest, 1}, {ItemReward, goldKey, 1}},
};

// Lies among the weekly counters, so the row of seven begins anew on Monday.
static int &signedDays(Guest &guest) { return thisWeek(*guest.account)[signId]; }
static bool canSign(Guest &guest) { return !guest.account->today["signed in"] && signedDays(guest) < std::ssize(days); }

static void writeDays(Guest &guest, ByteWriter &out)
{
	// Sent as the numbers 0 to 2, which run the other way round than State does for the claims.
	enum
	{
		claimed,
		claimable,
		notYet
	};
	out.s("粥天天有，礼天天厚").s("一天签一回，漏了的不补，早早记性很好。").i(std::ssize(days));
	for (int day = 0; day < std::ssize(days); day++) {
		int done = signedDays(guest);
		// The days are counted by signings and not by weekday. After two of them, with today's
		// still open, days 1 and 2 are claimed, 3 is claimable and 4 to 7 are not yet. Whoever
		// starts on Wednesday can reach day 5 at most.
		out.i(day + 1).i(day < done ? claimed : day == done && canSign(guest) ? claimable : notYet);
		write(out, days[size_t(day)]);
	}
}

static void signIn(Guest &guest, int, ByteReader &in)
{
	int day = in.i();
	// Only the next day in the row is accepted. As canSign keeps the count below 7, day lies
	// between 1 and 7 and fits as an index further down.
	if (!canSign(guest) || day != signedDays(guest) + 1)
		return guest.say("一天签一回，明天再来");
	guest.account->today["signed in"] = 1;
	signedDays(guest)++;
	tellEventWhole(guest, signId);
	handOver(guest, days[size_t(day) - 1]);
}

// ---- the treasure hunt ----

static const std::string huntId = "Act11_Shoguntrea1";
constexpr int freeDigs = 1, digsADay = 20, digsPerVip = 5;

namespace {
struct Find
{
	int rarity; // 1 to 3
	Reward reward;
	int chance; // in a thousand
};
}
static const std::vector<Find> finds = {
	{3, {ItemReward, goldInvitation, 1}, 2}, {3, {ItemReward, goldStoneBag, 1}, 5},
	{3, {ItemReward, goldScroll, 1}, 8},	 {3, {ItemReward, shipownersPurse, 1}, 8},
	{3, {ItemReward, basketOfEggs, 1}, 7},	 {2, {ItemReward, goldChest, 1}, 40},
	{2, {ItemReward, goldKey, 1}, 40},		 {2, {ItemReward, purpleStoneBag, 1}, 20},
	{2, {ItemReward, silverScroll, 1}, 30},	 {2, {ItemReward, errandPurse, 1}, 30},
	{2, {ItemReward, essenceCase, 1}, 40},	 {2, {ItemReward, velvetBag, 1}, 20},
	{1, {ItemReward, advancePill, 10}, 150}, {1, {ItemReward, bronzeScroll, 2}, 120},
	{1, {ItemReward, refiningOre, 5}, 120},	 {1, {ItemReward, silverChest, 1}, 80},
	{1, {ItemReward, silverKey, 1}, 80},	 {1, {ItemReward, staminaPill, 1}, 60},
	{1, {ItemReward, energyPill, 1}, 60},	 {1, {ItemReward, amuletEssence, 5}, 40},
	{1, {ItemReward, ringEssence, 5}, 40},	 {1, {ItemReward, sweepScroll, 5}, 40},
	{1, {ItemReward, sandpaper, 1}, 20},
};

static int digsLeft(Guest &guest)
{
	// With VIP level 3 that is 20 + 15 = 35 digs a day; the free one counts among them.
	return digsADay + digsPerVip * guest.account->vipLevel - guest.account->today["digs"];
}
static int freeLeft(Guest &guest) { return std::max(0, freeDigs - guest.account->today["free digs"]); }

static void writeHunt(Guest &guest, ByteWriter &out)
{
	out.s(eventsPeriod()).i(digsLeft(guest)).i(goldToDig).i(goldForTenDigs).i(freeLeft(guest));
	out.s("退潮以后挖一铲，挖出什么算什么，头一铲不收钱。\n探索有几率获得：[c "
		  "0xff00ff]金灯约帖、金光魂石袋、金组召唤卷轴[c 0xffffff]、"
		  "[c 0x00ffff]金宝箱、金钥匙、紫光魂石袋[c 0xffffff]等超值宝物");
}

static Reward found()
{
	// The draw runs over the sum of all chances, 1060 as listed, so the table can change without a
	// fixed total. Each find takes its chance off the number drawn: 1 and 2 give the first find, 3
	// to 7 the second, as 3 - 2 = 1 and 1 - 5 is below zero.
	int all = 0;
	for (const Find &each : finds)
		all += each.chance;
	int left = randomBetween(1, all);
	for (const Find &each : finds)
		if ((left -= each.chance) <= 0)
			return each.reward;
	// A draw within the sum has ended in the loop already; this only gives the last path a value.
	return finds.back().reward;
}

static void dig(Guest &guest, int times)
{
	if (times != 1 && times != 10)
		return guest.say("请求有误");
	// Ten digs are refused as a whole when fewer are left, not cut short: with 4 left, the player
	// is told to dig one at a time.
	if (int left = digsLeft(guest); times > left)
		return guest.say(left > 0 ? "今天只剩" + std::to_string(left) + "铲，一铲一铲挖吧" : "铲子钝了，明天再挖");
	// The free dig is for single digs. Ten at once cost their full price even while it is unused.
	if (times == 1 && freeLeft(guest) > 0)
		guest.account->today["free digs"]++;
	else if (!guest.pay({{Gold, 0, times == 1 ? goldToDig : goldForTenDigs}}))
		return;
	guest.account->today["digs"] += times;
	Rewards rewards;
	// Each dig draws by itself, so ten of them may bring the same find more than once.
	for (int n = 0; n < times; n++)
		rewards.push_back(found());
	// Follows the counting, so that the page shows the digs and the free dig that are left now.
	tellEventAnew(guest, huntId);
	handOver(guest, summed(rewards), "挖到宝了");
}

static void hunt(Guest &guest, int operation, ByteReader &in)
{
	constexpr int digging = 1, looking = 2, pool = 149;
	if (operation == digging)
		return dig(guest, in.i());
	if (operation != looking)
		return guest.say("请求有误");
	ByteWriter prizes;
	// The prizes go out with rarity, kind and id only; amounts and chances aren't sent.
	prizes.i(pool).i(std::ssize(finds));
	for (const Find &each : finds)
		prizes.i(each.rarity).i(each.reward.kind).i(each.reward.id);
	tellEvent(guest, huntId, prizes);
}

// ---- to be looked at ----

// Three costumes on the steps, the last one in front.
static void writeCostumes(Guest &, ByteWriter &out)
{
	static const struct
	{
		const char *figure;
		int x, y, z, percent;
	} models[] = {{"body_sz_13104_0", 130, 60, 0, 100},
				  {"body_sz_13117_0", 510, 60, 0, 100},
				  {"body_sz_13100_0", 320, 20, 1, 118}};
	out.s("裴针的新衣裳挂出来了").s("针脚密，袖子长一寸。伙伴穿上它，上场时底子更厚，回家时也更好认。");
	out.i(std::ssize(models));
	for (const auto &[figure, x, y, z, percent] : models)
		out.s("").s(figure).i(x).i(y).i(z).i(percent);
}

static void writeNovelties(Guest &, ByteWriter &out)
{
	// Built at the first call. The finds are picked by position, here the gold invitation, the
	// gold scroll and the gold chest, so reordering that table changes what this page announces.
	static const struct
	{
		const char *place;
		Rewards rewards;
	} places[] = {
		{"街口祈福：每周头一回点亮四块福牌", fourPlaquesGift()},
		{"星砂滩探宝：挖一铲有机会得", {finds[0].reward, finds[2].reward, finds[5].reward}},
		{"观星塔：每新上五层可获得", {{Gold, 0, goldOfTowerChest}}},
	};
	out.s("街上添了新去处").s("活动期间到这几处走走，每处都备了礼，去晚了也不收回。").s(eventsPeriod());
	out.i(std::ssize(places));
	for (const auto &[place, rewards] : places) {
		out.s(place).h(std::ssize(rewards));
		for (const Reward &reward : rewards)
			write(out, reward);
	}
}

static const std::string keys = "UIRes/UIProject/UI_res/UI_button_spc/";
// The page of the dish is a single number, 0 for an empty plate. The last two events bring no
// action, so a request to take part in them is turned down.
static const Events fair = {
	{3, dishId, "甜品时间", keys + "chiji.png", [](Guest &guest, ByteWriter &out) { out.i(dish(guest)); }, eat,
	 [](Guest &guest) { return dish(guest) > 0; }},
	{4, signId, "天天签到", "things/event_porridge.png", writeDays, signIn, canSign},
	{11, huntId, "星砂滩探宝", "things/event_beach.png", writeHunt, hunt,
	 [](Guest &guest) { return freeLeft(guest) > 0; }},
	{16, "Act13_Fashion1", "裴针新衣", "things/event_coat.png", writeCostumes},
	{19, "Act17_Show1", "新鲜玩法", "things/event_news.png", writeNovelties},
};
