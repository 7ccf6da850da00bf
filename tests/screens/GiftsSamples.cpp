/*
 * Supplies made-up data for the gift screens: sign-in days, the bank and two lists of gifts. Some
 * samples also write to the client's account before they return, since their form reads more than
 * the message carries.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/Gifts/BenefitMenu.h"
#include "message/Account.h"
#include "message/MsgGift.h"
#include "message/MsgPlayer.h"

static const Rewards rewards = {
	{13, purpleInvitation, 1}, {13, goldScroll, 2}, {13, goldChest, 3}, {13, advancePill, 50}};

static GiftPageCame levelGifts()
{
	GiftList page;
	// Twenty rows, for levels 5 to 100, of which the first is ready and the others wait.
	for (int level = 5; level <= 100; level += 5)
		page.rows.push_back({level, rewards, level == 5 ? GIFT_READY : GIFT_WAITS});
	// The message names just the kind of page, so the rows have to be in the account before it is
	// returned.
	account<MsgGift>().pages[GiftKind::Level] = page;
	return {GiftKind::Level};
}

static GiftPageCame openingGifts()
{
	GiftList page;
	for (int day = 1; day <= 30; day++)
		page.rows.push_back({day, rewards, day < 3 ? GIFT_TAKEN : day == 3 ? GIFT_READY : GIFT_WAITS});
	// Row 6 is the seventh day; its partner goes in front of the other rewards.
	page.rows[6].rewards.insert(page.rows[6].rewards.begin(), {TYPE_CARD, 13007, 1});
	account<MsgGift>().pages[GiftKind::OpenServer] = page;
	return {GiftKind::OpenServer};
}

// With every benefit on offer, as no player sees it yet.
static TestSignList testDays()
{
	setActivityIds({1, 2, 3, 4, 8});
	TestSignList days;
	// The number of rows so far gives both the day and the reward: the first round makes day 1
	// with rewards[0]. Four states therefore need four rewards.
	for (int state : {GIFT_TAKEN, GIFT_READY, GIFT_WAITS, GIFT_WAITS})
		days.rows.push_back({int(days.rows.size()) + 1, {rewards[days.rows.size()]}, state});
	return days;
}

static const Samples gifts = {
	{"UI_fengceqiandao", testDays},
	{"UI_3chongli",
	 [] {
		 setActivityIds({1, 2, 3, 4, 8});
		 return Nothing{};
	 }},
	{"UI_bank",
	 [] {
		 return BankData{12, 25, 10, 7800, 50, 39000, {{10, 7800, 1}, {10, 15600, 2}, {10, 39000, 5}, {10, 78000, 10}}};
	 }},
	{"UI_bank",
	 [] {
		 return BankExchange{10, 78000, 10};
	 }},
	{"UI_activity_giftList", levelGifts},
	{"UI_activity_giftList", openingGifts},
};
