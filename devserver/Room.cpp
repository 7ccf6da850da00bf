#include "Room.h"

int devserver::capacityOf(const Account &account, int bag)
{
	auto grown = account.capacity.find(bag);
	return 100 + (grown == account.capacity.end() ? 0 : grown->second);
}

bool devserver::hasRoom(Guest &guest, BagKind bag)
{
	const Account &account = *guest.account;
	size_t held = bag == CardBag   ? account.cards.size()
				  : bag == GearBag ? account.gears.size()
								   : account.treasures.size();
	if (int(held) < capacityOf(account, bag))
		return true;
	int kind = bag == CardBag ? CardReward : bag == GearBag ? GearReward : TreasureReward;
	const char *words = bag == CardBag	 ? "工坊住满了，先送几位街坊回家"
						: bag == GearBag ? "装备架挂满了，先整理一下"
										 : "宝物匣装满了，先整理一下";
	guest.tell(REC_UI, S_UI_TOPBOARD_JUMP, ByteWriter().i(kind).s(words).i(0));
	return false;
}
