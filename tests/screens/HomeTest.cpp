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

// The second half of a double tap doesn't send the board of keys back down.
TEST_F(HomeTest, ADoubleTapOpensTheBoardOfKeys)
{
	for (auto [key, board] : {std::pair{"btn_risk", "btn_8"}, {"btn_battle", "btn_paihangbang"}}) {
		Point where = middleOf(*shown(key));
		for (int click : {1, 2}) {
			stage().touches.press(where, click);
			play(0.05f);
			stage().touches.release(where);
			play(0.05f);
		}
		play(1);
		EXPECT_TRUE(reaches(board)) << key;
	}
}
