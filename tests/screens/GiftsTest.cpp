#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/MsgGift.h"
#include "message/RedDots.h"
#include "message/Request.h"

class GiftsTest : public ScreenTest
{
protected:
	void begin(int level)
	{
		change([=](devserver::Account &account) {
			account.level = level;
			account.gold = 0;
		});
	}

	// As the tutorial's pointer shows it.
	void tapGuided(const std::string &name)
	{
		Widget *found = GameUIManager::getCurForm()->getWidget(name);
		ASSERT_TRUE(found) << name;
		Rect place = found->windowRect();
		touch({place.x + place.width / 2, place.y + place.height / 2});
	}

	static int taken(GiftKind kind)
	{
		return int(std::ranges::count(account<MsgGift>().pages[kind].rows, GIFT_TAKEN, &GiftRow::state));
	}
};

// The way that the tutorial leads a newcomer.
TEST_F(GiftsTest, ANewcomerOfLevelFiveTakesHisFirstGift)
{
	begin(5);
	tap("upBtn115");
	tap("bt_3");
	ASSERT_TRUE(opens("UI_activity_giftList"));
	shot("gifts_level");
	tapGuided("lingqu_5");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, 50);
	tap("close");
	shot("gifts_level_taken");
	EXPECT_EQ(taken(GiftKind::Level), 1);
	EXPECT_FALSE(account<RedDots>().lit(RD_GIFT_LEVEL));

	request(SEND_GIFT, C_GIFT_LEVEL_CLICKGET).i(5).send(); // once is all
	request(SEND_GIFT, C_GIFT_LEVEL_CLICKGET).i(10).send();
	play(1);
	EXPECT_EQ(player().m_money, 50);
}

TEST_F(GiftsTest, EachDayHasAGiftAndThePromisedPartnerStandsBesideThem)
{
	begin(20);
	request(SEND_GIFT, C_GIFT_DAILYSIGN_SENDUI).send();
	ASSERT_TRUE(opens("UI_activity_giftList"));
	tapGuided("lingqu_qiandao");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	shot("gifts_sign_in");
	EXPECT_EQ(player().m_money, 20);

	request(SEND_GIFT, C_GIFT_OPENSERVER_SENDUI).send();
	ASSERT_TRUE(until([] { return textOf("title_bg/title") == "开服礼包"; }));
	EXPECT_EQ(textOf("loginDay"), "第二天登陆");
	shot("gifts_opening");
	tapGuided("lingqu_kaifu");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(taken(GiftKind::OpenServer), 1);
}
