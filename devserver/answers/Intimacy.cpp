/*
 * Runs the inn, where a player's better partners grow closer to him by being served dishes.
 * Partners enter the account's closeness map when introduced, at login or within a second of being
 * won while online, and one of them sits at the table. Serving turns dishes into points and points
 * into levels for whoever is seated. The client gets the list of levels for newcomers and the full
 * state of the seated partner after each change.
 */
#include "answers/Answers.h"
#include "Strength.h"

#include "Game/tables/Rules.h"
#include "message/ids/Favor.h"

#include <algorithm>

using namespace devserver;

// Who sits at the inn's table.
struct InnTable
{
	// The record id of the partner, not of a single card; 0 while nobody sits there.
	int partner = 0;

	KEPT(InnTable, partner)
};

static int &seated(Guest &guest) { return guest.account->own<InnTable>("inn table").partner; }

// ---- what the client is told ----

static void tellSeated(Guest &guest)
{
	const CardCfg &card = recordOrEmpty<CardCfg>(seated(guest));
	// The brackets would add an entry for an unknown partner, so callers make sure first that
	// somebody is seated.
	const Closeness &now = guest.account->closeness[card.id];
	ByteWriter body;
	body.i(card.id).i(now.level).i(now.points).i(closest + 1);
	body.i(0).i(0).i(0); // nothing comes with the first acquaintance
	for (int level = 1; level <= closest; level++) {
		AttributeValue gift = giftOfCloseness(card, level);
		body.i(level).i(gift.attribute).i(gift.value);
	}
	guest.tell(REC_FAVOR, S_FAVOR_INFO, body);
}

static void tellLevels(Guest &guest, const std::vector<int> &partners)
{
	ByteWriter body;
	body.i(std::ssize(partners));
	for (int partner : partners)
		body.i(partner).i(guest.account->closeness[partner].level);
	guest.tell(REC_FAVOR, S_FAVOR_LIST, body);
}

// ---- who comes to the inn ----

// The partners of the three best grades who haven't been introduced yet.
static std::vector<int> introduce(Account &account)
{
	std::vector<int> newcomers;
	// try_emplace succeeds only for a partner without an entry, so a second card of the same
	// partner isn't announced again and his closeness stays as it is.
	for (const Card &card : account.cards)
		if (recordOrEmpty<CardCfg>(card.dataId).quality >= Quality_A &&
			account.closeness.try_emplace(card.dataId).second)
			newcomers.push_back(card.dataId);
	return newcomers;
}

// The first partner of the line-up sits down by himself.
static void offerSeat(Guest &guest)
{
	Account &account = *guest.account;
	if (seated(guest) || account.closeness.empty())
		return;
	// A leader of a lower grade has no entry in closeness; the first partner in the map takes the
	// seat then.
	const Card *leader = account.cardAt(0);
	seated(guest) =
		leader && account.closeness.contains(leader->dataId) ? leader->dataId : account.closeness.begin()->first;
	tellSeated(guest);
}

static const AtLogin inn([](Guest &guest) {
	introduce(*guest.account);
	std::vector<int> all;
	for (const auto &[partner, closeness] : guest.account->closeness)
		all.push_back(partner);
	// The levels go out before the seat. An occupied seat is told here, an empty one by offerSeat
	// once it is filled, so the client hears of it once.
	tellLevels(guest, all);
	if (seated(guest))
		tellSeated(guest);
	offerSeat(guest);
});

static const EverySecond newcomers([](World &world) {
	for (auto [id, guest] : world.online)
		if (std::vector<int> introduced = introduce(*guest->account); !introduced.empty()) {
			tellLevels(*guest, introduced);
			offerSeat(*guest);
		}
});

static void invite(Guest &guest, int partner)
{
	if (!guest.account->closeness.contains(partner))
		return guest.say("这位伙伴还没来过小栈");
	seated(guest) = partner;
	tellSeated(guest);
}

// ---- a meal ----

static int pointsOf(int dish)
{
	const ItemCfg &item = recordOrEmpty<ItemCfg>(dish);
	// Only items of type 1003 are dishes, and their first value is the points; everything else is
	// worth 0.
	return item.type() == 1003 ? item.value[0] : 0;
}

static void eat(Closeness &closeness, int quality, int points)
{
	auto needed = [&] { return favorNeeded(closeness.level, quality); };
	closeness.points += points;
	// needed looks at the current level, so the points have to be taken off before the level
	// rises. If two levels need 100 and 200, then 250 points pass the first and leave 150 towards
	// the second.
	while (closeness.level < closest && closeness.points >= needed()) {
		closeness.points -= needed();
		closeness.level++;
	}
	// At the top the surplus is dropped and the bar stands full.
	if (closeness.level == closest)
		closeness.points = needed();
}

// The plainest dishes first, as many as lead to the next level.
static Price wholeMeal(const Account &account, int points)
{
	std::vector<Stack> dishes;
	// Whatever is worth nothing has to go, since the loop below divides by the points of a dish.
	std::ranges::copy_if(account.items, std::back_inserter(dishes),
						 [](const Stack &each) { return pointsOf(each.dataId) > 0; });
	std::ranges::stable_sort(dishes, {}, [](const Stack &each) { return pointsOf(each.dataId); });
	Price meal;
	for (const Stack &dish : dishes) {
		// Rounded up, within what is in stock. With 120 points missing, two dishes worth 50 leave
		// 20, and one worth 100 covers them. After that points is negative, counts as 0, and no
		// further dish is taken.
		int each = pointsOf(dish.dataId), count = std::min(dish.count, (std::max(points, 0) + each - 1) / each);
		points -= count * each;
		if (count > 0)
			meal.push_back({ItemReward, dish.dataId, count});
	}
	return meal;
}

// Serves one dish, or with 0 as many as it takes.
static void serve(Guest &guest, int dish)
{
	Account &account = *guest.account;
	const CardCfg &card = recordOrEmpty<CardCfg>(seated(guest));
	if (!card.id)
		return guest.say("桌边还没有人呢");
	Closeness &closeness = account.closeness[card.id];
	if (closeness.level >= closest)
		return guest.say(card.name + "早把您当家里人了，不用再请");
	Price meal = {{ItemReward, dish, 1}};
	if (dish == 0)
		meal = wholeMeal(account, favorNeeded(closeness.level, card.quality) - closeness.points);
	int points = 0;
	for (const Reward &each : meal)
		points += pointsOf(each.id) * each.count;
	// An item that is no dish, or an empty meal, is worth 0 and is refused before anything is
	// paid.
	if (points <= 0 || !account.pay(meal))
		return guest.say("菜已经上完了，商店里还有");
	eat(closeness, card.quality, points);
	guest.tell(REC_FAVOR, S_FAVOR_RES, ByteWriter().i(1).i(points));
	tellSeated(guest);
}

static const Answers meals = {{SEND_FAVOR, C_FAVOR_ADD, serve}, {SEND_FAVOR, C_CHANGE_CARD, invite}};
