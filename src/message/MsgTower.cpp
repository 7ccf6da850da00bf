/*
 * Turns the tower's replies into records and hands them to the tower's forms. The readers take the
 * body field by field, so their statements must keep its order. A new floor travels like an
 * ordinary state and only gets a flag on top. Each row is filed under the family that was set
 * last, so that call comes first.
 */
#include "message/MsgTower.h"

#include "message/Families.h"
#include "message/ids/Tower.h"
#include "message/MessageIds.h"
#include "message/Replies.h"

static TowerStateRecord readTower(ByteReader &in)
{
	TowerStateRecord tower;
	tower.state = in.i();
	// Both blocks below hang on this; the two reset fields outside them travel in every state.
	bool climbing = tower.state == 0;
	if (climbing) {
		tower.curFloor = readFromZero(in);
		tower.maxFloor = readFromZero(in);
		tower.playerID = in.i();
		tower.playerName = in.s();
		tower.condition = in.s();
		tower.fightTimes = in.i();
	}
	tower.freeResetCount = in.i();
	if (climbing) {
		tower.rewardList = readRewards(in);
		// A number of its own says whether a chest follows; at 0 or less none does and the next
		// field is cleanState.
		if (in.i() > 0)
			tower.chestList = readRewards(in);
		tower.cleanState = in.i();
		tower.cleanTime = in.i();
		tower.cleanTotalTime = in.i();
		tower.resetGoldCount = in.i();
	}
	tower.resetCost = in.i();
	return tower;
}

static TowerStateRecord readNewFloor(ByteReader &in)
{
	TowerStateRecord tower = readTower(in);
	tower.newFloor = true;
	return tower;
}

static TowerRewards readFloorRewards(ByteReader &in)
{
	return {in.list(in.i(), [](ByteReader &in) { return TowerRewards::Row{in.i(), readRewards(in)}; })};
}

static TowerRanking readRanking(ByteReader &in)
{
	return {in.i(), in.i(), in.list(in.i(), [](ByteReader &in) {
				return TowerRanking::Row{in.i(), in.s(), in.i(), in.s(), in.i(), readTeamIcons(in)};
			})};
}

void towerReplies(Replies &on)
{
	on.family(REC_TOWER);
	on.show(S_TOWER_UI, readTower, "UI_fight_tower", QueueRefresh);
	on.show(S_TOWER_NEWFLOOR, readNewFloor, "UI_fight_tower", QueueRefresh);
	on(S_TOWER_SHOW_CHEST, [] { present("UI_fight_tower", TowerChest{}); });
	on.show(S_TOWER_REWARD, readFloorRewards, "UI_fight_tower_reward", OpenOrRefresh);
	on.show(S_TOWER_RANK, readRanking, "UI_fight_tower_rankList", OpenOrRefresh);
}
