/*
 * Makes the records for the shop, its packs, the recruiting screens and the prayers. Some build on
 * others: the contents board shows what lies in the first of the VIP packs. UI_shop is listed once
 * for each kind of data shown on it here.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/OpenWith.h"
#include "Game/UI/Shop/VipPackBoard.h"
#include "message/ids/Gacha.h"
#include "message/MsgGacha.h"
#include "message/MsgQiFu.h"
#include "message/MsgShop.h"
#include "message/UIMessage.h"

static RecruitedTen ten() { return {{12000, 13102, 12003, 12004, 12005, 12006, 12007, 13003, 12009, 13111}}; }

static ItemShop goods()
{
	return {{{TYPE_ITEM, staminaPill, 2, 20, 5, 0, 9, 12},
			 {TYPE_ITEM, goldScroll, 2, 300, 0, -1, 1, 0},
			 {TYPE_ITEM, goldKey, 2, 60, 0, -1, -1, 99999},
			 {TYPE_ITEM, pepperFish, 2, 5, 19, 0, 0, 3}}};
}

static VipPacks packs()
{
	VipPacks packs;
	Rewards inside = {{TYPE_ITEM, goldScroll, 1}, {TYPE_ITEM, brokenTreasures, 5}, {TYPE_ITEM, advancePill, 50}};
	// Sixteen packs, for levels 0 to 15. The first field is -1 for levels 0 to 2, 1 for levels 3
	// and 4, and 0 from level 5 on, so all three states are on view.
	for (int level = 0; level < 16; level++)
		packs.vipGiftData.push_back(
			{level < 3 ? -1 : level < 5, level, 980, 480, inside, TYPE_ITEM, brokenTreasures, ""});
	return packs;
}

static PackContents contents() { return {4, packs().vipGiftData[0].items}; }

static PrayerState prayer()
{
	// Of the five plaques in the second row only the one with id 1 also stands in the first row,
	// where it is still dark.
	return {9,
			1,
			10,
			12,
			13,
			86,
			{{0, PLAQUE_LIT}, {1, PLAQUE_DARK}, {2, PLAQUE_DARK}, {3, PLAQUE_LIT}},
			{{4, PLAQUE_DARK}, {5, PLAQUE_STAR}, {1, PLAQUE_DARK}, {6, PLAQUE_DARK}, {7, PLAQUE_DARK}},
			true};
}

static PrayerRewards starRewards()
{
	PrayerRewards rewards{86, {}};
	// The steps 10 and 20 get state 2, 50 and 70 get 1, and 100 and 130 get 0. This fits the 86
	// above, which lies between 70 and 100.
	for (int stars : {10, 20, 50, 70, 100, 130})
		rewards.rows.push_back({stars, stars <= 20 ? 2 : stars <= 70, {TYPE_ITEM, advancePill, stars}});
	return rewards;
}

static const Samples shop = {
	{"UI_shop", [] { return FirstTab{0}; }},
	{"UI_shop", goods},
	{"UI_shop", packs},
	{"UI_shop_enlistEffect",
	 [] {
		 return RecruitedCard{C_GACHA_JINZU, 13003};
	 }},
	{"UI_shop_enlistTen", ten},
	{"UI_shop_giftView", contents},
	{"UI_BuyBoard",
	 [] {
		 return MeterPurchase{TYPE_STM, 1};
	 }},
	{"UI_qifu_main", prayer},
	{"UI_qifu_reward", starRewards},
};
