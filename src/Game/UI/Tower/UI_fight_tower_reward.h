#pragma once

#include "Game/UI/Boards/PopUp.h"
#include "Game/UI/Rows.h"
#include "message/MsgTower.h"

// What each floor of the tower gives.
class UI_fight_tower_reward : public PopUp
{
public:
	void create() override;

private:
	Rows<TowerRewards::Row> floors;
};
