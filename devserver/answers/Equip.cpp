#include "answers/Answers.h"
#include "Room.h"

#include "Game/tables/Rules.h"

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
static int worth(const Treasure &treasure)
{
	return 1000 * recordOrEmpty<TreasureCfg>(treasure.dataId).quality + 10 * treasure.refined + treasure.level;
}

// Puts the best that nobody else wears in a place; what is worn there stays if it is as good.
static void wearBest(auto &things, int slot, int place)
{
	auto *best = static_cast<decltype(things.data())>(nullptr);
	for (auto &each : things) {
		bool fits = placeOf(each) == place && (each.ownerSlot < 0 || each.ownerSlot == slot);
		if (fits && (!best || std::pair(worth(each), each.ownerSlot) > std::pair(worth(*best), best->ownerSlot)))
			best = &each;
	}
	if (best)
		wear(things, best->guid, slot, place);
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

// Gear that was strengthened would outdo all that is new: its work goes over to a better piece. True when it did.
static bool wearBestGear(std::vector<Gear> &gears, int slot, int place)
{
	auto worn =
		std::ranges::find_if(gears, [=](auto &each) { return each.ownerSlot == slot && placeOf(each) == place; });
	if (worn == gears.end() || worn->level == 1) {
		wearBest(gears, slot, place);
		return false;
	}
	Gear best = *worn;
	for (const Gear &each : gears) {
		Gear next = each.level == 1 ? withWorkOf(*worn, each) : each;
		if (placeOf(each) == place && each.ownerSlot < 0 && worth(next) > worth(best))
			best = next;
	}
	Gear &chosen = *std::ranges::find(gears, best.guid, &Gear::guid);
	bool isNew = chosen.level == 1;
	if (isNew)
		worn->level = 1, worn->spent = 0;
	chosen = best;
	wear(gears, best.guid, slot, place);
	return isNew;
}

static void putOnBest(Guest &guest, int slot)
{
	Account &account = *guest.account;
	if (slot < 0 || slot > 5 || !account.cardAt(slot))
		return guest.say("这里不能装备");
	bool wentOver = false;
	for (int place = 0; place < 4; place++)
		wentOver |= wearBestGear(account.gears, slot, place);
	for (int place = 4; place < 6; place++)
		wearBest(account.treasures, slot, place);
	if (wentOver)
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
	std::vector<Blow> blows;
	do {
		int gained = std::min(levelsOfABlow(), highest - gear->level);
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
