/*
 * Keeps a player's state on the development server: meters that refill with time, daily counts,
 * the password and what is owned. Amounts such as silver and stamina are plain numbers reached
 * through purse, while cards, gear and the like are entries in lists; held, pay and grant handle
 * both by kind. pay checks the whole price before it takes anything, and grant also notes what was
 * gained. Cards, gear, treasures, jewels and stacks get their guid from one counter, so remove can
 * go by guid alone.
 */
#include "Account.h"

#include "Ledger.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "platform/base/Clock.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <algorithm>

using namespace devserver;

void Meter::refill(int64_t now)
{
	// A full meter starts its time now, so that the time spent full earns nothing later. The same
	// new start is made when no time was set yet or the clock went back.
	if (value >= max || counted == 0 || counted > now) {
		counted = now;
		return;
	}
	int64_t points = std::min<int64_t>((now - counted) / secondsPerPoint, max - value);
	value += int(points);
	// The rest of a begun point is kept: at 300 seconds a point, 700 seconds give 2 points and
	// move counted by 600, which leaves 100 towards the next.
	counted = value < max ? counted + points * secondsPerPoint : now;
}

int Meter::toNext(int64_t now) const { return value >= max ? 0 : int(secondsPerPoint - (now - counted)); }

// With 92 of 100 points and 100 of 300 seconds gone: 200 to the next point, then 7 * 300 for the
// others, 2300 in all. This expects refill to have run, or the time gone may exceed a whole point.
int Meter::toFull(int64_t now) const { return value >= max ? 0 : toNext(now) + (max - value - 1) * secondsPerPoint; }

int &Today::operator[](const std::string &what)
{
	int64_t now = Clock::localDay();
	// exchange stores today and gives back the day of the last use, so the first use on another
	// day, even to read, clears the counts.
	if (std::exchange(day, now) != now)
		counts.clear();
	return counts[what];
}

// ---- passwords ----

static std::string hex(const unsigned char *bytes, size_t count)
{
	static const char digits[] = "0123456789abcdef";
	std::string text;
	for (size_t k = 0; k < count; k++)
		(text += digits[bytes[k] / 16]) += digits[bytes[k] % 16];
	return text;
}

static std::string hashed(const std::string &text, const std::string &salt)
{
	std::array<unsigned char, 32> hash{};
	PKCS5_PBKDF2_HMAC(text.data(), int(text.size()), reinterpret_cast<const unsigned char *>(salt.data()),
					  int(salt.size()), 10000, EVP_sha256(), int(hash.size()), hash.data());
	return hex(hash.data(), hash.size());
}

Password::Password(const std::string &text)
{
	std::array<unsigned char, 16> bytes{};
	RAND_bytes(bytes.data(), int(bytes.size()));
	salt = hex(bytes.data(), bytes.size());
	hash = hashed(text, salt);
}

// The hash can't be turned back, so the text is hashed again with the stored salt and the digits
// are compared.
bool Password::operator==(const std::string &text) const { return hashed(text, salt) == hash; }

// ---- the purse and the bag ----

void Account::begin(const std::string &role, int partner)
{
	roleName = role;
	firstDay = Clock::localDay();
	static const int partners[] = {13100, 13117, 13104};
	firstPartner = partners[partner];
	grant({{CardReward, firstPartner, 1}});
	// The partner is the last card only until the helpers are granted, so its slot and its place
	// in the order are set first.
	cards.back().slot = 0;
	order[1] = cards.back().guid;
	for (int helper : {10000, 10001, 11000})
		grant({{CardReward, helper, 1}});
	for (int gear = 20001; gear <= 20004; gear++)
		grant({{GearReward, gear, 1}});
	give(staminaPill, 5); // for stamina, for energy, for friendship and for advancing
	give(energyPill, 5);
	give(porridge, 10);
	give(advancePill, 10);
	for (int fragment : {3301011, 3301012, 3301013}) // one is missing from the first amulet
		grant({{PieceReward, fragment, 1}});
	progress[70000][0] = Appeared;
}

// Null means that the kind is not a plain amount; callers then turn to the lists.
int *Account::purse(int kind)
{
	switch (kind) {
	case Silver:
		return &silver;
	case Gold:
		return &gold;
	case Experience:
		return &exp;
	case Honour:
		return &honour;
	case Magatama:
		return &magatama;
	case Soul:
		return &soul;
	case Stamina:
		return &stamina.value;
	case Energy:
		return &energy.value;
	case FamilyCoins:
		return &familyCoins;
	case PeakCoins:
		return &peakCoins;
	case PeakPoints:
		return &peakPoints;
	default:
		return nullptr;
	}
}

// Whether a thing can be given away: not what is worn, and not what somebody has put work into.
static bool isSpare(const Card &card)
{
	return card.slot < 0 && card.level == 1 && card.advance == 0 && card.training.books == 0;
}
static bool isSpare(const Gear &gear) { return gear.ownerSlot < 0 && gear.level == 1; }
static bool isSpare(const Treasure &treasure)
{
	return treasure.ownerSlot < 0 && treasure.level == 1 && treasure.refined == 0;
}
static bool isSpare(const Jewel &jewel) { return jewel.ownerSlot < 0; }

static int spare(const auto &things, int id)
{
	return int(std::ranges::count_if(things, [id](auto &each) { return each.dataId == id && isSpare(each); }));
}

static void takeSpare(auto &things, int id, int count)
{
	// count goes down last, only for a thing that is really taken, and ends the taking at 0. It is
	// captured by reference, as the library may copy the predicate.
	std::erase_if(things, [&](auto &each) { return count > 0 && each.dataId == id && isSpare(each) && count-- > 0; });
}

static void addTo(std::vector<Stack> &stacks, int id, int count, int &lastGuid)
{
	auto stack = std::ranges::find(stacks, id, &Stack::dataId);
	if (stack == stacks.end())
		stack = stacks.insert(stacks.end(), {++lastGuid, id, 0});
	// Added in 64 bits, so that a large sum is cut to the cap and does not overflow. A negative
	// count takes away, and a stack that reaches 0 is erased.
	stack->count = int(std::min<int64_t>(int64_t(stack->count) + count, 999'999'999));
	if (stack->count <= 0)
		stacks.erase(stack);
}

static int countOf(const std::vector<Stack> &stacks, int id)
{
	auto stack = std::ranges::find(stacks, id, &Stack::dataId);
	return stack == stacks.end() ? 0 : stack->count;
}

int Account::held(int kind, int id) const
{
	if (const int *amount = const_cast<Account *>(this)->purse(kind))
		return *amount;
	switch (kind) {
	case CardReward:
		return spare(cards, id);
	case GearReward:
		return spare(gears, id);
	case TreasureReward:
		return spare(treasures, id);
	case JewelReward:
		return spare(jewels, id);
	case ItemReward:
		return countOf(items, id);
	case PieceReward:
		return countOf(pieces, id);
	case CostumeReward:
		return int(std::ranges::count(costumes, id, &Costume::dataId));
	default:
		return 0;
	}
}

// A price may name the same thing twice.
std::optional<Reward> Account::shortOf(const Price &price) const
{
	std::map<std::pair<int, int>, int64_t> total;
	for (const Reward &each : price) {
		int64_t &sum = total[{each.kind, each.id}];
		sum += each.count;
		// With 5 held, a price of 3 and 4 of the same thing fails at the second entry, as 7 is
		// more than 5. A negative count is refused, since paying it would add.
		if (each.count < 0 || sum > held(each.kind, each.id))
			return each;
	}
	return {};
}

bool Account::pay(const Price &price)
{
	// Refilled before the check, so that points earned since the last time count, and before the
	// taking, so that a full meter starts its time now.
	stamina.refill(Clock::wallSeconds());
	energy.refill(Clock::wallSeconds());
	if (shortOf(price))
		return false;
	for (const auto &[kind, id, count] : price) {
		if (kind == Gold)
			goldSpent(*this).add(count);
		if (int *amount = purse(kind))
			*amount -= count;
		else if (kind == CardReward)
			takeSpare(cards, id, count);
		else if (kind == GearReward)
			takeSpare(gears, id, count);
		else if (kind == TreasureReward)
			takeSpare(treasures, id, count);
		else if (kind == JewelReward)
			takeSpare(jewels, id, count);
		else if (count > 0)
			addTo(kind == ItemReward ? items : pieces, id, -count, lastGuid);
	}
	return true;
}

void Account::grant(const Rewards &rewards)
{
	for (const auto &[kind, id, count] : rewards) {
		if (count <= 0)
			continue;
		gained.push_back({kind, id, count});
		auto add = [&, id = id, count = count](auto &things) {
			for (int n = 0; n < count; n++)
				things.emplace_back().dataId = id, things.back().guid = ++lastGuid;
		};
		// A meter's value may go beyond its max this way; refill then leaves it as it is.
		if (int *amount = purse(kind))
			*amount = int(std::min<int64_t>(int64_t(*amount) + count, 2'000'000'000));
		else if (kind == CardReward)
			add(cards);
		else if (kind == GearReward)
			add(gears);
		else if (kind == TreasureReward)
			add(treasures);
		else if (kind == JewelReward)
			add(jewels);
		else if (kind == ItemReward)
			addTo(items, id, count, lastGuid);
		else if (kind == PieceReward)
			addTo(pieces, id, count, lastGuid);
		else if (kind == CostumeReward && !held(kind, id))
			costumes.push_back({id});
	}
}

static auto find(auto &things, int guid)
{
	auto found = std::ranges::find(things, guid, [](auto &each) { return each.guid; });
	// Points into the list itself, so it must not be kept over a grant or a remove.
	return found == things.end() ? nullptr : &*found;
}

Card *Account::card(int guid) { return find(cards, guid); }
Gear *Account::gear(int guid) { return find(gears, guid); }
Treasure *Account::treasure(int guid) { return find(treasures, guid); }
Jewel *Account::jewel(int guid) { return find(jewels, guid); }
Stack *Account::stack(int guid)
{
	Stack *item = find(items, guid);
	return item ? item : find(pieces, guid);
}

Card *Account::cardAt(int slot)
{
	// Cards without a place share a slot below 0, so a search for that would find any of them.
	auto found = slot < 0 ? cards.end() : std::ranges::find(cards, slot, &Card::slot);
	return found == cards.end() ? nullptr : &*found;
}

void Account::remove(int guid)
{
	auto is = [guid](auto &each) { return each.guid == guid; };
	std::erase_if(cards, is);
	std::erase_if(gears, is);
	std::erase_if(treasures, is);
	std::erase_if(jewels, is);
	std::erase_if(items, is);
	std::erase_if(pieces, is);
	// The place stays in the order, marked -1, so that the others don't move.
	std::ranges::replace(order, guid, -1);
}

StageState Account::state(const Stage &stage) const
{
	auto chapter = progress.find(stage.chapter);
	// A chapter without an entry is closed as a whole; with one, at throws for an index outside
	// it.
	return chapter == progress.end() ? Closed : StageState(chapter->second.at(size_t(stage.index)));
}
