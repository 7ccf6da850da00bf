#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "message/MsgQiFu.h"

// What the day's stars are changed for. One key fetches all that they are enough for.
class UI_qifu_reward : public PopUp
{
public:
	void create() override;

private:
	void refreshForm(const PrayerRewards &rewards);
};
