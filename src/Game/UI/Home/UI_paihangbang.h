#pragma once

#include "Game/UI/Bars/FullScreen.h"
#include "Game/UI/Rows.h"
#include "message/MsgRank.h"

// The rankings. The first three stand in the moonlight, everybody follows below. Each key asks the server for its
// ranking; what comes is shown, whoever asked.
class UI_paihangbang : public FullScreen
{
public:
	void create() override;

private:
	void updateRankInfo(const Ranking &news);

	Ranking ranking;
	Rows<RankRow> players;
	Rows<FamilyRankRow> families;
};
