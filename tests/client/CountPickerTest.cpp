/*
 * Presses the keys of a CountPicker by a table and checks the count and the message after the last
 * key. The count starts at 1, so 10, -1, -1 gives 11, 10, 9.
 */
#include "Game/UI/Boards/CountPicker.h"

#include <gtest/gtest.h>

static const char *const tooMany = "超过您的最大购买数量", *const tooFew = "不能小于最小购买数量";

TEST(CountPickerTest, FollowsItsKeys)
{
	using enum CountPicker::Manner;
	struct Case
	{
		CountPicker::Manner manner;
		int limit;
		std::vector<int> presses;
		int count;
		std::string said;
	};
	// Nine tens and four ones on top of the first 1 make 95; four more ones make 99, where the
	// count stops even with a limit of 250.
	std::vector<int> to95{10, 10, 10, 10, 10, 10, 10, 10, 10, 1, 1, 1, 1}, to99 = to95;
	to99.insert(to99.end(), 4, 1);
	auto after = [](std::vector<int> presses, int last) {
		presses.push_back(last);
		return presses;
	};
	for (const Case &test : std::vector<Case>{
			 {shop, 1, {1}, 1, tooMany},
			 {shop, 1, {10}, 1, tooMany},
			 {shop, 25, {10, 10, 10}, 25, ""},
			 {shop, 25, {10, 10, 10, 10}, 25, tooMany},
			 {shop, 15, {10, 10, 1}, 15, tooMany},
			 {shop, -1, after(to99, 1), 99, ""},
			 {shop, -1, after(to99, 10), 99, ""},
			 {shop, -1, {10, -1, -10}, 0, ""},
			 {shop, -1, {1, 1, -10}, 1, ""},
			 {shop, -1, {10, -1, -1}, 9, ""},
			 {shop, -1, {-1}, 1, tooFew},
			 {use, 20, {10, 10}, 20, ""},
			 {use, 20, {10, 10, 1}, 20, "超过您的最大使用数量"},
			 {use, 20, {10, -1, -10}, 1, ""},
			 {event, 250, after(to95, 10), 99, ""},
			 {event, 250, after(to99, 10), 99, tooMany},
			 {event, 250, {-10}, 1, "购买数量不能少于1个"},
		 }) {
		CountPicker picker(test.limit, test.manner);
		std::string said;
		// Only the last key's message is kept. With a limit of 25 the third ten stops silently at
		// 25, and the fourth is refused.
		for (int step : test.presses)
			said = picker.press(step);
		EXPECT_EQ(picker.count, test.count) << test.limit << ", " << test.presses.size() << " keys";
		EXPECT_EQ(said, test.said) << test.limit << ", " << test.presses.size() << " keys";
		EXPECT_EQ(picker.refusal().empty(), test.count > 0);
	}
}
