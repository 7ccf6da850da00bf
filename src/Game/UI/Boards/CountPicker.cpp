/*
 * Keeps a count and shows it on two wheels of digits. A key calls `press`, which changes the count
 * by the rules of its `Manner` or returns a message; `pickCount` shows the message and then turns
 * the wheels to the count. In a shop the count can become 0, so `refusal` has to be asked before
 * it is used.
 */
#include "Game/UI/Boards/CountPicker.h"

#include "message/Front.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/ScrollView.h"

#include <algorithm>

constexpr int highest = 99; // on two wheels

namespace {
struct Texts
{
	const char *tooMany, *tooFew, *none;
};
}

static const Texts &textsOf(CountPicker::Manner manner)
{
	// One row for each `Manner`, in the order of the enum, which is the index.
	static const Texts texts[] = {
		{"超过您的最大购买数量", "不能小于最小购买数量", "请先选择要购买的数量"},
		{"超过您的最大使用数量", "使用数量不能少于1个", "请先选择要使用的数量"},
		{"超过您的最大购买数量", "购买数量不能少于1个", "请先选择要购买的数量"},
	};
	return texts[int(manner)];
}

CountPicker::CountPicker(int limit, Manner manner)
	: limit(limit < 0 ? highest : std::min(limit, highest)), manner(manner)
{
}

std::string CountPicker::press(int step)
{
	if (manner == Manner::shop)
		return turnDigit(step);
	if (step > 0 && count >= limit)
		return textsOf(manner).tooMany;
	if (step < 0 && count <= 1)
		return textsOf(manner).tooFew;
	// With a limit of 15, ten more than 8 gives 15; ten less than 8 gives 1.
	count = std::clamp(count + step, 1, limit);
	return "";
}

std::string CountPicker::turnDigit(int step)
{
	// Only the single step is refused here. Ten less goes on: 10 becomes 0, and 5 becomes -5,
	// which is set to 1 below.
	if (step == -1 && count <= 1)
		return textsOf(manner).tooFew;
	int wanted = count + step;
	if (wanted > highest) // the wheel of the tens stands at 9
		return "";
	if (wanted < 0)
		wanted = 1;
	// With a limit of 50, ten more than 45 stops at 50 without a word. Only the next press,
	// already at the limit, is refused, as is any single step beyond it.
	bool refused = wanted > limit && (step == 1 || count == limit);
	if (!refused)
		count = std::min(wanted, limit);
	return refused ? textsOf(manner).tooMany : "";
}

std::string CountPicker::refusal() const { return count > 0 ? "" : textsOf(manner).none; }

// ---- wheels ----

static void fillWheel(ScrollView &wheel)
{
	wheel.inertia = false;
	wheel.setTouch(false); // only the keys turn it
	Size cell = wheel.size;
	wheel.setContentSize({cell.width, cell.height * 10});
	for (int digit = 0; digit < 10; digit++) {
		auto label = MyGui::createFrom(
			{{"label", ""}, {"skin", "text/count"}, {"letters", 38}, {"text", std::to_string(digit)}});
		label->anchor = {0.5f, 0.5f};
		// Digit 0 lies lowest and 9 highest, so jumping to the bottom shows 0.
		label->at = {cell.width / 2, cell.height * (float(digit) + 0.5f)};
		wheel.content.add(label);
	}
	wheel.jumpToBottom();
}

static void turnWheel(Node &board, const char *name, int digit)
{
	// Percent runs from the top: 9 is at 0, 0 at 100, and 3 at about 67.
	widget<ScrollView>(board, name).scrollToPercent((1 - float(digit) / 9) * 100, 0.2f);
}

void pickCount(Node &board, CountPicker &picker, std::function<void(int count)> changed, const CountKeys &keys)
{
	fillWheel(widget<ScrollView>(board, "scrollTen"));
	fillWheel(widget<ScrollView>(board, "scrollOne"));
	// Holds board and picker by reference and is copied into every key's handler, so both must
	// outlive the keys.
	auto show = [&board, &picker, changed = std::move(changed)] {
		turnWheel(board, "scrollTen", picker.count / 10);
		turnWheel(board, "scrollOne", picker.count % 10);
		changed(picker.count);
	};
	for (auto &[key, step] : {std::pair{keys.tenMore, 10}, {keys.tenLess, -10}, {keys.oneMore, 1}, {keys.oneLess, -1}})
		onTap(board, key, [&picker, show, step = step] {
			if (std::string said = picker.press(step); !said.empty())
				front().toast(said);
			show();
		});
	show();
}
