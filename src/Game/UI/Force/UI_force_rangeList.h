#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgDecisive.h"

// The ranking of the peak battle. A row leads to its player's line-up.
class UI_force_rangeList : public PopUp
{
public:
	void create() override;

private:
	Rows<PeakRanking::Row> players;
};
