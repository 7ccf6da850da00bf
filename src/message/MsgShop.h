#pragma once

#include <vector>

struct ItemShopRow
{
	int itemType = 0;
	int itemId = 0;
	int priceType = 0; // currency
	int priceId = 0;   // price of one, if it is always the same
	int costId = 0;	   // else the row of the price table
	int curBuyNum = 0; // bought today; below 0: the price is always the same
	int leftTimes = 0; // -1 no limit
	int itemNum = 0;   // owned
};

struct ItemShop
{
	std::vector<ItemShopRow> resTable;
};

struct JewelShopRow
{
	int itemId = 0;
	int priceId = 0;   // price
	int leftTimes = 0; // -1 can be bought, else the VIP level that it needs
};

struct JewelShop
{
	std::vector<JewelShopRow> resTable;
};

// How often stamina or energy was bought today.
struct PurchasesToday
{
	int curBuyNum = 0;
};
