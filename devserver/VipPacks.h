#pragma once

#include "Guest.h"

// The packs that wait for each VIP level: the shop sells them, and the page of the privileges.
namespace devserver {
struct VipPack
{
	int level; // also its number in requests
	int state; // 0 not yet, 1 on sale, -1 bought
	int before, price;
	Rewards contents;
};
std::vector<VipPack> vipPacks(Account &account);

// How one travels in both lists.
ByteWriter &write(ByteWriter &out, const VipPack &pack);

// Sells one and shows what was in it; false when it can't be had.
bool buyVipPack(Guest &guest, int level);
}
