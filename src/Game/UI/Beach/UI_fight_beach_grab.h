#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgBeach.h"

// Who helps at a stall, each with his partners: the player can win one of them over. Opened with the `StallRecord`.
class UI_fight_beach_grab : public PopUp
{
public:
	void create() override;

private:
	void grab(int helper);

	Rows<StallPlayer> helpers;
};

// Who took what from whom of late. Opened, and told anew, with a `GrabLog`.
class UI_fight_beach_grab_info : public PopUp
{
public:
	void create() override;

private:
	Rows<GrabLog::Row> log;
};

// The rules, which stand in the layout.
class UI_fight_beach_rule : public PopUp
{
public:
	void create() override;
};
