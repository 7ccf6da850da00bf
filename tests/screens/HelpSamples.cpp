#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "Game/tables/Tables.h"
#include "Game/UI/Help/UI_xinshoubangzhu_info.h"
#include "message/Account.h"
#include "message/MsgHelp.h"

static HelpTopic topic() { return {&tables().newerHelp_All.front()}; }

static AssistantCounters counters() { return {{3, 2, 1, 1, 1, 18, 20, 1, 2}}; }

static DailyTasksCame tasks()
{
	const std::string sheet = "UI_mainmenu/smallIcon_";
	account<MsgHelp>().dailyTasks = {
		{1, "分人一口", "给好友送5次精力", sheet + "01.png", 0, "songjingli", "进度：5/5", TASK_READY,
		 {{TYPE_PGOLD, 0, 5}, {TYPE_EXPP, 0, 5000}}},
		{2, "赶个晚场", "打3次活动副本", sheet + "03.png", 0, "huodongfuben", "进度：1/3", TASK_OPEN, {{TYPE_EXPP, 0, 200}}},
		{3, "鞠个躬", "去竞技场打3场", sheet + "06.png", 0, "jingjichang", "进度：3/3", TASK_TAKEN,
		 {{TYPE_PGOLD, 0, 5}, {TYPE_EXPP, 0, 123456}, {TYPE_ITEM, 1104001, 3}}},
	};
	return {};
}

static const Samples help = {
	{"UI_xinshoubangzhu_info", topic},
	{"UI_xiaozhushou", counters},
	{"UI_meirirenwu", tasks},
	{"UI_meirirenwu", [] { return DailyTaskClaimed{1}; }},
};
