/*
 * Supplies made-up data for the family screens, so that they can be shown without a server. The
 * table pairs a form's name with a function that builds the message for it, and the chapter number
 * is shared by the messages that need one.
 */
#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "Game/UI/Family/FamilyWords.h"
#include "message/FightSession.h"
#include "message/MsgFamily.h"
#include "message/MsgFight.h"

constexpr int chapter = 73001;

// The four chapters differ in their states and in their last value, from 10000 through 6425 down
// to 0.
static FamilyDungeon everyState()
{
	return {12860, 2, 6, {{73001, 1, 3, 0, 10000}, {73002, 1, 2, 2, 6425}, {73003, 1, 1, 2, 0}, {73004, 0, 0, 2, 0}}};
}

static FamilyChapter halfWay() { return {chapter, {{2, 10000}, {2, 10000}, {1, 255}, {}, {}, {}, {}}}; }

static Rewards drops() { return {{TYPE_GOLD, 0, 12000}, {TYPE_FAMILYMONEY, 0, 50}, {TYPE_EQUIP, 20001, 1}}; }

static DamageRank damage()
{
	DamageRank ranking{chapter};
	DamageRank::Row best{1, 101, "灶上炖着汤", 61, {{13100, 0}}, "灯下有饭", 864200};
	ranking.killer = {best, "2026-12-22 21:40:07"};
	for (int rank = 1; rank <= 12; rank++) {
		// Copied anew from best in each round, so the division doesn't add up: rank 2 gets 432100.
		DamageRank::Row row = best;
		row.rank = rank;
		row.damage /= rank;
		ranking.allPlayers.push_back(row);
		// Cleared after the first list has its copy, so the family's name is missing from the
		// members' rows alone.
		row.familyName.clear();
		ranking.memberPlayers.push_back(row);
	}
	return ranking;
}

static const Samples family = {
	{"UI_family_changeNotice",
	 [] {
		 return FamilyWords{FamilyWords::notice, "今晚八点开团队副本，没吃饱的先去吃饭。"};
	 }},
	{"UI_family_option",
	 [] {
		 return FamilyJoinRule{1, 30};
	 }},
	{"UI_family_fuben", everyState},
	{"UI_family_fuben_reward",
	 [] {
		 return FamilyChapterDrops{chapter, drops()};
	 }},
	{"UI_gh_selectboss", halfWay},
	{"UI_familyfightzhunbei", [] { return StageInfo{chapter, 3, 2, 1, 5, 0, drops()}; }},
	{"UI_familyfightshengli",
	 [] {
		 return FamilyDungeonOver{"本次战斗造成伤害：3186420", "副本进度：42.55%", "获得家族币：150", drops()};
	 }},
	{"UI_family_damageRank", damage},
};
