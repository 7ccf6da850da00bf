#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UI/TeamForm/Places.h"

using LineUpTest = ScreenTest;

TEST_F(LineUpTest, ShowsWhatASwapDoesToTheBonds)
{
	open("UI_team_assistList", LineUpPlace{0});
	tap("btn_view");
	ASSERT_TRUE(opens("UI_team_cooChange"));
	shot("team_bond_change");
	EXPECT_EQ(textOf("text2"), "失去连携");
	EXPECT_EQ(player().getCardByPos(0)->m_dataId, 13000) << "nobody has moved yet";
}
