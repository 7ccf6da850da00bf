#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgWorldBoss.h"

// Who has hit the boss how hard. Whose blow was the last stands outside the ranking.
class UI_rabbit_report : public PopUp
{
public:
	void create() override;

private:
	struct Ranked
	{
		BossReport::Row player;
		int rank; // 0 for the last blow
	};
	static void fill(Widget &row, const Ranked &ranked);

	Rows<Ranked> list;
};
