#pragma once

#include "message/MsgChongZhi.h"
#include "message/MsgShop.h"

class Widget;

// What lies on the shop's shelves, and what its key does: things are bought by number, packs after a question.
void fillGood(Widget &row, const ItemShopRow &good);
void fillJewel(Widget &row, const JewelShopRow &jewel);
void fillPack(Widget &row, const VipPackRow &pack, int vipLevel);
