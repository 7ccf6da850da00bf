#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "message/MsgWorldBoss.h"

// Where one waits for the evening's boss: when she comes, how strong she is and who hit her hardest. When the time is
// up the server is asked once, and the fight takes the place of this screen.
class UI_rabbit_entrance : public FullScreen
{
public:
	void create() override;

private:
	void refreshShowState(const BossStatus &status);
};
