/*
 * Runs a shop whose counter of ten random offers is kept with each account. Looking at it fills it
 * if it is empty or its time is up, then sends the offers and, in a second message, which of them
 * are bought. A refresh costs a scroll or gold and fills it early; buying marks an offer but
 * leaves it in its place. Once a second, counters that have run out are emptied for players who
 * are online, and the next look fills them again.
 */
#include "answers/Answers.h"
#include "Privileges.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/MysteryShop.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

constexpr int shelves = 10;
constexpr int64_t restockEvery = 4 * 3600;

namespace {
struct Offer
{
	int kind = 0, id = 0, count = 0;
	int currency = 0, price = 0;
	bool bought = false;

	KEPT(Offer, kind, id, count, currency, price, bought)
};

struct Counter
{
	std::vector<Offer> offers;
	int64_t restock = 0; // when everything is changed

	KEPT(Counter, offers, restock)
};
}

// The Counter belongs to the account, so changes through this reference last beyond the request.
static Counter &counterOf(const Guest &guest) { return guest.account->own<Counter>("mystery shop"); }

// ---- what comes onto the counter ----

namespace {
// Something with its worth in gold.
struct Find
{
	Reward reward;
	int worth;
};
}

// Picks evenly among the ids of all records that pass the test. At least one has to pass, since
// the draw needs an entry to land on.
template <typename Record, typename Test> static int anyId(Test fits)
{
	std::vector<int> ids;
	for (const Record &record : tables().all<Record>())
		if (fits(record))
			ids.push_back(record.id);
	return ids[size_t(randomBetween(0, int(ids.size()) - 1))];
}

static int piece(BagKind bag, int quality)
{
	return anyId<PieceCfg>([=](const PieceCfg &piece) { return piece.p_type == bag && piece.quality == quality; });
}

static Find soulStones(int quality, int count)
{
	// Worth of a single stone; whatever is neither A nor S counts as 80.
	int worth = quality == Quality_A ? 12 : quality == Quality_S ? 40 : 80;
	return {{PieceReward, piece(SoulStoneBag, quality), count}, worth * count};
}

static Find find()
{
	int few = randomBetween(1, 3);
	// Twelve equal chances: two cases sharing a body make it twice as likely, and default is
	// reached only by 12. Soul stones thus come up three times in twelve, once for each quality.
	switch (randomBetween(1, 12)) {
	case 1:
	case 2:
		return {{ItemReward, advancePill, 10 * few}, 10 * few};
	case 3:
	case 4:
		return {{ItemReward, randomBetween(0, 1) == 0 ? amuletEssence : ringEssence, 10 * few}, 10 * few};
	case 5:
		return {{ItemReward, trainingBook, 5 * few}, 10 * few};
	case 6:
		return {{ItemReward, bronzeScroll, few}, 15 * few};
	case 7:
		return {{ItemReward, silverScroll, 1}, silverDrawPrice};
	case 8:
		return {{PieceReward, piece(GearPieceBag, Quality_S), few}, 15 * few};
	case 9:
		return {{PieceReward, piece(TreasurePieceBag, Quality_A), few}, 20 * few};
	case 10:
		return soulStones(Quality_S, few);
	case 11:
		return soulStones(Quality_SS, 1);
	default:
		return soulStones(Quality_A, few);
	}
}

// Most has its price in magatama, some in gold or silver.
static Offer offer(const Account &account)
{
	auto [reward, worth] = find();
	static constexpr int currencies[] = {Magatama, Gold, Silver};
	// The last two weights have to stay zero, as currencies has only three entries.
	int currency = currencies[drawn({70, 15, 15, 0, 0})];
	int silver = bankSilver(account.level) / 10; // for a gold coin
	// Worth is in gold, so a find worth 30 costs 120 magatama, 30 gold, or 30 times the silver for
	// one coin, which depends on the player's level at the time of filling.
	int price = worth * (currency == Magatama ? 4 : currency == Gold ? 1 : silver);
	return {reward.kind, reward.id, reward.count, currency, price};
}

static void fill(const Account &account, Counter &counter)
{
	counter.offers.clear();
	while (std::ssize(counter.offers) < shelves)
		counter.offers.push_back(offer(account));
}

// ---- selling ----

// The VIP level limits those for gold.
static int refreshesLeft(Account &account)
{
	int forGold = privilege(account.vipLevel, "每天可用金币刷新阿岚商店") - account.today["counter refreshed"];
	// The gold part is held at zero before the scrolls are added, so an overdrawn allowance can't
	// eat into them: allowance 2, used 3 and four scrolls still give 4.
	return std::max(0, forGold) + account.held(ItemReward, newGoodsScroll);
}

static void tellBought(Guest &guest)
{
	const Counter &counter = counterOf(guest);
	ByteWriter body;
	body.i(std::ssize(counter.offers));
	// One flag for each offer in the order that showCounter sends them, since no id goes along.
	for (const Offer &offer : counter.offers)
		body.b(offer.bought);
	guest.tell(REC_TEVANI, S_MYSTERYSHOP_STATE_UPDATE, body);
}

static void showCounter(Guest &guest)
{
	Counter &counter = counterOf(guest);
	int64_t now = Clock::wallSeconds();
	if (counter.offers.empty() || now >= counter.restock) {
		fill(*guest.account, counter);
		// Rounds up to the next multiple of four hours, the same moment for every account: at
		// 50000 it gives (3 + 1) * 14400 = 57600, so 7600 seconds are left.
		counter.restock = (now / restockEvery + 1) * restockEvery;
	}
	ByteWriter body;
	body.i(std::ssize(counter.offers));
	for (const Offer &offer : counter.offers)
		body.i(offer.id).i(offer.kind).i(offer.price).i(offer.currency).i(offer.count);
	body.i(counter.restock - now)
		.i(guest.account->held(ItemReward, newGoodsScroll) > 0 ? 0 : goldForNewGoods)
		.i(refreshesLeft(*guest.account));
	guest.tell(REC_TEVANI, S_MYSTERYSHOP_SEND_FORM, body);
	tellBought(guest);
}

static void refresh(Guest &guest, int)
{
	Account &account = *guest.account;
	if (refreshesLeft(account) == 0)
		return guest.say("今天换得够勤了，明天再来看看");
	// A scroll goes first and doesn't count against the day. Without one, the check above has
	// already made sure that a refresh for gold is left.
	if (!account.pay({{ItemReward, newGoodsScroll, 1}})) {
		if (!guest.pay({{Gold, 0, goldForNewGoods}}))
			return;
		account.today["counter refreshed"]++;
	}
	// The restock time stays as it was, so goods from a refresh are still changed at the usual
	// hour.
	fill(account, counterOf(guest));
	showCounter(guest);
}

static void buy(Guest &guest, int place)
{
	std::vector<Offer> &offers = counterOf(guest).offers;
	// Places count from 0, and the range is checked before the offer is read. A counter just
	// emptied by the restocking refuses every place.
	if (place < 0 || place >= std::ssize(offers) || offers[size_t(place)].bought)
		return guest.say("这件已经有主了");
	Offer &chosen = offers[size_t(place)];
	if (!guest.pay({{chosen.currency, 0, chosen.price}}))
		return;
	chosen.bought = true;
	guest.account->today["bought at the counter"]++;
	guest.account->grant({{chosen.kind, chosen.id, chosen.count}});
	guest.say("这件归您了，阿岚给您包好");
	tellBought(guest);
}

static const Answers mysteryShop = {
	{SEND_TEVANI, C_MYSTERYSHOP_REQ_FORM, [](Guest &guest, int) { showCounter(guest); }},
	{SEND_TEVANI, C_MYSTERYSHOP_CLICK_UPDATE, refresh},
	{SEND_TEVANI, C_MYSTERYSHOP_CLICK_BUY, buy},
};

// Those who stand at the counter when it is changed see it.
static const EverySecond restocking{[](World &world) {
	for (auto &[id, guest] : world.online)
		if (Counter &counter = counterOf(*guest); !counter.offers.empty() && Clock::wallSeconds() >= counter.restock) {
			// Being empty also keeps the message from going out again each second, until
			// showCounter fills the counter and sets a new time.
			counter.offers.clear();
			guest->tell(REC_TEVANI, S_MYSTERYSHOP_TIMEUPDATE);
		}
}};
