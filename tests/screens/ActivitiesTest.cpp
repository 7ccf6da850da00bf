/*
 * Drives the activity pages by request and by tapping, and compares what they show with the purse,
 * the stamps and the list of running events. openEvent asks for one event and waits until the open
 * form holds a page with that id; page() reads the form's contents anew at each call, so a test
 * can wait for the form to move to another event. Tests that depend on the hour set it before they
 * open anything.
 */
#include "OtherTime.h"
#include "ScreenTest.h"

#include "Events.h"
#include "Game/objs/Player.h"
#include "Game/UI/Activities/Activity.h"
#include "Ledger.h"
#include "message/Account.h"
#include "message/ids/Activity.h"
#include "message/MsgActivity.h"
#include "message/Request.h"

class ActivitiesTest : public ScreenTest
{
protected:
	static std::shared_ptr<BaseForm> fair() { return GameUIManager::getUIFormByName("UI_Activitys"); }
	static ActivityPage page()
	{
		// While no form is open, a page with an empty id comes back, so the id can be polled from
		// the moment of the request.
		return fair() ? fair()->given<ActivityPage>({"", "", ByteReader("")}) : ActivityPage{"", "", ByteReader("")};
	}

	void openEvent(const std::string &id)
	{
		request(SEND_ACTIVITYS, C_ACTIVITY_ASKLIST).s(id).send();
		ASSERT_TRUE(until([&] { return fair() && page().id == id; })) << id;
		play(0.5f);
	}
};

// Reads on from where the reader stands until nothing is left. The reader is taken by value, so it
// is this function's own that runs down.
static std::string bytesOf(ByteReader in)
{
	std::string bytes;
	while (in.left() > 0)
		bytes += char(in.b());
	return bytes;
}

// The page that stands must outlive whatever a server sends.
TEST_F(ActivitiesTest, ADamagedPageIsNotBuilt)
{
	openEvent("Act05_FirstCharge2");
	// This is a copy, because openEvent brings new messages while the loop runs, and the account's
	// own list may change with them.
	auto events = account<MsgActivity>().activitylist;
	EXPECT_EQ(events.size(), 19u);
	for (const ActivityEntry &event : events) {
		openEvent(event.id);
		EXPECT_EQ(takeMissingNames(), std::set<std::string>()) << event.id;
		std::string kind = page().page, whole = bytesOf(page().data);
		EXPECT_TRUE(createActivity(kind, event.id, ByteReader(whole))) << kind;
		// Every shorter length is tried, from nothing at all to one byte less than the whole, and
		// each must be refused.
		for (size_t length = 0; length < whole.size(); length++)
			EXPECT_FALSE(createActivity(kind, event.id, ByteReader(whole.substr(0, length)))) << kind << " " << length;
		// Four bytes at a time are overwritten, at every eleventh place. No result is expected,
		// since such a number may be acceptable where it happens to fall; the call only has to
		// return.
		for (const char *wild : {"\xff\xff\xff\x7f", "\xff\xff\xff\xff"})
			for (size_t place = 0; place + 4 <= whole.size(); place += 11)
				createActivity(kind, event.id, ByteReader(std::string(whole).replace(place, 4, wild, 4)));

		// Half a page of the same event is given to the open form. The node that stood last in the
		// layer must still stand there alive, which holds only if the form leaves the old contents
		// alone when it can't build the new.
		Node *shown = fair()->layer->children().back().get();
		fair()->take(ActivityPage{kind, event.id, ByteReader(whole.substr(0, whole.size() / 2))});
		EXPECT_EQ(fair()->layer->children().back().get(), shown);
		EXPECT_FALSE(shown->dead());
	}
}

TEST_F(ActivitiesTest, TheMenuLeadsFromPageToPage)
{
	tap("upBtn114");
	ASSERT_TRUE(opens("UI_Activitys"));
	// The second event is noted and the first one opened, so that the tap has to change the page.
	std::string next = account<MsgActivity>().activitylist[1].id;
	openEvent(account<MsgActivity>().activitylist[0].id);
	tap(next + "/icon");
	EXPECT_EQ(page().id, next);
	EXPECT_TRUE(shown(next + "/bg"));
	tap("btn_main");
	EXPECT_FALSE(GameUIManager::isOpen("UI_Activitys"));
}

// What was claimed is in the purse, and its key gives way to the stamp without reopening anything.
TEST_F(ActivitiesTest, WhatIsClaimedGetsItsStamp)
{
	// The recharge and the month card are entered before the first page opens, so that the pages
	// find something to claim.
	change([](devserver::Account &account) {
		recharge(account, 648, 6480);
		buyMonthCard(account);
	});
	for (auto [id, key] : {std::pair("Act01_TimeGet1", "bt_get"), std::pair("Act06_YueKa3", "bt_get_0"),
						   std::pair("Act07_FanLi1", "bt_get_0"), std::pair("Act10_SignGet1", "btn_get"),
						   std::pair("Act15_BPGet1", "bt_get")}) {
		openEvent(id);
		// The stamp is named after its key: for bt_get it is "claimed bt_get".
		EXPECT_FALSE(shown("claimed " + std::string(key))) << id;
		tap(key);
		ASSERT_TRUE(opens("UI_getitem")) << id;
		tap("close");
		EXPECT_TRUE(shown("claimed " + std::string(key))) << id;
		shot("claimed_" + std::string(id));
	}
}

// Who stays at a page past midnight has the new day before him.
TEST_F(ActivitiesTest, ANewDayChangesThePageAtOnce)
{
	OtherTime afternoon(15, 0);
	change(devserver::buyMonthCard);
	openEvent("Act06_YueKa3");
	// Hour 16 is still the day that began the test and allows the first claim. Hour 24 is past
	// midnight, and the key must come back although the page isn't opened again.
	for (int hour : {16, 24}) {
		OtherTime::set(hour, 1);
		ASSERT_TRUE(until([] { return reaches("bt_get_0"); })) << hour;
		tap("bt_get_0");
		ASSERT_TRUE(opens("UI_getitem"));
		tap("close");
	}
}

// So do the keys of what a recharge has earned.
TEST_F(ActivitiesTest, ARechargeChangesThePageAtOnce)
{
	openEvent("Act06_YueKa3");
	EXPECT_EQ(textOf("leftDays_text_0"), "您还没购买哦");
	tap("bt_buy_0");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	EXPECT_EQ(textOf("leftDays_text_0"), "月卡生效中\n剩余30天");
	EXPECT_FALSE(shown("Act05_FirstCharge2")) << "it was for the first one";
	tap("bt_get_0");
	ASSERT_TRUE(opens("UI_getitem"));
}

TEST_F(ActivitiesTest, WhoeverLooksAtAnEventThatEndsIsLedOn)
{
	openEvent("Act05_FirstCharge2");
	tap("bt_chongzhi");
	ASSERT_TRUE(opens("UI_chongzhi"));
	// Both screens have a key of this name: the tap before led from the event to the recharge
	// screen, and this one buys there.
	tap("bt_chongzhi");
	ASSERT_TRUE(opens("UI_getitem"));
	// The form has to move to whatever heads the list now. The check after it is needed because
	// the wait would also succeed if the ended event still stood first.
	EXPECT_TRUE(until([] { return page().id == account<MsgActivity>().activitylist[0].id; }));
	EXPECT_NE(page().id, "Act05_FirstCharge2");

	GameUIManager::returnToUI("MainUI");
	openEvent("Act19_FengCe1");
	for (int thanks = 0; thanks < 3; thanks++) {
		tap("bt_get");
		ASSERT_TRUE(opens("UI_getitem"));
		tap("close");
	}
	EXPECT_TRUE(until([] { return page().id != "Act19_FengCe1"; }));
	EXPECT_FALSE(shown("Act19_FengCe1")) << "nothing is left there";
}

TEST_F(ActivitiesTest, APackIsOpenedBeforeItIsExchanged)
{
	openEvent("Act09_Trans1");
	touch({566, 350}); // what the second exchange gives
	ASSERT_TRUE(opens("UI_shop_giftView"));
	EXPECT_EQ(textOf("textInfo"), "该礼包包含以下物品");
	shot("exchange_pack");
}

TEST_F(ActivitiesTest, TheFundIsPaidOnceAndPaysByLevel)
{
	openEvent("Act04_Fund1");
	int gold = player().m_money;
	tap("bt_buy");
	EXPECT_EQ(textOf("bt_buy"), "已购买");
	tap("scroll/bt_chongzhi"); // of the first level
	ASSERT_TRUE(opens("UI_getitem"));
	// The fund takes 1000 and its first level gives 300 back, so the purse ends 700 below where it
	// began.
	EXPECT_TRUE(until([&] { return player().m_money == gold - 1000 + 300; })) << player().m_money - gold;
}

TEST_F(ActivitiesTest, TheLimitedShopSellsNoMoreThanItHas)
{
	openEvent("Act08_LimitShop1");
	int gold = player().m_money, price = numberOn("text_price", "");
	tap("btn_buy");
	ASSERT_TRUE(opens("UI_activity_selectNum"));
	EXPECT_EQ(textOf("ownNum"), "当前可购买3个");
	// Ten more than the first would be eleven, but the number stops at the three that may be
	// bought, and so does the total.
	tap("btn_10_add");
	EXPECT_EQ(textOf("totelPrice"), std::to_string(3 * price));
	tap("btn_yes");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	EXPECT_TRUE(until([&] { return player().m_money == gold - 3 * price; }));
	EXPECT_EQ(textOf("btn_buy"), "卖光啦");
}

TEST_F(ActivitiesTest, AHuntIsFreeOnceAndThenCostsGold)
{
	openEvent("Act11_Shoguntrea1");
	int gold = player().m_money;
	EXPECT_EQ(textOf("costFree"), "今日免费探宝1次");
	tap("explore1");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	EXPECT_FALSE(shown("costFree"));
	EXPECT_EQ(player().m_money, gold);
	tap("btn_view");
	ASSERT_TRUE(opens("UI_mufu_valuableView"));
	tap("chBox3");
	EXPECT_EQ(textOf("curText"), "1/1");
	shot("hunt_prizes");
}

TEST_F(ActivitiesTest, TheMerchantShowsHimselfInTheEvening)
{
	OtherTime evening(18, 30);
	change([](devserver::Account &account) { devserver::merchantsDay(account) = 0; });
	ASSERT_TRUE(opens("UI_qianwang_yuzhou", 300));
	open("UI_option_notice"); // he waits until it has been read
	play(0.1f);
	EXPECT_FALSE(shown("btn_qianwang"));
	GameUIManager::closeUIFormByName("UI_option_notice");
	shot("merchant");
	tap("btn_qianwang");
	ASSERT_TRUE(opens("UI_Activitys"));
	EXPECT_EQ(page().id, "Act18_BlackShop1");
	shot("merchant_page");
	// This wait is expected to run out, so it takes its full time whenever the test passes.
	EXPECT_FALSE(until([] { return GameUIManager::isOpen("UI_qianwang_yuzhou"); }, 5)) << "he comes once";
}
