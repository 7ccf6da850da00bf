/*
 * Lists the daily tasks from MsgHelp and lets the player claim a reward or go where the task is
 * done. The list is drawn anew whenever the tasks arrive or one is claimed, so press() changes
 * nothing on the screen itself when it claims.
 */
#include "Game/UI/Help/UI_meirirenwu.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/Help/Roads.h"
#include "message/Account.h"
#include "message/ids/Help.h"
#include "message/Request.h"

static void fillRewards(Widget &row, const Rewards &rewards)
{
	constexpr size_t places = 2;
	constexpr float middle = 68;
	// The row has two places; a third reward wouldn't be shown.
	for (size_t i = 0; i < places; i++) {
		const std::string number = std::to_string(i + 1);
		bool there = i < rewards.size();
		setVisible(row, "item_" + number, there);
		if (there)
			fillObject(row, createObj(rewards[i].type, rewards[i].id, rewards[i].num),
					   {.icon = "item_" + number, .count = "itemnum_" + number, .details = true});
	}
	// A lone reward moves to the middle. The other case is set too, so that a row filled again
	// with two rewards doesn't keep it there.
	widget(row, "item_1").at.x = rewards.size() == 1 ? middle : 0;
}

void UI_meirirenwu::fill(Widget &row, const DailyTaskRecord &task)
{
	::setText(row, "titlename", task.taskName);
	::setText(row, "desc", task.taskDesc);
	::setText(row, "jindu", task.taskJinDuDesc);
	::setPicture(row, "tipPic", task.taskPicPath);
	fillRewards(row, task.items);
	// The task's state picks the caption, so their order must be that of the states. A state
	// outside the range is drawn to its nearer end.
	static const char *const captions[] = {"领取", "已领取", "前往"};
	::setText(row, "bt_go", captions[std::clamp(task.taskGetState, int(TASK_READY), int(TASK_OPEN))]);
	::setEnabled(row, "bt_go", task.taskGetState != TASK_TAKEN);
	::onTap(row, "bt_go", [this, task] { press(task); });
}

void UI_meirirenwu::press(const DailyTaskRecord &task)
{
	// Claiming leaves the form open for the next task. A taken task doesn't get here by its key,
	// which fill() has disabled.
	if (task.taskGetState == TASK_READY) {
		request(SEND_HELP, C_DAILYTASK_RECDIVE).i(task.taskId).send();
	} else {
		// Read before the form closes, as the task lives in the tap handler of its row. The form
		// closes even if the key leads nowhere.
		goToTask(task.taskGo);
		closeForm();
	}
}

void UI_meirirenwu::create()
{
	HelpTab::create();
	showTab("ui_xiaozhushou_meiri");
	itemList = {*this, "srcoll", "ui_xiaozhushou_meiri_info",
				[this](Widget &row, const DailyTaskRecord &task) { fill(row, task); }};
	itemList.whenEmpty("今天的事都做完了，去吃碗圆子");
	// Draws from the account, so both events can use it whatever they carry.
	auto refresh = [this] { itemList.show(account<MsgHelp>().dailyTasks); };
	on<DailyTasksCame>(refresh);
	on<DailyTaskClaimed>(refresh);
	keepCurrent([] { request(SEND_HELP, C_DAILYTASK_VIEWLIST).send(); });
}
