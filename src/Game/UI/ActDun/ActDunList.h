#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgActDun.h"

// The activity dungeons, with what opens them and how often they can still be fought today, and below them the ways to
// the tower and to the evening's boss.
class ActDunList : public FullScreen
{
public:
	void create() override;
	Widget *getWidget(std::string_view widgetName) override;

private:
	void fill(Widget &row, const ActDunRow &dungeon);
	void enter(int dungeon);

	Rows<ActDunRow> dungeons;
};
