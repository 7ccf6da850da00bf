#pragma once

#include <vector>

struct MysteryGoods
{
	int itemId = 0;
	int itemType = 0;
	int priceNum = 0;
	int priceType = 0; // currency
	int num = 0;
	int excgNum = 0; // 1: bought
};

// The goods that the mystery shop has now.
struct MsgMysteryShop
{
	std::vector<MysteryGoods> goodsForm;
};

// The shop has new goods, which stand in MsgMysteryShop.
struct MysteryShopFilled
{
	int refreshTime = 0;  // seconds until the next ones
	int refreshPrice = 0; // gold for new ones at once
	int curNum = 0;
};

// Some of the goods were bought.
struct MysteryGoodsBought
{
};
