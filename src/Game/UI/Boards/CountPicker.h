#pragma once

#include <functional>
#include <string>

class Node;

// How many to buy or use: a count from 1 to 99 that four keys change by ten or one, and that never passes its limit.
class CountPicker
{
public:
	// Shops turn each digit by itself, so that ten less than 10 is 0, which can't be bought. The bag and the events
	// stop at 1 and at the limit.
	enum class Manner
	{
		shop,
		use,
		event
	};

	// Without a limit, or with one below 0, the wheels' two digits are all that holds it.
	explicit CountPicker(int limit = -1, Manner manner = Manner::shop);

	// Changes the count by 10, 1, -1 or -10 and gives what to tell the player, if anything.
	std::string press(int step);

	// Why the count can't be confirmed; "" when it can.
	std::string refusal() const;

	int count = 1;

private:
	std::string turnDigit(int step);

	int limit;
	Manner manner;
};

// The keys that change a count, as the layout names them.
struct CountKeys
{
	std::string tenMore = "btn_10_add", tenLess = "btn_10_mns";
	std::string oneMore = "btn_1_add", oneLess = "btn_1_mns";
};

// Lets the keys and the wheels "scrollTen" and "scrollOne" of a board pick a count. `changed` shows what follows from
// it: now, and after every key. The picker has to live as long as the board.
void pickCount(Node &board, CountPicker &picker, std::function<void(int count)> changed, const CountKeys &keys = {});
