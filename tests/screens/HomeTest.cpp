#include "ScreenTest.h"

using HomeTest = ScreenTest;

// Who taps twice wants the other wheel, not the one he came from.
TEST_F(HomeTest, TheWheelsChangeOnceForADoubleTap)
{
	Point middle = middleOf(*shown("maoxian"));
	touch(middle);
	touch(middle);
	play(1);
	EXPECT_NE(shown("duizhan"), nullptr);
	EXPECT_EQ(shown("maoxian"), nullptr);
}
