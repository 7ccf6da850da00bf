/*
 * Drives the option screen by taps and drags, then compares what the player sees with the stored
 * options and the account.
 */
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/UserOption.h"

using OptionTest = ScreenTest;

// What is set holds at once, and is found again.
TEST_F(OptionTest, RemembersSwitchesAndVolumes)
{
	int volume = getUserOption("soundBg", 50);
	tap("btn_battle");
	tap("btn_1");
	ASSERT_TRUE(opens("UI_option"));
	tap("check_danmu");
	drag("soundBar", {-100, 0});
	// The fallback given here is 1, so a 0 can only come from what the tap has stored.
	EXPECT_EQ(getUserOption("ts_danmu", 1), 0);
	EXPECT_LT(getUserOption("soundBg", 50), volume);
	tap("close");
	open("UI_option");
	shot("options");
	// A second tap gives 1 only if the reopened box took up the stored 0.
	tap("check_danmu");
	EXPECT_EQ(getUserOption("ts_danmu", 1), 1);
	// The volume is put back because the tests share one game.
	setUserOption("soundBg", volume);
}

TEST_F(OptionTest, RedeemsACodeOnce)
{
	int gold = player().m_money;
	open("UI_option");
	tap("Btn_DuiHuan");
	tap("btn_getReward");
	EXPECT_EQ(textOf("text"), "激活码不能为空");
	play(3);
	write("inputCode", "XINGHE");
	tap("btn_getReward");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, gold + 100);
	tap("close");
	tap("btn_getReward");
	EXPECT_EQ(textOf("text"), "这个激活码已经用过了");
}
