#pragma once

#include "Game/UI/Help/HelpTab.h"
#include "Game/UI/Rows.h"
#include "message/MsgHelp.h"

// What can be done today: how far each task is, what it brings, and the way there.
class UI_meirirenwu : public HelpTab
{
public:
	void create() override;

private:
	void fill(Widget &row, const DailyTaskRecord &task);
	void press(const DailyTaskRecord &task);

	Rows<DailyTaskRecord> itemList;
};
