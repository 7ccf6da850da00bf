/*
 * Turns cards, gears and treasures back into what was put into them, in two ways. Decomposing
 * destroys the chosen things and hands out what was spent on them plus what each leaves behind;
 * rebirth costs gold, keeps the thing and sets its progress back to the start. Overloads for the
 * three types answer what may be melted or reborn, what it costs and what is left, so that melt
 * and rebear are written once. Both ways end in giveBack.
 */
#include "answers/Answers.h"
#include "Raising.h"

#include "Game/tables/Tables.h"
#include "message/ids/Equip.h"

#include <algorithm>
#include <set>

using namespace devserver;

// ---- melting down ----

// What is worn doesn't melt, nor what only a rebirth sets back.
static bool melts(const Card &card) { return card.slot < 0 && card.advance == 0; }
static bool melts(const Gear &gear) { return gear.ownerSlot < 0; }
// A refining crystal is what treasures of the higher grades leave behind, so it doesn't melt
// itself.
static bool melts(const Treasure &treasure)
{
	return treasure.ownerSlot < 0 && treasure.refined == 0 && treasure.dataId != refiningCrystal;
}

// What a thing itself leaves behind, beside all that was spent on it.
static Rewards remainsOf(const Card &card)
{
	return {{Magatama, 0, magatamaOf(recordOrEmpty<CardCfg>(card.dataId).quality)}};
}

static Rewards remainsOf(const Gear &gear)
{
	return {{Silver, 0, gearPrice(1, recordOrEmpty<GearCfg>(gear.dataId).quality)}};
}

static Rewards remainsOf(const Treasure &treasure)
{
	int grade = recordOrEmpty<TreasureCfg>(treasure.dataId).quality;
	if (grade >= Quality_S)
		return {{TreasureReward, refiningCrystal, 1}};
	// Below Quality_S only the kind and id come from the last entry of the level price; the amount
	// depends on the grade alone.
	Reward essence = priceOfLevel(treasure).back();
	return {{essence.kind, essence.id, essencesOf(grade)}};
}

static Rewards melt(auto &things, const std::set<int> &guids)
{
	Rewards left;
	// The test also collects: a thing's rewards are read just before it is erased. Guids that
	// aren't owned or don't melt are passed over, and the set keeps one named twice from counting
	// twice.
	std::erase_if(things, [&](const auto &thing) {
		if (!guids.contains(thing.guid) || !melts(thing))
			return false;
		for (const Rewards &more : {spentOn(thing), remainsOf(thing)})
			left.insert(left.end(), more.begin(), more.end());
		return true;
	});
	return summed(left);
}

// The client sends these as plain numbers, counted from 0, so their order is part of the protocol.
enum Goods
{
	Partners,
	Equipment,
	Treasures
};

static void giveBack(Guest &guest, const std::string &title, const Rewards &rewards)
{
	guest.account->grant(rewards);
	tellChanges(guest);
	tellRewards(guest, title, "窑里取出来的，一样不少：", rewards);
}

static void decompose(Guest &guest, int goods, const std::vector<int> &chosen)
{
	Account &account = *guest.account;
	std::set<int> guids(chosen.begin(), chosen.end());
	Rewards left = goods == Partners	? melt(account.cards, guids)
				   : goods == Equipment ? melt(account.gears, guids)
				   : goods == Treasures ? melt(account.treasures, guids)
										: Rewards();
	if (left.empty())
		return guest.say("这些都不能分解");
	giveBack(guest, "分解成功", left);
}

// ---- rebirth ----

static int rebirthPrice(const Card &card)
{
	const auto &prices = tables().resolve.chongsheng_huoban_cost;
	// Advance picks the price, and beyond the table the last one holds: with four prices, advance
	// 6 pays prices[3].
	return prices[size_t(std::clamp(card.advance, 0, int(prices.size()) - 1))];
}
static int rebirthPrice(const Gear &) { return tables().resolve.chongsheng_zhuangbei_cost[0]; }
static int rebirthPrice(const Treasure &) { return tables().resolve.chongsheng_baowu_cost[0]; }

static bool canBeReborn(const Card &card) { return card.slot < 0 && card.level > 1; }
static bool canBeReborn(const Gear &gear) { return gear.ownerSlot < 0 && gear.level > 1; }
static bool canBeReborn(const Treasure &treasure)
{
	return treasure.ownerSlot < 0 && (treasure.level > 1 || treasure.refined > 0);
}

static void renew(Card &card) { card.level = 1, card.advance = card.exp = 0, card.training = {}; }
static void renew(Gear &gear) { gear.level = 1, gear.spent = 0; }
static void renew(Treasure &treasure) { treasure.level = 1, treasure.refined = 0; }

// A partner's patience is worth a little more.
static Rewards thanksTo(const Card &card) { return {{Magatama, 0, rebirthPrice(card)}}; }
// For a Card the plain overload above wins over this template; gears and treasures end up here and
// add nothing.
static Rewards thanksTo(const auto &) { return {}; }

static void rebear(Guest &guest, auto *thing)
{
	if (!thing || !canBeReborn(*thing))
		return guest.say("现在还不能重生");
	if (!guest.pay({{Gold, 0, rebirthPrice(*thing)}}))
		return;
	// Both lists must be made before renew, which wipes the level and advance that they are worked
	// out from.
	Rewards back = spentOn(*thing), thanks = thanksTo(*thing);
	back.insert(back.end(), thanks.begin(), thanks.end());
	renew(*thing);
	giveBack(guest, "重生成功", back);
}

static void rebirth(Guest &guest, int goods, int guid)
{
	Account &account = *guest.account;
	if (goods == Partners)
		rebear(guest, account.card(guid));
	else if (goods == Equipment)
		rebear(guest, account.gear(guid));
	else
		rebear(guest, account.treasure(guid));
}

static const Answers kiln = {
	{SEND_EQUIP, C_ALL_SPLITE, decompose},
	{SEND_EQUIP, C_CARD_REBORN, rebirth},
};
