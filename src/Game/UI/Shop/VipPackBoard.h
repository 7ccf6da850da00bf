#pragma once

#include "message/MsgChongZhi.h"

// What is in a pack: `UI_shop_giftView` shows it.
struct PackContents
{
	int vipnum = 0; // the VIP level that it waits for; -1 none
	Rewards items;
};

// Asks whether the player wants the pack of a VIP level, and sends for it with that request (SEND_CHONGZHI).
void offerVipPack(int vipLevel, const VipPackRow &pack, int command);
