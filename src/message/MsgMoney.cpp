/*
 * Takes the server's new amounts of currencies, VIP level, stamina, energy and battle power into
 * the player and announces each change. The amounts are totals, not differences. sets and fills
 * build handlers from pointers to members, so that one function serves several currencies or both
 * meters; moneyReplies chooses the members.
 */
#include "message/MsgMoney.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/Changes.h"
#include "message/Families.h"
#include "message/ids/Money.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "platform/base/Clock.h"

// A reply that sets one currency; spending is heard.
static auto sets(int Player::*currency, const char *sound = "")
{
	// The old amount must be compared before it is overwritten: going from 500 to 300 plays the
	// sound, going to 700 doesn't. An empty sound keeps the currency silent.
	return [currency, sound](int amount) {
		int &held = player().*currency;
		if (amount < held && *sound)
			front().playEffect(sound);
		held = amount;
		changed(CurrencyChanged{});
	};
}

struct VipLevel
{
	int level;
	int goldToNext;
};

static VipLevel readVipLevel(ByteReader &in) { return {in.i(), in.i()}; }

static void setVipLevel(const VipLevel &vip)
{
	player().m_vipLevel = vip.level;
	player().m_nextVipLevelNeedGold = vip.goldToNext;
	changed(PlayerChanged{});
}

struct Meter
{
	int value;
	int maximum;
	int secondsToNext;
	int secondsToFull;
};

static Meter readMeter(ByteReader &in) { return {in.i(), in.i(), in.i(), in.i()}; }

static auto fills(Value Player::*meter, int64_t MsgMoney::*next, int64_t MsgMoney::*full)
{
	// The handler runs long after fills has returned, so it captures the member pointers by value.
	return [=](const Meter &news) {
		(player().*meter).setValue(news.value);
		(player().*meter).setMaxValue(news.maximum);
		// The reply counts seconds from now; the sum is a moment of the wall clock, so 120
		// arriving at 10000 is stored as 10120.
		account<MsgMoney>().*next = Clock::wallSeconds() + news.secondsToNext;
		account<MsgMoney>().*full = Clock::wallSeconds() + news.secondsToFull;
		changed(MetersChanged{});
	};
}

static void setBattlePower(int power)
{
	int before = player().m_battleNum;
	player().m_battleNum = power;
	// A power of 0 before means that there is nothing to compare with yet, so the first value
	// isn't shown as a gain. From 1200 to 1150 tells -50; the subtraction is done in 64 bits so
	// that it can't overflow.
	if (before > 0 && power != before)
		front().tellAll(BattlePowerChanged{int64_t(power) - before});
	changed(PlayerChanged{});
}

void moneyReplies(Replies &on)
{
	const char *coins = "sound/uiEffect/common_coin_change1.mp3";
	const char *beads = "sound/uiEffect/common_coin_change2.mp3";
	on.family(REC_MONEY);
	on.aside(S_GOLD_UPDATA, readInt, sets(&Player::m_gold, coins));
	on.aside(S_PGOLD_UPDATA, readInt, sets(&Player::m_money, coins));
	on.aside(S_SOULP_UPDATA, readInt, sets(&Player::m_Soulpoint, beads));
	on.aside(S_PRES_UPDATA, readInt, sets(&Player::m_prestige));
	on.aside(S_EXPP_UPDATA, readInt, sets(&Player::jianghun));
	on.aside(S_FAMILY_UPDATA, readInt, sets(&Player::m_familyNum));
	on.aside(S_EXP_UPDATA, readVipLevel, setVipLevel);
	on.aside(S_STM_UPDATA, readMeter, fills(&Player::m_Stamina, &MsgMoney::tiliTime, &MsgMoney::tiliAllTime));
	on.aside(S_ENY_UPDATA, readMeter, fills(&Player::m_Energy, &MsgMoney::jingliTime, &MsgMoney::jingliAllTime));
	on.aside(S_BP_UPDATA, readInt, setBattlePower);
}
