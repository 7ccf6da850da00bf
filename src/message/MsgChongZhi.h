#pragma once

#include "Game/objs/RewardTriple.h"

#include <string>

// What the home screen and the gift menus offer, by the recharge replies.
struct MsgChongZhi
{
	bool isShowFirstPurchase = false; // the button of the first purchase
	bool isShowServerBtn = true;	  // the gifts of the open server
};

// The buttons of MsgChongZhi have changed.
struct PurchaseButtonsChanged
{
};

enum ChargeType
{
	CHARGE_GOLD = 1,
	CHARGE_GOLD_TOO = 2,
	CHARGE_WEEK = 3,
	CHARGE_MONTH = 4,
};

// Something to be bought for money; only the fields of its type are filled.
struct ChargeRow
{
	int c_id = 0;
	int c_type = 0; // ChargeType
	std::string c_name;
	int c_money = 0;   // gold
	int c_tuijian = 0; // ribbon, 1 or 2
	std::string normal_get_money_str;
	int week_everyday_get_money = 0;
	int week_left_days = 0;
	Rewards yuekalibaos; // the daily rewards of the month card
	int mouth_left_days = 0;
};

struct ChargeShop
{
	int serverType = 0;
	bool isHaveFirstChong = false; // the first recharge brings `item_data`
	Rewards item_data;
	std::vector<ChargeRow> data;
	int xian_e = 0;
};

// The parcel of a VIP level. In a list the parcel of VIP level k stands at k.
struct VipPackRow
{
	int buy_state = 0; // 0 not yet, 1 can be bought, -1 bought
	int buy_id = 0;
	int buy_yuan = 0; // price before
	int buy_xian = 0; // price now
	Rewards items;
	int buy_itemtype = 0; // its icon; below 0 none
	int buy_itemid = 0;
	std::string str_tips;
};

// What the VIP levels bring, opened at one of them.
struct VipPrivileges
{
	int positing = 0;
	std::vector<VipPackRow> vipGiftData;
};

// The parcels on sale in the shop.
struct VipPacks
{
	std::vector<VipPackRow> vipGiftData;
};

struct FirstCharge
{
	Rewards item_data;
};
