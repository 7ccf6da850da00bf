#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgFight.h"

// A stage before the fight: attempts, cost, what may drop, and the ways into it: to fight, or to sweep it without a
// battle. It is opened, and told anew, with the server's `StageInfo`.
class UI_mapfightzhunbei : public PopUp
{
public:
	void create() override;

private:
	void refresh();
	void take(const StageInfo &news);
	void fight() const;

	StageInfo info;
};
