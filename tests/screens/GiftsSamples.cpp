#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "message/Account.h"
#include "message/MsgGift.h"
#include "message/MsgPlayer.h"

static const Rewards rewards = {{13, 1011002, 1}, {13, 1101003, 2}, {13, 1006003, 3}, {13, 1104001, 50}};

static GiftPageCame levelGifts()
{
	GiftList page;
	for (int level = 5; level <= 100; level += 5)
		page.rows.push_back({level, rewards, level == 5 ? GIFT_READY : GIFT_WAITS});
	account<MsgGift>().pages[GiftKind::Level] = page;
	return {GiftKind::Level};
}

static GiftPageCame openingGifts()
{
	GiftList page;
	for (int day = 1; day <= 30; day++)
		page.rows.push_back({day, rewards, day < 3 ? GIFT_TAKEN : day == 3 ? GIFT_READY : GIFT_WAITS});
	page.rows[6].rewards.insert(page.rows[6].rewards.begin(), {TYPE_CARD, 13106, 1});
	account<MsgGift>().pages[GiftKind::OpenServer] = page;
	return {GiftKind::OpenServer};
}

static const Samples gifts = {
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
