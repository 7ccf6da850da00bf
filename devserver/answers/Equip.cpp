#include "answers/Answers.h"
#include "News.h"

#include <algorithm>

using namespace devserver;

static Gear *findGear(Account &account, int guid)
{
	auto found = std::ranges::find(account.gears, guid, &Gear::guid);
	return found == account.gears.end() ? nullptr : &*found;
}

// The gear changed hands: tells its new wearers, and the card whose strength it changes.
static void tellChange(Guest &guest, const std::vector<Gear> &changed, int slot)
{
	tellGears(guest, changed);
	auto wearer = std::ranges::find(guest.account->cards, slot, &Card::slot);
	tellTeam(guest, wearer == guest.account->cards.end() ? std::vector<Card>() : std::vector{*wearer});
	guest.tell(REC_EQUIP, S_EQUIP_CHANGE);
}

static void putOn(Guest &guest, ByteReader &in)
{
	int slot = in.i(), guid = in.i(), kind = in.i();
	if (!in.ok())
		return;
	Gear *gear = findGear(*guest.account, guid);
	if (!gear || gear->kind() != kind || slot < 0 || slot > 5)
		return guest.say("这里不能装备");
	std::vector<Gear> changed;
	for (Gear &worn : guest.account->gears)
		if (worn.ownerSlot == slot && worn.kind() == kind && &worn != gear) {
			worn.ownerSlot = -1;
			changed.push_back(worn);
		}
	gear->ownerSlot = slot;
	changed.push_back(*gear);
	tellChange(guest, changed, slot);
}

static void takeOff(Guest &guest, ByteReader &in)
{
	int guid = in.i();
	in.i(); // the kind of gear: known
	if (!in.ok())
		return;
	Gear *gear = findGear(*guest.account, guid);
	if (!gear)
		return guest.say("没有这件装备");
	int slot = std::exchange(gear->ownerSlot, -1);
	tellChange(guest, {*gear}, slot);
}

// Raises gear by so many levels, as far as the player's level and the silver reach.
static void strengthen(Guest &guest, ByteReader &in, int levels)
{
	int guid = in.i();
	if (!in.ok())
		return;
	Account &account = *guest.account;
	Gear *gear = findGear(account, guid);
	int highest = 2 * account.level;
	if (!gear || gear->level >= highest)
		return guest.say("装备等级不能超过百工坊等级的两倍");
	if (account.silver < 100 * gear->level)
		return guest.say("银币不足");
	ByteWriter steps;
	int done = 0;
	for (; done < levels && gear->level < highest && account.silver >= 100 * gear->level; done++) {
		account.silver -= 100 * gear->level++;
		steps.i(1).i(100 * gear->level);
	}
	tellPurse(guest);
	tellGears(guest, {*gear});
	ByteWriter body;
	body.i(0).i(0).i(done).bytes += steps.bytes;
	guest.tell(REC_EQUIP, S_EQUIP_STR_INFO, body);
}

static void useItem(Guest &guest, ByteReader &in)
{
	int guid = in.i(), count = in.i();
	if (!in.ok())
		return;
	Account &account = *guest.account;
	auto stack = std::ranges::find(account.items, guid, &Stack::guid);
	if (stack == account.items.end() || count < 1 || count > stack->count)
		return guest.say("道具不足");
	static const std::map<int, RewardKind> contents = {{1001, Stamina}, {1002, Energy}, {1005, Gold}, {1008, Soul}};
	auto content = contents.find(stack->dataId / 1000);
	if (content == contents.end())
		return guest.say("现在还用不上");
	Rewards rewards = {{content->second, 0, guest.world.strengthOf(stack->dataId) * count}};
	stack->count -= count;
	tellItems(guest, {*stack});
	if (stack->count == 0)
		account.items.erase(stack);
	grant(account, rewards);
	tellPurse(guest);
	tellMeters(guest);
	tellRewards(guest, "使用成功", "您得到了：", rewards);
}

static void sellItems(Guest &guest, ByteReader &in)
{
	std::vector<int> guids = in.list(in.count(), [](ByteReader &in) { return in.i(); });
	if (!in.ok())
		return;
	std::vector<Stack> sold;
	for (int guid : guids)
		for (Stack &stack : guest.account->items)
			if (stack.guid == guid && stack.count > 0) {
				guest.account->silver += 100 * std::exchange(stack.count, 0);
				sold.push_back(stack);
			}
	std::erase_if(guest.account->items, [](const Stack &stack) { return stack.count == 0; });
	tellPurse(guest);
	tellItems(guest, sold);
	guest.say("出售成功");
}

constexpr int moreRoom = 5, priceOfRoom = 20;

static void askForRoom(Guest &guest, ByteReader &in)
{
	int bag = in.i();
	guest.tell(
		REC_EQUIP, S_PACK_EXPAND_CONFIRM,
		ByteWriter().i(bag).s("花费" + std::to_string(priceOfRoom) + "金币增加" + std::to_string(moreRoom) + "格？"));
}

static void makeRoom(Guest &guest, ByteReader &in)
{
	int bag = in.i();
	if (!in.ok())
		return;
	if (bag < ItemBag || bag > CardBag || guest.account->gold < priceOfRoom)
		return guest.say("金币不足");
	guest.account->gold -= priceOfRoom;
	guest.account->capacity[bag] += moreRoom;
	tellPurse(guest);
	tellCapacity(guest, bag);
	guest.say("扩充成功");
}

Answers devserver::equipAnswers()
{
	return {
		{C_EQUIP_PUTON, putOn},
		{C_EQUIP_TAKEOFF, takeOff},
		{C_EQUIP_STR, [](Guest &guest, ByteReader &in) { strengthen(guest, in, 1); }},
		{C_EQUIP_AUTOSTR, [](Guest &guest, ByteReader &in) { strengthen(guest, in, 10); }},
		{C_ITEM_USE, useItem},
		{C_EQUIP_ITEMSELL, sellItems},
		{C_PACK_EXPAND, askForRoom},
		{C_PACK_EXPAND_YES, makeRoom},
	};
}
