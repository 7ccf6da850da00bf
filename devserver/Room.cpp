/*
 * Compares the number of things in a bag with its capacity, and tells the player when it is full.
 */
#include "Room.h"

#include "message/ids/Ui.h"

// 100 places for any bag, and what this one has grown by: 20 more make 120.
int devserver::capacityOf(const Account &account, int bag)
{
	auto grown = account.capacity.find(bag);
	return 100 + (grown == account.capacity.end() ? 0 : grown->second);
}

bool devserver::hasRoom(Guest &guest, BagKind bag)
{
	struct Contents
	{
		size_t count;
		int kind;
		const char *full;
	};
	const Account &account = *guest.account;
	const std::map<BagKind, Contents> bags = {
		{ItemBag, {account.items.size(), ItemReward, "行囊塞满了，先整理一下"}},
		{GearBag, {account.gears.size(), GearReward, "装备架挂满了，先整理一下"}},
		{TreasureBag, {account.treasures.size(), TreasureReward, "宝物匣装满了，先整理一下"}},
		{JewelBag, {account.jewels.size(), JewelReward, "宝石匣装满了，先合成几颗，或者扩充一下"}},
		{CardBag, {account.cards.size(), CardReward, "工坊住满了，先送几位街坊回家"}},
	};
	// `at` throws for a bag that isn't listed above.
	const auto &[count, kind, full] = bags.at(bag);
	// A bag with 100 of 100 is full already, as one more has to fit.
	if (int(count) < capacityOf(account, bag))
		return true;
	if (bag == JewelBag) // the client has no way there to offer
		guest.say(full);
	else
		guest.tell(REC_UI, S_UI_TOPBOARD_JUMP, ByteWriter().i(kind).s(full).i(0));
	return false;
}
