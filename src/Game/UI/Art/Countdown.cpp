/*
 * Rewrites a widget's text from its frame handler, each time the whole seconds left have changed.
 */
#include "Game/UI/Art/Countdown.h"

#include "platform/base/Clock.h"
#include "platform/native/Device.h"
#include "platform/widget/Widget.h"

void countDown(Widget &shown, double seconds, const CountDown &look)
{
	auto show = [&shown, look](int64_t left) {
		bool over = left <= 0;
		std::string time = look.before + (over ? "00:00:00" : Utils::getStandardTime(double(left)) + look.after);
		shown.setMarkup(over && !look.atZero.empty() ? look.atZero : time);
	};
	// Ends an earlier countdown even when this one is over at once and sets no handler.
	shown.onFrame({});
	auto before = int64_t(seconds);
	show(before);
	if (before <= 0)
		return;
	shown.onFrame([&shown, show, done = look.done, end = Clock::steadySeconds() + before, before](float) mutable {
		int64_t left = end - Clock::steadySeconds();
		if (left == before)
			return;
		show(before = left);
		if (left > 0)
			return;
		// Taken off before `done` runs, so that `done` may start a new countdown on the same
		// widget.
		shown.onFrame({});
		if (done)
			done();
	});
}
