#include "Beginner.h"

#include "Game/objs/Player.h"

// The first hour of somebody who only follows the tutorial's hand and the road: what she leads him to is enough for
// every battle. Then he looks round by himself.
TEST(GuidedHour, IsWonByWhoeverFollows)
{
	Road road{960, true};
	Beginner beginner{road};
	ASSERT_NO_FATAL_FAILURE(beginner.arrive());
	ASSERT_TRUE(beginner.playUntil([] { return player().m_level >= 12; }));
	EXPECT_EQ(beginner.defeats, 0);
	EXPECT_GE(beginner.pointedAt, 90);
	EXPECT_EQ(player().getCardByPos(2)->getQuality(), Quality_S); // the free gold recruit

	beginner.wantsToTrain = true;
	ASSERT_TRUE(beginner.playUntil([&] { return !beginner.wantsToTrain; }));
	EXPECT_TRUE(player().getCardByPos(3)) << "the fourth place";
}
