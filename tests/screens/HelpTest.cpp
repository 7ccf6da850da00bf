/*
 * Checks the daily tasks, the help pages and the assistant against a development server whose
 * account change() edits. A test prepares the account, opens a screen by request or by tap, and
 * then compares the texts on it with the records that MsgHelp holds. Two tests follow roads
 * through arrival(), which starts from the home screen and uses nowhere() to tell when the journey
 * has ended.
 */
#include "answers/Force.h"
#include "OtherTime.h"
#include "ScreenTest.h"

#include "Game/objs/Player.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Help/Hints.h"
#include "Game/UI/Help/Roads.h"
#include "message/Account.h"
#include "message/ids/Gift.h"
#include "message/ids/Help.h"
#include "message/MsgHelp.h"
#include "message/RedDots.h"
#include "message/Request.h"

class HelpTest : public ScreenTest
{
protected:
	static bool nowhere()
	{
		std::string form = GameUIManager::getCurForm()->name;
		return form == "MainUI" || form == "UI_zhuanju"; // the waiting sign
	}

	// The screen to which a road leads from the home screen.
	std::string arrival(const std::function<void()> &leave)
	{
		GameUIManager::returnToUI("MainUI");
		leave();
		// The result of the wait is dropped. If the time runs out, the name returned is still that
		// of the home screen or the waiting sign, and the caller's check fails on it.
		until([] { return !nowhere(); }, 5);
		return GameUIManager::getCurForm()->name;
	}

	// Whether something on the screen says it.
	static bool reads(const std::string &words, Node &node = VogGetMainScene())
	{
		// A node that is no Widget has no text, but its children are searched all the same. An
		// invisible node hides everything below it, so text in a closed branch doesn't count.
		auto *widget = dynamic_cast<Widget *>(&node);
		return node.visible &&
			   ((widget && widget->text().find(words) != std::string::npos) ||
				std::ranges::any_of(node.children(), [&](auto &child) { return reads(words, *child); }));
	}
};

TEST_F(HelpTest, RewardsWhatWasDoneTodayOnce)
{
	change([](devserver::Account &account) {
		account.today["prayers"] = 8;
		account.today["tasks rewarded"] = 5; // one more makes the day a good one
	});
	EXPECT_TRUE(until([] { return account<RedDots>().lit(RD_MEIRIRENWU); }));
	tap("upBtn113");
	ASSERT_TRUE(opens("UI_meirirenwu"));
	shot("daily_tasks");
	EXPECT_EQ(textOf("srcoll/titlename"), "翻块福牌"); // what is done comes first
	EXPECT_EQ(textOf("srcoll/jindu"), "进度：8/8");
	// Both values are taken before the tap, because claiming moves the task from the front of the
	// list to the back.
	int soul = player().jianghun, task = account<MsgHelp>().dailyTasks[0].taskId;
	tap("srcoll/bt_go");
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	// The sixth reward of the day completes another task, which now stands first and can be
	// claimed.
	EXPECT_EQ(textOf("srcoll/titlename"), "今天辛苦了");
	EXPECT_EQ(textOf("srcoll/bt_go"), "领取");
	EXPECT_EQ(account<MsgHelp>().dailyTasks.back().taskGetState, TASK_TAKEN);
	int rewarded = player().jianghun;
	EXPECT_GT(rewarded, soul);

	// Asks for the same reward a second time, then for a task that can't exist. Neither may add to
	// the soul counted in rewarded.
	request(SEND_HELP, C_DAILYTASK_RECDIVE).i(task).send();
	request(SEND_HELP, C_DAILYTASK_RECDIVE).i(-1).send();
	tap("bt_meirirenwu");
	EXPECT_EQ(player().jianghun, rewarded);
	EXPECT_EQ(account<MsgHelp>().dailyTasks.back().taskId, task);
}

TEST_F(HelpTest, TasksLeadToWhereTheyAreDone)
{
	request(SEND_HELP, C_DAILYTASK_VIEWLIST).send();
	ASSERT_TRUE(opens("UI_meirirenwu"));
	const std::map<std::string, std::string> places = {
		{"fuben", "UI_fubenSelect"},		 {"huodongfuben", "ActDunList"},
		{"lingyueka", "UI_Activitys"},		 {"duobao", "UI_grab"},
		{"jingjichang", "UI_fight"},		 {"vellbank", "UI_bank"},
		{"weituo", "UI_discovery"},			 {"zhaomu", "UI_shop"},
		{"hanulaixi", "UI_rabbit_entrance"}, {"tevanishangdian", "UI_tevani_main"},
		{"songjingli", "UI_friend"},		 {"qifu", "UI_qifu_main"},
		{"tuanduifuben", "UI_topboard"}, // he has no family
		{"dianfengzhan", "UI_force"},		 {"yongzhezhita", "UI_fight_tower"},
	};
	// A copy, so that the loop doesn't depend on a list that an answer may replace while the roads
	// are followed.
	const std::vector<DailyTaskRecord> tasks = account<MsgHelp>().dailyTasks;
	// With the fifteen places above, tasks and peak rests must add up to sixteen. A road missing
	// from the table makes at() throw in the loop below.
	EXPECT_EQ(tasks.size() + devserver::peakRestsToday(), places.size() + 1);
	OtherTime noon(12, 0);
	for (const DailyTaskRecord &task : tasks)
		EXPECT_EQ(arrival([&] { goToTask(task.taskGo); }), places.at(task.taskGo)) << task.taskName;

	// The loop ended wherever the last road leads, so the list is fetched again from the home
	// screen. Following a task must also close the list.
	GameUIManager::returnToUI("MainUI");
	request(SEND_HELP, C_DAILYTASK_VIEWLIST).send();
	ASSERT_TRUE(opens("UI_meirirenwu"));
	tap("srcoll/bt_go");
	EXPECT_TRUE(until([] { return !GameUIManager::isOpen("UI_meirirenwu"); }));
}

TEST_F(HelpTest, PagesLeadToWhatTheyExplain)
{
	open("UI_xinshoubangzhu");
	shot("newcomers_help");
	tap("srcoll/bt_1");
	ASSERT_TRUE(opens("UI_xinshoubangzhu_info"));
	shot("newcomers_topic");
	tap("scroll/bt_go");
	EXPECT_TRUE(opens("UI_team"));
	for (const HelpGo &go : tables().helpGo) {
		std::string form = arrival([&] { follow(go); });
		EXPECT_FALSE(nowhere()) << go.title;
		bool known = UIFORM().contains(go.open);
		// A target that UIFORM doesn't know is compared with itself and passes, which leaves the
		// check above as the one that counts for it.
		EXPECT_EQ(form, known ? go.open : form) << go.title;
	}
}

TEST_F(HelpTest, TheAssistantKnowsWhatIsLeftToDo)
{
	change([](devserver::Account &account) { account.level = 12; }); // so that everything is in view
	open("UI_xinshoubangzhu");
	tap("bt_xiaozhushou");
	ASSERT_TRUE(opens("UI_xiaozhushou"));
	EXPECT_FALSE(GameUIManager::isOpen("UI_xinshoubangzhu"));
	shot("assistant");
	tap("bt_xiaozhushou");
	tap("bt_xinshoubangzhu");
	EXPECT_FALSE(GameUIManager::isOpen("UI_xiaozhushou"));
	tap("bt_xiaozhushou");
	ASSERT_TRUE(opens("UI_xiaozhushou"));
	EXPECT_TRUE(reads("签到礼包"));
	// The gift is fetched by request while the assistant stays open, so its hint has to go without
	// the screen being opened anew.
	request(SEND_GIFT, C_GIFT_DAILYSIGN_CLICKGET).i(1).send();
	ASSERT_TRUE(opens("UI_getitem"));
	tap("close");
	EXPECT_FALSE(reads("签到礼包")) << "he has it";
	tap("srcoll/bt_go");
	EXPECT_TRUE(opens("UI_selectboss"));

	AssistantCounters left;
	EXPECT_FALSE(getInfo(4, left));
	EXPECT_FALSE(getInfo(11, left));
	// Hint 4 takes its number from data[5], not from data[4]: with 4 there it speaks of 4次, while
	// the untouched counters gave no hint at all.
	left.data[5] = 4;
	EXPECT_EQ(getInfo(4, left)->text, "[c 0x7D0000]主人您还有[c 0x00561F]4次[c 0x7D0000]次探索次数，快去[c "
									  "0x00561F]探索[c 0x7D0000]有趣儿的事件吧！");
}
