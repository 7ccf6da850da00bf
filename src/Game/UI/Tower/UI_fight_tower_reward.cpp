/*
 * Fills a list with one row per floor whenever the tower's rewards arrive; fillFloor gives a row
 * its title and the icons of what that floor yields.
 */
#include "Game/UI/Tower/UI_fight_tower_reward.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/RewardGrid.h"

static void fillFloor(Widget &row, const TowerRewards::Row &floor)
{
	setText(row, "title", "观星塔第" + std::to_string(floor.floor) + "层");
	fillRewardIcons(row, createObjs(floor.itemList), 3);
}

void UI_fight_tower_reward::create()
{
	PopUp::create();
	show("ui_fight_tower_rewardlist");
	floors = {*this, "listLayer", "ui_fight_tower_rewardItem", fillFloor};
	on<TowerRewards>([this](const TowerRewards &rewards) { floors.show(rewards.rows); });
}
