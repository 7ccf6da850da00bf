/*
 * Supplies made-up contents for the activity screens, among them a sign-in page written as bytes,
 * a ranking with rewards, and a hunt with its prizes. One list of four rewards feeds the ranking,
 * the hunt's offer and its prizes, so a change to it shows on several screens.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/UI/Activities/UI_Act_choujiang.h"
#include "Game/UI/Activities/UI_activity_super_reward.h"
#include "Game/UI/Activities/UI_mufu_valuable.h"
#include "Game/UI/Activities/UI_mufu_valuableView.h"
#include "message/MsgActivity.h"

static const Rewards goods = {
	{13, purpleInvitation, 1}, {13, goldScroll, 2}, {13, goldChest, 3}, {13, advancePill, 50}};

static HuntPrizes prizes()
{
	HuntPrizes prizes{{}, goods, {}};
	// Fifteen prizes come from four goods: the index wraps, so n = 4 gives the first again and n =
	// 14 the third.
	for (int n = 0; n < 15; n++)
		prizes.data_hanjian.push_back(goods[size_t(n) % goods.size()]);
	return prizes;
}

static std::vector<RankReward> places()
{
	return {{"云港第一剑客", "第1名", 28000, goods},
			{"灯下白", "第2名", 22000, goods},
			{"三更鼓", "第3名", 18000, goods},
			{"望潮", "第4-10名", 12000, goods},
			{"", "第11-50名", 5000, goods}};
}

static ActivityPage porridgeDays()
{
	ByteWriter body;
	body.s("粥天天有，礼天天厚").s("一天签一回").i(1).i(1).i(1).i(1).i(13).i(staminaPill).i(2);
	return {"Act10_SignGet", "Act10_SignGet1", ByteReader(body.bytes)};
}

static const Samples activities = {
	{"UI_Activitys", porridgeDays},
	{"UI_activity_super_reward", places},
	{"UI_Act_choujiang",
	 [] {
		 return FairRecruit{13106, false, 300, {}};
	 }},
	{"UI_mufu_valuable",
	 [] {
		 return HuntOffer{26, 60, 540, goods};
	 }},
	{"UI_mufu_valuableView", prizes},
};
