#pragma once

#include "Game/objs/RewardTriple.h"

#include <array>
#include <string>

enum TaskState
{
	TASK_READY = 0, // the reward can be taken
	TASK_TAKEN = 1,
	TASK_OPEN = 2, // not done yet
};

struct DailyTaskRecord
{
	int taskId = 0;
	std::string taskName;
	std::string taskDesc;
	std::string taskPicPath;
	int picType = 0;	// 0 a frame of a sheet, else a file
	std::string taskGo; // where the button leads
	std::string taskJinDuDesc;
	int taskGetState = TASK_READY;
	Rewards items;
};

struct MsgHelp
{
	std::vector<DailyTaskRecord> dailyTasks;
};

// The daily tasks have come: see MsgHelp.
struct DailyTasksCame
{
};

// The reward of a daily task was taken; its record says so already.
struct DailyTaskClaimed
{
	int taskId = 0;
};

// What is still to be done today, by place: 1 activity dungeons, 2 silver exchanges, 3 and 4 purchases of stamina and
// energy, 5 reward of the monthly card, 6 explorations, 7 peak battles, 8 treasure boss, 9 resets of the tower.
struct AssistantCounters
{
	std::array<int, 9> data{}; // place k stands at k - 1
};

// The training of a card: for hit points, attack and defence the level, the bonus and its limit, and what the last
// training would change.
struct TrainingArtRecord
{
	struct Art
	{
		int level = 0;
		int cur = 0;
		int max = 0;
		int temp = 0;
	};
	int cardId = 0;		   // guid
	int needNum = 0;	   // what a training costs
	bool isChange = false; // the last one waits to be kept or dropped
	std::array<Art, 3> valueForm;
};
