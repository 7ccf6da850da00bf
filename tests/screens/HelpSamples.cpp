/*
 * Fills three help screens with sample data, filed under the name of the screen that shows it.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Kinds.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Help/UI_xinshoubangzhu_info.h"
#include "message/Account.h"
#include "message/MsgHelp.h"

static HelpTopic topic() { return {&tables().newerHelp_All.front()}; }

static AssistantCounters counters() { return {{3, 2, 1, 1, 1, 18, 20, 1, 2}}; }

// DailyTasksCame is returned empty, so the list has to be in the account before. The tasks show
// three states side by side: ready keeps its default, the others are set to open and taken.
static DailyTasksCame tasks()
{
	DailyTaskRecord ready{1, "分人一口", "给好友送5次精力", "icons/item/item2010.png", 1, "songjingli", "进度：5/5"};
	ready.items = {{TYPE_PGOLD, 0, 5}, {TYPE_EXPP, 0, 5000}};
	DailyTaskRecord open{2, "赶个晚场", "打3次活动副本", "icons/item/item3302.png", 1, "huodongfuben", "进度：1/3"};
	open.taskGetState = TASK_OPEN;
	open.items = {{TYPE_EXPP, 0, 200}};
	DailyTaskRecord taken{3, "鞠个躬", "去竞技场打3场", "icons/item/item2009.png", 1, "jingjichang", "进度：3/3"};
	taken.taskGetState = TASK_TAKEN;
	taken.items = {{TYPE_PGOLD, 0, 5}, {TYPE_EXPP, 0, 123456}, {TYPE_ITEM, advancePill, 3}};
	account<MsgHelp>().dailyTasks = {ready, open, taken};
	return {};
}

// DailyTaskClaimed{1} carries the id of the ready task above.
static const Samples help = {
	{"UI_xinshoubangzhu_info", topic},
	{"UI_xiaozhushou", counters},
	{"UI_meirirenwu", tasks},
	{"UI_meirirenwu", [] { return DailyTaskClaimed{1}; }},
};
