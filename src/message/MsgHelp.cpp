/*
 * Decodes the daily tasks, the counters of the day and the training of a card. The tasks are kept
 * in MsgHelp, so that a later claim can mark one of them as taken, while counters and training are
 * handed to their screens without being stored.
 */
#include "message/MsgHelp.h"

#include "message/Account.h"
#include "message/Families.h"
#include "message/ids/Help.h"
#include "message/MessageIds.h"
#include "message/Records.h"
#include "message/Replies.h"
#include "message/ServerTexts.h"

static DailyTaskRecord readTask(ByteReader &in)
{
	// The fourth value arrives as a picture name and is turned into a path while it is read.
	return {in.i(), in.s(), in.s(), picturePath(in.s()), in.i(), in.s(), in.s(), in.i(), readRewards(in)};
}

using DailyTasks = std::vector<DailyTaskRecord>;

static DailyTasks readTasks(ByteReader &in) { return in.list(in.i(), readTask); }

static void showTasks(const DailyTasks &tasks)
{
	account<MsgHelp>().dailyTasks = tasks;
	present("UI_meirirenwu", DailyTasksCame{}, OpenOrRefresh);
}

struct TaskClaim
{
	int taskId;
	int result;
};

static TaskClaim readClaim(ByteReader &in) { return {in.i(), in.i()}; }

static void claimed(const TaskClaim &claim)
{
	// With a result of 0 or less the task stays as it is and the screen isn't told.
	if (claim.result <= 0)
		return;
	// Doesn't stop at the first match. An unknown id marks nothing.
	for (DailyTaskRecord &task : account<MsgHelp>().dailyTasks)
		if (task.taskId == claim.taskId)
			task.taskGetState = TASK_TAKEN;
	present("UI_meirirenwu", DailyTaskClaimed{claim.taskId});
}

static AssistantCounters readCounters(ByteReader &in)
{
	AssistantCounters counters;
	// The message has no count, so the nine numbers must come in the order of the places.
	for (int &counter : counters.data)
		counter = in.i();
	return counters;
}

static TrainingArtRecord readTraining(ByteReader &in)
{
	TrainingArtRecord record{in.i(), in.i(), in.i() == 1, {}};
	// Three arts with four numbers each. The bonus and its limit are raised to at least 0, so -5
	// becomes 0, while the last number may stay negative, as a training can also lower a value.
	for (auto &art : record.valueForm)
		art = {in.i(), std::max(0, in.i()), std::max(0, in.i()), in.i()};
	return record;
}

void helpReplies(Replies &on)
{
	on.family(REC_HELP);
	on(S_DAILYTASK_VIEW, readTasks, showTasks);
	on(S_DAILYTASK_RECDIVE, readClaim, claimed);
	on.show(S_SMALL_HELPER, readCounters, "UI_xiaozhushou", OpenNew);
	on.show(S_WASH_VIEW, readTraining, "UI_team_spitInfo", HomeThenOpen);
}
