/*
 * Makes up offers for the screens where gold is bought or spent. The four things in inside fill
 * the charge, VIP and first purchase samples alike, so a change to them shows in all three.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/ChongZhi/UI_bgfjj.h"
#include "message/MsgChongZhi.h"

static const Rewards inside = {{TYPE_ITEM, goldScroll, 1},
							   {TYPE_ITEM, brokenTreasures, 5},
							   {TYPE_ITEM, advancePill, 50},
							   {TYPE_ITEM, staminaPill, 10}};

static ChargeShop shop()
{
	ChargeShop shop{0, true, inside, {}, 0};
	shop.data.push_back({4, CHARGE_MONTH, "月卡", 300, 1});
	// Has to come right after the month card is pushed, since back() means the entry added last.
	shop.data.back().yuekalibaos = inside;
	for (int gold : {60, 300, 980, 1980, 3280, 6480})
		shop.data.push_back({gold, CHARGE_GOLD, std::to_string(gold) + "金币", gold, gold == 980 ? 2 : 0,
							 "头一回再送" + std::to_string(2 * gold) + "金币"});
	return shop;
}

static VipPrivileges privileges()
{
	VipPrivileges privileges{4, {}};
	// Levels 0 to 2 get the state -1, levels 3 and 4 get 1 and levels 5 to 15 get 0, so one sample
	// shows all three.
	for (int level = 0; level < 16; level++)
		privileges.vipGiftData.push_back(
			{level < 3 ? -1 : level < 5, level, 980, 480, inside, TYPE_ITEM, brokenTreasures, "买下当场拆给您看"});
	return privileges;
}

static FundOffer fund()
{
	FundOffer fund{{}, 2, 1000};
	for (int level = 20; level <= 80; level += 10)
		fund.data.push_back({level, level, TYPE_PGOLD, 10 * level, level == 20 ? -1 : level == 30});
	return fund;
}

static const Samples chongZhi = {
	{"UI_bgfjj", fund},
	{"UI_chongzhi", shop},
	{"UI_chongzhi_tequan", privileges},
	{"UI_shouchong", [] { return FirstCharge{inside}; }},
};
