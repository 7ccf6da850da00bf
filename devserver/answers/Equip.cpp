#include "answers/Answers.h"

#include "Game/tables/Tables.h"

#include <algorithm>

using namespace devserver;

static void putOn(Guest &guest, int slot, int guid, int kind)
{
	Gear *gear = guest.account->gear(guid);
	if (!gear || gear->kind() != kind || slot < 0 || slot > 5)
		return guest.say("这里不能装备");
	for (Gear &worn : guest.account->gears)
		if (worn.ownerSlot == slot && worn.kind() == kind)
			worn.ownerSlot = -1;
	gear->ownerSlot = slot;
	tellChanges(guest);
	guest.tell(REC_EQUIP, S_EQUIP_CHANGE);
}

static void takeOff(Guest &guest, int guid, int)
{
	Gear *gear = guest.account->gear(guid);
	if (!gear)
		return guest.say("没有这件装备");
	gear->ownerSlot = -1;
	tellChanges(guest);
	guest.tell(REC_EQUIP, S_EQUIP_CHANGE);
}

// Raises gear by so many levels, as far as the player's level and the silver reach.
static void strengthen(Guest &guest, int guid, int levels)
{
	Account &account = *guest.account;
	Gear *gear = account.gear(guid);
	int highest = 2 * account.level;
	if (!gear || gear->level >= highest)
		return guest.say("装备等级不能超过百工坊等级的两倍");
	auto price = [&] { return gearPrice(gear->level, recordOrEmpty<GearCfg>(gear->dataId).quality); };
	if (!guest.pay({{Silver, 0, price()}}))
		return;
	ByteWriter steps;
	int done = 0;
	do {
		int gained = std::min(levelsOfABlow(), highest - gear->level);
		gear->level += gained;
		done++;
		steps.i(gained).i(price());
	} while (done < levels && gear->level < highest && account.pay({{Silver, 0, price()}}));
	tellChanges(guest);
	ByteWriter body;
	body.i(0).i(0).i(done).bytes += steps.bytes;
	guest.tell(REC_EQUIP, S_EQUIP_STR_INFO, body);
}

static const Answers equipment = {
	{SEND_EQUIP, C_EQUIP_PUTON, putOn},
	{SEND_EQUIP, C_EQUIP_TAKEOFF, takeOff},
	{SEND_EQUIP, C_EQUIP_STR, [](Guest &guest, int guid) { strengthen(guest, guid, 1); }},
	{SEND_EQUIP, C_EQUIP_AUTOSTR, [](Guest &guest, int guid) { strengthen(guest, guid, 10); }},
};
