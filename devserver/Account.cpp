#include "Account.h"

#include <algorithm>

using namespace devserver;

void Meter::refill(int64_t now)
{
	if (value >= max || counted == 0) {
		counted = now;
		return;
	}
	int64_t points = std::min<int64_t>((now - counted) / secondsPerPoint, max - value);
	value += int(points);
	counted += points * secondsPerPoint;
}

int Meter::toNext(int64_t now) const { return value >= max ? 0 : int(secondsPerPoint - (now - counted)); }

int Meter::toFull(int64_t now) const { return value >= max ? 0 : toNext(now) + (max - value - 1) * secondsPerPoint; }

void Account::begin(const std::string &role, int partner)
{
	roleName = role;
	static const int partners[] = {13100, 13117, 13104};
	cards.push_back({++lastGuid, partners[partner], 1, 0});
	order[1] = cards.back().guid;
	for (int helper : {10000, 10001, 11000})
		cards.push_back({++lastGuid, helper});
	for (int gear = 20001; gear <= 20004; gear++)
		gears.push_back({++lastGuid, gear});
	give(1001002, 5); // for stamina, for energy, for friendship and for advancing
	give(1002002, 5);
	give(1003001, 10);
	give(1104001, 10);
	progress[70000][0] = Appeared;
}

StageState Account::state(const Stage &stage) const
{
	auto chapter = progress.find(stage.chapter);
	return chapter == progress.end() ? Closed : StageState(chapter->second.at(size_t(stage.index)));
}

int Account::held(int itemId) const
{
	auto stack = std::ranges::find(items, itemId, &Stack::dataId);
	return stack == items.end() ? 0 : stack->count;
}

void Account::give(int itemId, int count)
{
	for (Stack &stack : items)
		if (stack.dataId == itemId) {
			stack.count += count;
			return;
		}
	items.push_back({++lastGuid, itemId, count});
}

Card *Account::card(int guid)
{
	auto found = std::ranges::find(cards, guid, &Card::guid);
	return found == cards.end() ? nullptr : &*found;
}
