/*
 * Pairs names of battle and chapter screens with functions that make the record each is shown
 * with. The data is made up on the spot, except that FightLayer gets its wave from sampleWave().
 */
#include "battle/BattleStage.h"
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"

// The prize holds 500 gold and two small stamina pills.
static StageVictory victory() { return {{1, "", {{TYPE_GOLD, 0, 500}, {TYPE_ITEM, smallStaminaPill, 2}}}, 1, 80}; }

static const Samples mapFight = {
	{"UI_selectboss", [] { return ChapterMap{70000}; }},
	{"UI_jy_selectboss", [] { return ChapterMap{71001}; }},
	{"UI_weituo", [] { return ChapterLetter{70001}; }},
	{"UI_tongguanjiangli", [] { return ChapterReward{70001}; }},
	{"FightLayer", [] { openBattle({sampleWave()}); }},
	{"UI_zhandoushengli", victory},
	{"UI_zhandoushibai", [] { return Defeat{}; }},
	{"UI_shengji",
	 [] {
		 return LevelUp{{1, 5, 4, 30, 1, 1, 30, 32, 5, 6}};
	 }},
};
