#pragma once

#include "Account.h"

// What a player has spent, day by day.
namespace devserver {
struct Ledger
{
	std::map<int64_t, int> days;

	void add(int amount);
	int since(int64_t day) const;

	KEPT(Ledger, days)
};

Ledger &goldSpent(Account &account);  // kept by `Account::pay`
Ledger &goldBought(Account &account); // for real money
Ledger &yuanPaid(Account &account);
Ledger &recharges(Account &account); // how many there were

// Books a recharge and gives its gold; the first one brings three times as much, and a gift. Events and VIP levels go
// by these books.
void recharge(Account &account, int yuan, int gold);

// Lifts the VIP level to what he has paid for, and tells how much the next one takes. A level that he has stays.
void countVipLevel(Account &account);
const Rewards &firstRechargeGift();

// A card that pays gold on thirty days.
struct MonthCard
{
	int64_t until = 0; // the day after its last

	int daysLeft() const;

	KEPT(MonthCard, until)
};
MonthCard &monthCard(Account &account);
void buyMonthCard(Account &account);
constexpr int monthCardProduct = 4; // as the payment services know it

// What it pays each day, and what comes with it in a player's first days; how many of those are left, -1 when they are
// over.
const Rewards &monthCardPay();
const Rewards &monthCardGift();
int monthCardGiftDays(const Account &account);
}
