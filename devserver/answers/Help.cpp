#include "answers/ActDun.h"
#include "answers/Answers.h"
#include "answers/Explore.h"
#include "answers/Force.h"
#include "answers/Tower.h"
#include "Dots.h"
#include "Ledger.h"
#include "Privileges.h"

#include "Game/tables/Tables.h"
#include "message/ids/Help.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"

using namespace devserver;

// ---- the tasks of a day ----

namespace {
// Something to be done some times. What is counted stands in `Account::today`.
struct Task
{
	std::string key; // where the client leads
	std::string name, text, picture;
	int level; // from which on it is given
	int times; // stands in the text as {n}
	std::string counted;
	int gold;
	int soul; // in tenths of a victory's
	int familyCoins = 0;
};
}

// All of them give 40 gold and three victories' soul.
static const std::vector<Task> &tasks()
{
	static const std::vector<Task> all = {
		{"fuben", "走走老路", "打赢{n}关剧情副本", "icons/item/item3301.png", 1, 10, "stages won", 10, 5},
		{"songjingli", "分人一口", "给好友送{n}次精力", "icons/item/item2010.png", 1, 3, "energy given", 5, 2},
		{"vellbank", "听个响", "在云港银行兑换{n}次", "icons/item/item2004.png", 1, 1, "bank exchanges", 0, 1},
		{"lingyueka", "卡不白办", "领今天的月卡金币", "icons/item/item2201.png", 1, 1, "month card", 0, 1},
		{"zhaomu", "点张卷轴", "招募{n}次", "icons/item/item3701.png", 5, 1, "partners drawn", 5, 2},
		{"tevanishangdian", "照顾生意", "在阿岚商店买{n}样", "icons/item/item2001.png", 5, 1, "bought at the counter",
		 0, 1},
		{"weituo", "跑跑腿", "探索{n}次", "icons/item/item1301.png", 9, 10, "steps explored", 5, 2},
		{"duobao", "敲敲门", "夺宝{n}次，输赢都算", "newhelpicons/baowu.png", 10, 3, "snatches", 5, 2},
		{"jingjichang", "鞠个躬", "去竞技场打{n}场", "icons/item/item2009.png", 14, 3, "rivals challenged", 5, 2},
		{"huodongfuben", "赶个晚场", "打{n}次活动副本", "icons/item/item3302.png", 20, 3, "dungeons fought", 5, 3},
		{"hanulaixi", "哄大娘睡觉", "晚上九点打满潮{n}次", "icons/item/item3030.png", 20, 3, "tides fought", 0, 2},
		{"tuanduifuben", "全家出动", "打{n}次团队副本", "icons/item/item3027.png", 22, 2, "family fights", 0, 2,
		 familyShare},
		{"qifu", "翻块福牌", "祈福{n}次", "icons/item/item3713.png", 30, 8, "prayers", 0, 1},
		{"dianfengzhan", "上山吹风", "打{n}场战巅峰", "icons/item/item3029.png", 32, 5, "peak battles", 0, 2},
		{"yongzhezhita", "再亮一层", "观星塔挑战{n}次", "UIRes/UIProject/UI_res/UI_paihangbang/select_yongzheta.png",
		 40, 3, "floors fought", 0, 2},
	};
	return all;
}

constexpr int tasksOfADay = 6; // that many, and the day was a good one

// Who has done enough of them is rewarded for the day as well. Nobody has to buy the monthly card for that.
static Task wholeDay(const Account &account)
{
	auto isForAll = [&](const Task &task) { return task.level <= account.level && task.key != "lingyueka"; };
	int times = std::min(int(std::ranges::count_if(tasks(), isForAll)), tasksOfADay);
	return {"fuben", "今天辛苦了", "领完{n}件每日任务的奖励", "icons/item/item3504.png", 1, times, "tasks rewarded", 0,
			0};
}

// A piece of the set after the one that the story gives at his level, another one each day.
static Rewards gearOfTheDay(const Account &account)
{
	constexpr int fromLevel = 10;
	const auto &sets = tables().all<GearsetCfg>();
	if (account.level < fromLevel || sets.size() == 0)
		return {};
	int set = std::min(gearSetOf((account.level - 5) / 2) + 1, sets.size() - 1);
	return {{GearReward, (sets.begin() + set)->equips[size_t(Clock::localDay() % 4)], 1}};
}

// The last one is the day's as a whole.
static std::vector<Task> tasksFor(const Account &account)
{
	constexpr int nobodys = 1000;
	std::vector<Task> all = tasks();
	if (peakRestsToday())
		std::ranges::find(all, "dianfengzhan", &Task::key)->level = nobodys;
	all.push_back(wholeDay(account));
	return all;
}

static Rewards rewardsOf(const Account &account, const Task &task)
{
	Rewards rewards;
	if (task.gold > 0)
		rewards.push_back({Gold, 0, task.gold});
	if (task.soul > 0)
		rewards.push_back({Soul, 0, soulAt(account.level) * task.soul / 10});
	if (task.familyCoins > 0)
		rewards.push_back({FamilyCoins, 0, task.familyCoins});
	if (rewards.empty()) {
		rewards = gearOfTheDay(account);
		rewards.push_back({Experience, 0, 2 * expAt(account.level)});
	}
	return rewards;
}

enum TaskState
{
	Claimable,
	Claimed,
	ToBeDone
};

static int &rewarded(Account &account, int id) { return account.today["task " + std::to_string(id)]; }

static TaskState stateOf(Account &account, const Task &task, int id)
{
	return rewarded(account, id) ? Claimed : account.today[task.counted] >= task.times ? Claimable : ToBeDone;
}

// What can be taken comes first, what was taken last.
static void showTasks(Guest &guest)
{
	Account &account = *guest.account;
	const std::vector<Task> all = tasksFor(account);
	constexpr int pictureFile = 1;
	ByteWriter rows;
	int count = 0;
	for (TaskState state : {Claimable, ToBeDone, Claimed})
		for (int id = 0; id < std::ssize(all); id++) {
			const Task &task = all[size_t(id)];
			if (task.level > account.level || stateOf(account, task, id) != state)
				continue;
			std::string text = task.text, times = std::to_string(task.times);
			if (size_t place = text.find("{n}"); place != std::string::npos)
				text.replace(place, 3, times);
			int done = std::min(account.today[task.counted], task.times);
			rows.i(id).s(task.name).s(text).s(task.picture).i(pictureFile).s(task.key);
			rows.s("进度：" + std::to_string(done) + "/" + times).i(state);
			write(rows, rewardsOf(account, task));
			count++;
		}
	guest.tell(REC_HELP, S_DAILYTASK_VIEW, {ByteWriter().i(count).bytes + rows.bytes});
}

static void reward(Guest &guest, int id)
{
	Account &account = *guest.account;
	const std::vector<Task> all = tasksFor(account);
	bool known = id >= 0 && id < std::ssize(all) && all[size_t(id)].level <= account.level;
	if (!known || stateOf(account, all[size_t(id)], id) != Claimable) {
		guest.tell(REC_HELP, S_DAILYTASK_RECDIVE, ByteWriter().i(id).i(0));
		if (known && stateOf(account, all[size_t(id)], id) == ToBeDone) // a new day has begun under the open list
			guest.say("新的一天开始了，任务从头来过");
		return showTasks(guest);
	}
	Rewards rewards = rewardsOf(account, all[size_t(id)]);
	rewarded(account, id) = 1;
	account.today["tasks rewarded"]++;
	account.grant(rewards);
	guest.tell(REC_HELP, S_DAILYTASK_RECDIVE, ByteWriter().i(id).i(1));
	showTasks(guest); // the day as a whole has come closer
	tellRewards(guest, "每日任务", all[size_t(id)].name + "，街坊们都看在眼里：", rewards);
}

static const Dot taskDone{RD_MEIRIRENWU, "", [](Guest &guest) {
							  Account &account = *guest.account;
							  const std::vector<Task> all = tasksFor(account);
							  for (int id = 0; id < std::ssize(all); id++)
								  if (const Task &task = all[size_t(id)];
									  task.level <= account.level && stateOf(account, task, id) == Claimable)
									  return true;
							  return false;
						  }};

// ---- the assistant ----

// What is left of the day, in the order in which the assistant thinks of it.
static void showCounters(Guest &guest)
{
	Account &account = *guest.account;
	auto pillsLeft = [&](int meter, const char *promise) {
		return privilege(account.vipLevel, promise) - account.pillsBought(meter);
	};
	Meter steps = account.own<Exploration>("exploration").steps;
	steps.refill(Clock::wallSeconds());
	ByteWriter body;
	body.i(dungeonFightsLeft(account));
	body.i(privilege(account.vipLevel, "每天可在云港银行兑换银币") - account.today["bank exchanges"]);
	body.i(pillsLeft(Stamina, "每天可购买体力丹")).i(pillsLeft(Energy, "每天可购买精力丹"));
	body.i(monthCard(account).daysLeft() > 0 && !account.today["month card"]).i(steps.value);
	body.i(peakBattlesLeft(account)).i(eggFightsLeft(account)).i(towerResetsLeft(account));
	guest.tell(REC_HELP, S_SMALL_HELPER, body);
}

static const Answers help = {
	{SEND_HELP, C_DAILYTASK_VIEWLIST, showTasks},
	{SEND_HELP, C_DAILYTASK_RECDIVE, reward},
	{SEND_HELP, C_SMALL_HELPER, showCounters},
};
