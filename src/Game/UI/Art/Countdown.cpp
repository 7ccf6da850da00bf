#include "Game/UI/Art/Countdown.h"

#include "platform/base/Clock.h"
#include "platform/native/Device.h"
#include "platform/widget/Widget.h"

void countDown(Widget &shown, double seconds, const std::string &atZero, std::function<void()> done)
{
	shown.onFrame({});
	shown.setText(seconds > 0 ? Utils::getStandardTime(seconds) : atZero);
	if (seconds <= 0)
		return;
	double end = double(Clock::steadySeconds()) + seconds;
	shown.onFrame([&shown, end, atZero, done](float) {
		double left = end - double(Clock::steadySeconds());
		shown.setText(left > 0 ? Utils::getStandardTime(left) : atZero);
		if (left > 0)
			return;
		shown.onFrame({});
		if (done)
			done();
	});
}
