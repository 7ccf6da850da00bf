#include "answers/Answers.h"
#include "Privileges.h"
#include "Room.h"

#include "Game/tables/Rules.h"
#include "Game/tables/Tables.h"
#include "message/ids/Equip.h"

#include <algorithm>

using namespace devserver;

// ---- wearing ----

// The place on a card where a thing is worn: equipment 0 to 3, treasures 4 and 5.
static int placeOf(const Gear &gear) { return gear.kind(); }
static int placeOf(const Treasure &treasure) { return recordOrEmpty<TreasureCfg>(treasure.dataId).posType; }

// Puts a thing on the card there; what it wore in that place goes back into the bag.
static bool wear(auto &things, int guid, int slot, int place)
{
	auto chosen = std::ranges::find(things, guid, [](auto &each) { return each.guid; });
	if (chosen == things.end() || placeOf(*chosen) != place)
		return false;
	for (auto &each : things)
		if (each.ownerSlot == slot && placeOf(each) == place)
			each.ownerSlot = -1;
	chosen->ownerSlot = slot;
	return true;
}

static void putOn(Guest &guest, int slot, int guid, int place)
{
	Account &account = *guest.account;
	bool isThere = slot < 6 && account.cardAt(slot);
	if (!isThere || !(place < 4 ? wear(account.gears, guid, slot, place) : wear(account.treasures, guid, slot, place)))
		return guest.say("这里不能装备");
	tellChanges(guest);
	guest.tell(REC_EQUIP, S_EQUIP_CHANGE);
}

static int worth(const Gear &gear)
{
	Stats adds = strengthOf(gear);
	return adds.hp / 5 + adds.att + adds.def;
}

// What a new piece becomes with the work that was put into another: of a better grade it makes fewer levels.
static Gear withWorkOf(const Gear &worn, Gear gear)
{
	auto work = [](const Gear &each) {
		return (recordOrEmpty<GearCfg>(each.dataId).quality + 1) * each.level * (each.level - 1);
	};
	gear.level = worn.level;
	gear.spent = worn.spent;
	while (work(gear) > work(worn))
		gear.level--;
	return gear;
}

// Puts the best that nobody else wears in a place, pieces of that set first. Gear that was strengthened would outdo all
// that is new: its work goes over to what replaces it.
static void wearBestGear(std::vector<Gear> &gears, int slot, int place, int set)
{
	Gear nothing;
	auto worn =
		std::ranges::find_if(gears, [=](auto &each) { return each.ownerSlot == slot && placeOf(each) == place; });
	Gear &before = worn == gears.end() ? nothing : *worn;
	auto rank = [set](const Gear &gear) {
		const GearCfg *record = getGearCfg(gear.dataId);
		return std::pair(record && record->gearset == set, worth(gear));
	};
	Gear best = before;
	for (const Gear &each : gears) {
		if (placeOf(each) != place || each.ownerSlot >= 0)
			continue;
		Gear next = each.level == 1 && before.level > 1 ? withWorkOf(before, each) : each;
		if (rank(next) > rank(best))
			best = next;
	}
	if (best.guid == before.guid)
		return;
	Gear &chosen = *std::ranges::find(gears, best.guid, &Gear::guid);
	if (chosen.level == 1)
		before.level = 1, before.spent = 0;
	before.ownerSlot = -1;
	chosen = best;
	chosen.ownerSlot = slot;
}

// Tries all choices on a partner and keeps the one that makes him strongest.
static void keepBest(Account &account, int slot, auto Account::*things, const std::vector<int> &choices, auto dress)
{
	auto power = [&] { return strengthOf(account, *account.cardAt(slot)).power(); };
	const auto before = account.*things;
	auto best = before;
	int highest = power();
	for (int choice : choices) {
		account.*things = before;
		dress(choice);
		if (int reached = power(); reached > highest) {
			highest = reached;
			best = account.*things;
		}
	}
	account.*things = best;
}

// A set is worth more than its pieces: an outfit for each set is tried, and one of the best pieces.
static void wearBestOutfit(Account &account, int slot)
{
	std::vector<int> sets{-1};
	for (const GearsetCfg &set : tables().all<GearsetCfg>())
		sets.push_back(set.id);
	keepBest(account, slot, &Account::gears, sets, [&](int set) {
		for (int place = 0; place < 4; place++)
			wearBestGear(account.gears, slot, place, set);
	});
}

// A level costs the same on every treasure: what is worn there lends its own.
static void wearBestTreasure(Account &account, int slot, int place)
{
	std::vector<int> spare;
	for (const Treasure &each : account.treasures)
		if (each.ownerSlot < 0 && placeOf(each) == place)
			spare.push_back(each.guid);
	keepBest(account, slot, &Account::treasures, spare, [&](int guid) {
		Treasure &chosen = *account.treasure(guid);
		for (Treasure &worn : account.treasures)
			if (worn.ownerSlot == slot && placeOf(worn) == place && worn.level > chosen.level)
				std::swap(worn.level, chosen.level);
		wear(account.treasures, guid, slot, place);
	});
}

static void putOnBest(Guest &guest, int slot)
{
	Account &account = *guest.account;
	if (slot < 0 || slot > 5 || !account.cardAt(slot))
		return guest.say("这里不能装备");
	auto levels = [](const auto &things) {
		std::vector<int> all;
		for (const auto &thing : things)
			all.push_back(thing.level);
		return all;
	};
	auto gears = levels(account.gears), treasures = levels(account.treasures);
	// What was strengthened may lie in the bag: the first round puts it on, the second hands its work over.
	for (int round = 0; round < 2; round++) {
		wearBestOutfit(account, slot);
		for (int place : {4, 5})
			wearBestTreasure(account, slot, place);
	}
	bool moved = gears != levels(account.gears) || treasures != levels(account.treasures);
	if (moved && account.today["strengthening moved"]++ == 0) // a notice holds up who dresses a whole team
		guest.say("旧装备上的强化已转到新装备上");
}

static void takeOff(Guest &guest, int guid, int)
{
	Gear *gear = guest.account->gear(guid);
	Treasure *treasure = guest.account->treasure(guid);
	if (!gear && !treasure)
		return guest.say("没有这件装备");
	(gear ? gear->ownerSlot : treasure->ownerSlot) = -1;
	tellChanges(guest);
	guest.tell(REC_EQUIP, S_EQUIP_CHANGE);
}

// ---- strengthening ----

struct Blow
{
	int levels, nextPrice;
};

// The client plays blow after blow: more than a few are told as a few heavier ones.
static void tellBlows(Guest &guest, const std::vector<Blow> &blows)
{
	constexpr size_t most = 6;
	size_t together = (blows.size() + most - 1) / most;
	std::vector<Blow> told;
	for (size_t k = 0; k < blows.size(); k++) {
		if (k % together == 0)
			told.push_back({0, 0});
		told.back() = {told.back().levels + blows[k].levels, blows[k].nextPrice};
	}
	ByteWriter body;
	body.i(0).i(0).i(std::ssize(told));
	for (const Blow &blow : told)
		body.i(blow.levels).i(blow.nextPrice);
	guest.tell(REC_EQUIP, S_EQUIP_STR_INFO, body);
}

// Strikes a piece of gear once, or until the silver or the player's level ends it.
static void strengthen(Guest &guest, int guid, bool toTheEnd)
{
	Account &account = *guest.account;
	Gear *gear = account.gear(guid);
	if (!gear)
		return guest.say("没有这件装备");
	int highest = 2 * account.level;
	if (gear->level >= highest)
		return guest.say("装备等级不能超过百工坊等级的两倍");
	auto price = [&] { return gearPrice(gear->level, recordOrEmpty<GearCfg>(gear->dataId).quality); };
	if (!guest.pay({{Silver, 0, price()}}))
		return;
	int luckyOne = privilege(account.vipLevel, "装备强化暴击时，随机提升"); // "2-4级"
	std::vector<Blow> blows;
	do {
		int gained = std::min(levelsOfABlow(luckyOne), highest - gear->level);
		gear->spent += price();
		gear->level += gained;
		blows.push_back({gained, price()});
	} while (toTheEnd && gear->level < highest && account.pay({{Silver, 0, price()}}));
	tellChanges(guest);
	tellBlows(guest, blows);
}

// ---- fragments ----

// Soul stones become a partner, other fragments a piece of gear.
static void compose(Guest &guest, int pieceId)
{
	const PieceCfg &piece = recordOrEmpty<PieceCfg>(pieceId);
	bool isPartner = piece.p_type == SoulStoneBag;
	int needed = isPartner						? piecesNeeded(pieceType_card, piece.quality)
				 : piece.p_type == GearPieceBag ? piecesNeeded(pieceType_equip, piece.quality)
												: 0;
	if (needed == 0)
		return guest.say("这些碎片合不成东西");
	if (!hasRoom(guest, isPartner ? CardBag : GearBag) || !guest.pay({{PieceReward, pieceId, needed}}))
		return;
	Reward made{isPartner ? CardReward : GearReward, piece.mix_id, 1};
	guest.account->grant({made});
	tellChanges(guest);
	guest.tell(REC_EQUIP, S_EQUIP_COMBINE_OK, ByteWriter().i(1));
	if (isPartner)
		tellRewards(guest, "合成成功", "魂石聚齐，有人推门进来了：", {made});
}

static const Answers equipment = {
	{SEND_EQUIP, C_EQUIP_PUTON, putOn},
	{SEND_EQUIP, C_EQUIP_AUTOEQ, putOnBest},
	{SEND_EQUIP, C_EQUIP_TAKEOFF, takeOff},
	{SEND_EQUIP, C_EQUIP_STR, [](Guest &guest, int guid) { strengthen(guest, guid, false); }},
	{SEND_EQUIP, C_EQUIP_AUTOSTR, [](Guest &guest, int guid) { strengthen(guest, guid, true); }},
	{SEND_EQUIP, C_EQUIP_COMPOSE, compose},
};
