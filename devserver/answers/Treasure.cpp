/*
 * Strengthens treasures by levels and refines them, both paid from the account. The handlers look
 * the treasure up by guid and refuse what can't be done before they take the price, so a refusal
 * costs nothing. After either change tellChanges goes out first; a new level is then answered with
 * the price of the next.
 */
#include "answers/Answers.h"
#include "Raising.h"

#include "Game/tables/Tables.h"
#include "message/ids/Equip.h"

#include <algorithm>

using namespace devserver;

// ---- levels ----

static void tellPrice(Guest &guest, const Treasure &treasure)
{
	Reward silver{Silver, 0, 0}, essence{ItemReward, 0, 0}; // the last level has no price
	if (treasure.level < highestTreasure) {
		// The price lists silver first and essence second, and the fields sent below rely on that
		// order.
		const Price price = priceOfLevel(treasure);
		silver = price[0], essence = price[1];
	}
	guest.tell(REC_EQUIP, S_EQUIP_TREASURE_STR, ByteWriter().i(silver.count).i(essence.id).i(essence.count));
}

static void askPrice(Guest &guest, int guid)
{
	const Treasure *treasure = guest.account->treasure(guid);
	if (!treasure || treasure->dataId == refiningCrystal)
		return guest.say("这件宝物不能强化");
	tellPrice(guest, *treasure);
}

static void strengthen(Guest &guest, int guid)
{
	Treasure *treasure = guest.account->treasure(guid);
	if (!treasure || treasure->dataId == refiningCrystal)
		return guest.say("这件宝物不能强化");
	if (treasure->level >= highestTreasure)
		return guest.say("宝物已经强化至满级");
	// With a player of level 30, a treasure of level 29 still rises to 30 and then waits for him.
	if (treasure->level >= guest.account->level)
		return guest.say("宝物等级不能超过百工坊等级");
	if (!guest.pay(priceOfLevel(*treasure)))
		return;
	treasure->level++;
	tellChanges(guest);
	tellPrice(guest, *treasure);
}

// ---- refining ----

static void refine(Guest &guest, int guid)
{
	const Treasure *treasure = guest.account->treasure(guid);
	const Price price = treasure ? priceOfRefining(*treasure) : Price();
	// Empty stands for an unknown guid as well as for a treasure that has no further price.
	if (price.empty())
		return guest.say("这件宝物不能再精炼了");
	if (!guest.pay(price))
		return;
	guest.account->treasure(guid)->refined++; // a crystal that was paid with has moved it
	tellChanges(guest);
	guest.tell(REC_EQUIP, S_TREASURE_ESSENCE, ByteWriter().i(guid));
}

static const Answers treasures = {
	{SEND_EQUIP, C_EQUIP_TREASURE_STRFORM, askPrice},
	{SEND_EQUIP, C_EQUIP_TREASURE_STR, strengthen},
	{SEND_EQUIP, C_TREASURE_ESSENCE, refine},
};
