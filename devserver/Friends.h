#pragma once

#include "Account.h"

namespace devserver {
// Whom a player knows, by their ids.
struct Circle
{
	std::vector<int> friends;
	std::vector<int> gifts;	 // whose energy waits for him
	std::vector<int> coming; // whom he has invited, and who will be there in a moment

	KEPT(Circle, friends, gifts, coming)
};
inline Circle &circleOf(Account &account) { return account.own<Circle>("friends"); }
}
