/*
 * Handles what a family offers its members each day: bows to somebody of a higher level, and a
 * shop that takes family coins. A bow pays the one who bows at once and raises a count in the
 * other's account, which collectThanks later turns into silver. The first call of showThanks in a
 * day adds bows from members of lower level to the same count. Daily limits are counters in
 * account.today, and the shop's list is built anew for each request.
 */
#include "answers/Answers.h"
#include "answers/Family.h"
#include "Neighbour.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Family.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// What a family has to give every day: thanks for a bow, and goods for its coins.

// ---- worship ----

namespace {
struct WorshippedBy
{
	int times = 0; // since it was last collected

	KEPT(WorshippedBy, times)
};
}

// Once a day those of the family come who look up to him.
static void letPeopleWorship(Guest &guest, const Family &family)
{
	Account &account = *guest.account;
	// The counter is raised even as it's tested: the first call finds 0 and goes on, later ones
	// leave here.
	if (account.today["family came to worship"]++ > 0)
		return;
	// Each member of a strictly lower level adds one bow, so five of them add 5; members without a
	// Person entry are skipped.
	for (const Family::Member &member : family.members)
		if (const Person *person = guest.world.person(member.player); person && person->level < account.level)
			account.own<WorshippedBy>("worshipped").times++;
}

void devserver::showThanks(Guest &guest, const Family &family)
{
	// Comes first so that today's visitors are in the number shown. Showing doesn't clear it; that
	// is left to collectThanks.
	letPeopleWorship(guest, family);
	if (int times = guest.account->own<WorshippedBy>("worshipped").times; times > 0)
		guest.tell(REC_FAMILY, S_GUILD_WORSHIP_Re_View, ByteWriter().i(times).i(times * silverForWorshipped));
}

static void showWorships(Guest &guest)
{
	if (familyWhere(guest))
		guest.tell(REC_FAMILY, S_GUILD_WORSHIP_View,
				   ByteWriter().i(worshipsPerDay - guest.account->today["worships"]).i(worshipsPerDay));
}

// Somebody of a higher level in the family, each as likely.
static std::optional<Neighbour> lookedUpTo(World &world, const Family &family, const Account &account)
{
	// Only strictly higher levels count, which also keeps the player from being chosen himself.
	std::vector<Neighbour> higher;
	for (const Family::Member &member : family.members)
		if (auto who = neighbour(world, member.player); who && who->level > account.level)
			higher.push_back(*who);
	if (higher.empty())
		return {};
	return higher[size_t(randomBetween(0, int(higher.size()) - 1))];
}

static void worship(Guest &guest, int way)
{
	Account &account = *guest.account;
	Family *family = familyWhere(guest);
	if (!family)
		return;
	// way comes from the request and is used as an index below, so its range is tested first.
	if (way < 0 || way >= std::ssize(worships))
		return guest.say("没有这样拜的");
	if (account.today["worships"] >= worshipsPerDay)
		return guest.say("今天拜够了，腰也要歇歇");
	// Chosen before paying: whoever has nobody to look up to keeps his silver and gold.
	auto whom = lookedUpTo(guest.world, *family, account);
	if (!whom)
		return guest.say("家里数您等级最高，对着镜子拜吧");
	const Worship &chosen = worships[way];
	if (!guest.pay({{Silver, 0, chosen.silver}, {Gold, 0, chosen.gold}}))
		return;
	account.today["worships"]++;
	account.grant({{FamilyCoins, 0, chosen.coins}, {Stamina, 0, chosen.stamina}, {Honour, 0, chosen.honour}});
	// If no account is found for him, his count is left out, but the bow is still paid, rewarded
	// and written down.
	if (auto other = accountOf(guest.world, whom->id))
		other->own<WorshippedBy>("worshipped").times++;
	family->write(logName(guest.world, account.id) + "拜了" + logName(guest.world, whom->id) +
				  "，两个人都有点不好意思。");
	showWorships(guest);
	guest.say("礼数到了，「" + whom->name + "」笑得合不拢嘴");
}

static void collectThanks(Guest &guest)
{
	// Read and set to 0 in one step, before anything is granted, so the same bows can't be
	// collected twice.
	int times = std::exchange(guest.account->own<WorshippedBy>("worshipped").times, 0);
	if (times == 0)
		return guest.say("心意都领过了");
	Rewards silver = {{Silver, 0, times * silverForWorshipped}};
	guest.account->grant(silver);
	tellRewards(guest, "街坊的心意", "您得到了：", silver);
}

// ---- the shop ----

namespace {
struct Good
{
	// The id also names the daily counter, so it must be unique; giving it to other goods would
	// pass on what was bought of the old ones that day.
	int id, level; // of the family
	Reward goods;
	int price, perDay; // below 0: as many as one likes
};
}

// Another partner's soul stones every day.
static int soulStoneOfTheDay(int quality)
{
	std::vector<int> stones;
	for (const PieceCfg &piece : tables().all<PieceCfg>())
		if (piece.p_type == SoulStoneBag && piece.quality == quality)
			stones.push_back(piece.id);
	// The day's number picks the stone, the same for everybody: with 7 stones, day 20000 gives
	// index 1, the next day index 2. Without any stone it's 0.
	return stones.empty() ? 0 : stones[size_t(Clock::localDay()) % stones.size()];
}

static std::vector<Good> goods()
{
	// Not kept between calls, because three of the goods change with the day.
	return {
		{1, 1, {ItemReward, advancePill, 5}, 50, 10},
		{2, 1, {ItemReward, amuletEssence, 10}, 100, 5},
		{3, 1, {ItemReward, ringEssence, 10}, 100, 5},
		{4, 1, {ItemReward, trainingBook, 5}, 100, -1},
		{5, 2, {PieceReward, soulStoneOfTheDay(Quality_A), 1}, 120, 5},
		{6, 3, {ItemReward, bronzeScroll, 1}, 150, 3},
		{7, 4, {ItemReward, staminaPill, 1}, 300, 1},
		{8, 4, {ItemReward, energyPill, 1}, 300, 1},
		{9, 6, {PieceReward, soulStoneOfTheDay(Quality_S), 1}, 400, 3},
		{10, 9, {PieceReward, soulStoneOfTheDay(Quality_SS), 1}, 800, 1},
	};
}

static int &boughtToday(Account &account, const Good &good)
{
	return account.today["family good " + std::to_string(good.id)];
}

static int leftToday(Account &account, const Good &good)
{
	// -1 means no limit, for the client as well as for buy. With 5 a day and 2 bought, 3 are left.
	return good.perDay < 0 ? -1 : good.perDay - boughtToday(account, good);
}

static void showShop(Guest &guest)
{
	Account &account = *guest.account;
	Family *family = familyWhere(guest);
	if (!family)
		return;
	ByteWriter body;
	std::vector<Good> all = goods();
	body.i(account.familyCoins).i(Clock::nextMidnight() - Clock::wallSeconds()).i(std::ssize(all));
	for (const Good &good : all) {
		// 0 if the family may buy it, else the level that it still has to reach.
		body.i(good.id).i(family->level < good.level ? good.level : 0);
		write(body, good.goods).i(good.price).i(leftToday(account, good));
		body.i(account.held(good.goods.kind, good.goods.id));
	}
	guest.tell(REC_FAMILY, S_GUILD_LIST, body);
}

static void buy(Guest &guest, int id, int count)
{
	Account &account = *guest.account;
	Family *family = familyWhere(guest);
	if (!family)
		return;
	std::vector<Good> all = goods();
	auto good = std::ranges::find(all, id, &Good::id);
	// At most 99 at once, which also keeps the products below small: the dearest good comes to
	// 79200 coins.
	if (good == all.end() || count < 1 || count > 99)
		return guest.say("没有这样的货");
	if (family->level < good->level)
		return guest.say("家族" + std::to_string(good->level) + "级可兑换");
	// A negative rest means no limit and passes for any count.
	if (int left = leftToday(account, *good); left >= 0 && count > left)
		return guest.say("今天换完了，明早补货");
	// The last thing that can fail; only then are the counter raised and the goods granted. Three
	// of the first good cost 150 coins and bring 15 pills.
	if (!guest.pay({{FamilyCoins, 0, good->price * count}}))
		return;
	boughtToday(account, *good) += count;
	account.grant({{good->goods.kind, good->goods.id, good->goods.count * count}});
	// Sends the whole list again, so that coins, rest and holdings are up to date.
	showShop(guest);
	guest.say("兑换成功");
}

static const Answers gifts = {
	{SEND_FAMILY, C_GUILD_WORSHIP_View, showWorships},
	{SEND_FAMILY, C_GUILD_WORSHIP, worship},
	{SEND_FAMILY, C_GUILD_WORSHIP_Re, collectThanks},
	{SEND_FAMILY, C_GUILD_LIST, showShop},
	{SEND_FAMILY, C_GUILD_BUYITEMS, buy},
};
