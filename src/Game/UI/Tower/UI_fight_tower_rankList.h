#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgTower.h"

// Who has climbed how high. A face leads to its line-up.
class UI_fight_tower_rankList : public PopUp
{
public:
	void create() override;

private:
	void refreshRank(const TowerRanking &ranking);

	Rows<TowerRanking::Row> climbers;
};
