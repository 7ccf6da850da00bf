/*
 * Makes the tower's records: a floor in play, a sweep, the finished tower, the rewards, the chest
 * and the ranking. The chest's rewards are shared by the floor and the chest screen, so both show
 * the same things.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Kinds.h"
#include "Game/UI/Tower/UI_fight_tower_chest.h"
#include "message/MsgTower.h"

static const Rewards chest{{TYPE_PGOLD, 0, 20}, {TYPE_ITEM, advancePill, 5}};

static TowerStateRecord floorWithChest()
{
	TowerStateRecord tower{.curFloor = 35, .maxFloor = 47, .playerID = 13010, .playerName = "陆观星"};
	tower.condition = "在10个回合内打赢";
	tower.fightTimes = 2;
	tower.freeResetCount = 2;
	tower.rewardList = {{TYPE_ITEM, amuletEssence, 1}, {TYPE_GOLD, 0, 86000}};
	tower.chestList = chest;
	tower.cleanState = 1;
	return tower;
}

static TowerStateRecord swept()
{
	// It starts from the floor with the chest and changes only the resets and the sweep, so the
	// floor, the guard and the rewards stay the same.
	TowerStateRecord tower = floorWithChest();
	tower.freeResetCount = 0;
	tower.resetCost = 20;
	tower.cleanState = 2;
	tower.cleanTime = 12;
	tower.cleanTotalTime = 212;
	return tower;
}

static TowerStateRecord finished()
{
	// All but the state keeps its default.
	TowerStateRecord tower;
	tower.state = 1;
	return tower;
}

static TowerRewards allFloors()
{
	TowerRewards rewards;
	// Sixty rows, with gold rising from 501 on floor 1 to 560 on floor 60.
	for (int floor = 1; floor <= 60; floor++)
		rewards.rows.push_back({floor, {{TYPE_GOLD, 0, 500 + floor}, {TYPE_ITEM, ringEssence, 1}}});
	return rewards;
}

static TowerRanking climbers()
{
	TowerRanking ranking{.rank = 12, .floor = 35};
	// Twelve climbers whose floors fall from 60 to 49, each with a different card, from 13000 to
	// 13011.
	for (int n = 0; n < 12; n++)
		ranking.rows.push_back({101 + n, "星河下的小渔夫", 60 - n, n % 3 ? "灯下有饭" : "", 60 - n, {{13000 + n, 0}}});
	return ranking;
}

static const Samples towerSamples = {
	{"UI_fight_tower", floorWithChest},	  {"UI_fight_tower", swept},
	{"UI_fight_tower", finished},		  {"UI_fight_tower_chest", [] {
		 return ShownChest{chest, true, {70, 400}}; }},
	{"UI_fight_tower_reward", allFloors}, {"UI_fight_tower_rankList", climbers},
};
