/*
 * Takes gifts, awards and the bank's exchange as a player would, and checks that the purse grows
 * by the right sum and no gift is given twice. The tests set the account to round figures first,
 * so that sums can be compared exactly. Waiting times and new days come from moving the clock,
 * never from waiting. Requests sent directly show that the server refuses what the screen wouldn't
 * offer.
 */
#include "Awards.h"
#include "OtherTime.h"
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "message/Account.h"
#include "message/ids/Gift.h"
#include "message/ids/Heartbeat.h"
#include "message/ids/Ui.h"
#include "message/MsgGift.h"
#include "message/RedDots.h"
#include "message/Request.h"
#include "platform/base/Clock.h"

class GiftsTest : public ScreenTest
{
protected:
	// Empties the purse along with setting the level, so later gold comes from gifts alone. It
	// returns once the client knows the level; without that wait the taps would meet the old one.
	void begin(int level)
	{
		change([=](devserver::Account &account) {
			account.level = level;
			account.gold = 0;
		});
		request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false); // he hears of it, too
		EXPECT_TRUE(until([=] { return player().m_level == level; }));
	}

	// As the tutorial's pointer shows it.
	void tapGuided(const std::string &name)
	{
		Widget *found = GameUIManager::getCurForm()->getWidget(name);
		ASSERT_TRUE(found) << name;
		// Touches the middle of the widget on the current form instead of calling it by name, so
		// the place on the screen has to be right, too.
		touch(middleOf(*found));
	}

	// Counts in the client's copy of the page, so it also shows that the news of the taking has
	// arrived.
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
	play(2); // red dots come meanwhile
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
	// Level 10 is still out of reach at level 5, so the purse has to stay at 50 after both
	// requests.
	request(SEND_GIFT, C_GIFT_LEVEL_CLICKGET).i(10).send();
	play(1);
	EXPECT_EQ(player().m_money, 50);
}

TEST_F(GiftsTest, WhoeverStaysIsGivenSomething)
{
	change([](devserver::Account &account) { account.silver = 0; });
	tap("upBtn117");
	ASSERT_TRUE(opens("UI_zaixianjiangli"));
	shot("online_gift");
	request(SEND_GIFT, C_GIFT_ONLINE_CLICKGET).send(); // too early
	play(1);
	EXPECT_EQ(player().m_gold, 0);
	tap("close");
	// Two hundred seconds are enough for the first gift; the button is tapped again so that the
	// form opens with the new time.
	Clock::shift(200);
	tap("upBtn117");
	ASSERT_TRUE(opens("UI_zaixianjiangli"));
	tap("btn_get");
	Clock::shift(0);
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_gold, 5000);
	EXPECT_FALSE(GameUIManager::isOpen("UI_zaixianjiangli"));
}

// Who has taken everything and plays on past midnight finds the new day's gifts.
TEST_F(GiftsTest, ANewDayBringsNewGifts)
{
	OtherTime tomorrow(24 + 15, 0); // by then he has waited long enough, whatever time it is now
	// Set after the clock was moved, so that the three gifts count for the day on which the fourth
	// is asked for.
	change([](devserver::Account &account) { account.today["online gifts"] = 3; });
	request(SEND_GIFT, C_GIFT_ONLINE_CLICKGET).send(); // the day's last
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	// With the last gift of the day taken, the button leaves the main screen.
	EXPECT_FALSE(shown("upBtn117"));
	auto signInWaits = [] { return account<RedDots>().lit(RD_GIFT_LOGIN); };
	// Both days have to be signed for before the red dot goes out.
	for (int day : {1, 2}) {
		request(SEND_GIFT, C_GIFT_DAILYSIGN_CLICKGET).i(day).send();
		ASSERT_TRUE(opens("UI_getitem"));
		tap("close");
	}
	EXPECT_FALSE(signInWaits());

	// One minute past the midnight that follows the 39th hour above, so just the change of day can
	// bring back button and dot.
	OtherTime::set(48, 1);
	EXPECT_TRUE(until([&] { return shown("upBtn117") && signInWaits(); }));
}

// Ten gold for the silver of six victories, as often as his VIP level allows.
TEST_F(GiftsTest, TheBankChangesGoldUntilTheDayIsOver)
{
	OtherTime evening(22, 0);
	change([](devserver::Account &account) {
		account.level = 20;
		account.vipLevel = 0;
		// Enough for one exchange of 10 but not for a second: the 5 left make the next tap fail,
		// though the day still allows it.
		account.gold = 15;
	});
	tap("upBtn111");
	ASSERT_TRUE(opens("UI_bank"));
	shot("bank");
	EXPECT_EQ(textOf("leftNum"), "0/2");
	int silver = player().m_gold;
	tap("btn_1");
	ASSERT_TRUE(until([&] { return player().m_gold > silver; }));
	EXPECT_EQ(player().m_money, 5);
	shot("bank_exchanged");
	tap("result/close");
	EXPECT_EQ(textOf("leftNum"), "1/2");

	silver = player().m_gold;
	tap("btn_1"); // too poor
	EXPECT_EQ(player().m_gold, silver);
	EXPECT_EQ(player().m_money, 5);

	// One minute past midnight the count starts again without the form being reopened.
	OtherTime::set(24, 1);
	EXPECT_TRUE(until([] { return textOf("leftNum") == "0/2"; })) << textOf("leftNum");
}

TEST_F(GiftsTest, AwardsWaitUntilTheyAreFetched)
{
	change([](devserver::Account &account) {
		account.gold = 0;
		// Two different sums tell the awards apart: 30 after the first is fetched, and 330 after
		// the key for the rest.
		devserver::keepAward(account, "修灯赔礼", "昨夜修灯，让您摸了会儿黑。", {{devserver::Gold, 0, 30}});
		devserver::keepAward(account, "三倍返还", "金掌柜说话算话。", {{devserver::Gold, 0, 300}});
	});
	request(SEND_UI, C_MATCH_AWARD_LIST).send();
	ASSERT_TRUE(opens("UI_activity_awardList"));
	shot("awards");
	tap("btn_get");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, 30);
	tap("close");
	EXPECT_EQ(textOf("curNum"), "当前奖励数：1");
	tap("btn_getAll");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(player().m_money, 330);
	EXPECT_FALSE(GameUIManager::isOpen("UI_activity_awardList")); // nothing is left in it
}

TEST_F(GiftsTest, EachDayHasAGiftAndThePromisedPartnerStandsBesideThem)
{
	begin(20);
	tap("upBtn115");
	// The dot comes with news from the server, so it is waited for; its absence after the gift
	// would otherwise prove nothing.
	EXPECT_TRUE(until([] { return shown("bt_1/red"); }));
	tap("bt_1");
	ASSERT_TRUE(opens("UI_activity_giftList"));
	tapGuided("lingqu_qiandao");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	shot("gifts_sign_in");
	EXPECT_EQ(player().m_money, 20);
	tap("close");
	EXPECT_FALSE(shown("bt_1/red")) << "nothing waits there any more";
	shot("gifts_menu");

	// The page of opening gifts replaces the one before, so its title tells when it has come.
	request(SEND_GIFT, C_GIFT_OPENSERVER_SENDUI).send();
	ASSERT_TRUE(until([] { return textOf("title_bg/title") == "开服礼包"; }));
	EXPECT_EQ(textOf("loginDay"), "第二天登陆");
	shot("gifts_opening");
	tapGuided("lingqu_kaifu");
	ASSERT_TRUE(opens("UI_getitem"));
	EXPECT_EQ(taken(GiftKind::OpenServer), 1);
}
