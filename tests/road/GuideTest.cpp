#include "Beginner.h"

#include "Game/objs/Player.h"

// The first hour as somebody plays it who does what the guide says.
TEST(GuidedHour, LeadsToTheTwelfthLevel)
{
	Road road{960, true};
	Beginner beginner{road};
	ASSERT_NO_FATAL_FAILURE(beginner.arrive());
	ASSERT_TRUE(beginner.playUntil([] { return player().m_level >= 7; }));
	EXPECT_EQ(beginner.defeats, 0);
	ASSERT_TRUE(beginner.playUntil([] { return player().m_level >= 12; }));
	EXPECT_LE(beginner.mostInARow, 5);
	EXPECT_GE(beginner.pointedAt, 60);
}
