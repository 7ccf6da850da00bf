/*
 * Keeps daily books of gold and money, and derives from them the first recharge bonus and the VIP
 * level. A month card is bought through an ordinary recharge, so it counts in the same books.
 */
#include "Ledger.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "platform/base/Clock.h"
#include "Privileges.h"

#include <algorithm>

namespace devserver {
void Ledger::add(int amount) { days[Clock::localDay()] += amount; }

// Includes the day itself; since(0) gives the total. The sum is 64 bits wide and capped, so the
// result fits an int.
int Ledger::since(int64_t day) const
{
	int64_t sum = 0;
	for (auto each = days.lower_bound(day); each != days.end(); ++each)
		sum += each->second;
	return int(std::min<int64_t>(sum, 2'000'000'000));
}

// The four books share one type; only the name tells them apart.
Ledger &goldSpent(Account &account) { return account.own<Ledger>("gold spent"); }
Ledger &goldBought(Account &account) { return account.own<Ledger>("gold bought"); }
Ledger &yuanPaid(Account &account) { return account.own<Ledger>("yuan paid"); }
Ledger &recharges(Account &account) { return account.own<Ledger>("recharges"); }

const Rewards &firstRechargeGift()
{
	static const Rewards gift = {{GearReward, 23001, 1},   {ItemReward, goldStrongbox, 1}, {ItemReward, goldChest, 2},
								 {ItemReward, goldKey, 2}, {ItemReward, staminaPill, 10},  {ItemReward, silverCase, 1}};
	return gift;
}

void recharge(Account &account, int yuan, int gold)
{
	goldBought(account).add(gold);
	// Has to be asked before this recharge is booked below. The book of bought gold gets the plain
	// amount: a first recharge of 300 books 300 and grants 900.
	if (recharges(account).days.empty()) {
		gold *= 3;
		account.grant(firstRechargeGift());
	}
	yuanPaid(account).add(yuan);
	recharges(account).add(1);
	account.grant({{Gold, 0, gold}});
	countVipLevel(account);
}

void countVipLevel(Account &account)
{
	int highest = int(tables().chongZhi.tequan_desc.size()) - 1, paid = yuanPaid(account).since(0);
	// Reads the level anew at each call, so it follows the loop. If the next levels took 60 and
	// 300 and he had paid 100, he would rise once and lack 200.
	auto missing = [&] { return privilege(account.vipLevel + 1, "累计充值") - paid; };
	// The bound comes first, so no level beyond the table is looked up.
	while (account.vipLevel < highest && missing() <= 0)
		account.vipLevel++;
	account.goldToNextVip = account.vipLevel < highest ? missing() : 0;
}

MonthCard &monthCard(Account &account) { return account.own<MonthCard>("month card"); }

int MonthCard::daysLeft() const { return int(std::max<int64_t>(0, until - Clock::localDay())); }

// Worth 235 gold in the shop, as it says on the card.
const Rewards &monthCardPay()
{
	static const Rewards pay = {
		{Gold, 0, 150}, {ItemReward, staminaPill, 2}, {ItemReward, energyPill, 2}, {ItemReward, advancePill, 10}};
	return pay;
}

const Rewards &monthCardGift()
{
	static const Rewards gift = {
		{ItemReward, goldScroll, 1}, {ItemReward, purpleStoneBag, 2}, {ItemReward, advancePill, 50}};
	return gift;
}

int monthCardGiftDays(const Account &account)
{
	constexpr int64_t firstDays = 7;
	// Gives 7 on the first day and 1 on the seventh, then -1; 0 is never returned.
	int64_t left = account.firstDay + firstDays - Clock::localDay();
	return left > 0 ? int(left) : -1;
}

void buyMonthCard(Account &account)
{
	constexpr int yuan = 30, gold = 300, days = 30;
	recharge(account, yuan, gold);
	MonthCard &card = monthCard(account);
	// A running card is extended: on day 100, until 110 becomes 140. One that has run out counts
	// from today.
	card.until = std::max(card.until, Clock::localDay()) + days;
	if (monthCardGiftDays(account) > 0)
		account.grant(monthCardGift());
}
}
