/*
 * Makes up what can be met while exploring: a rival, a boss, a found thing and the rewards for
 * many steps. One screen may stand in the table several times with different content, as a card
 * and an item do here.
 */
#include "play/Samples.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Kinds.h"
#include "message/MsgExplore.h"

static ExploreOpponent rival()
{
	return {112, "锅盖大将军", 47, 201860, 12000, 840, 60, {{13000}, {13100}, {13104}, {12009}, {12016}}};
}

static ExploreStep thing(int kind, int id)
{
	// Only the kind of step and its item are set; the other fields keep their defaults.
	ExploreStep step{.rewardType = EXPLORE_OBJECT};
	step.item = {kind, id, 1};
	return step;
}

static const Samples discovery = {
	{"UI_discovery",
	 [] {
		 return ExploreData{{}, 18, 20, 500, 30};
	 }},
	{"UI_discovery", [] { return thing(TYPE_CARD, 13104); }},
	{"UI_discovery", [] { return thing(TYPE_ITEM, advancePill); }},
	{"UI_discover_pvp", rival},
	{"UI_zhandouzhunbei",
	 [] {
		 return ExploreBossFight{
			 13104, 0, 13104, 0, 0, "陆观星", 0, 64, 48000, 120, Rewards(5, {TYPE_ITEM, advancePill, 1})};
	 }},
	{"UI_tansuojiangli",
	 [] {
		 Rewards two = {{TYPE_GOLD, 0, 20000}, {TYPE_ITEM, advancePill, 2}};
		 return ExploreRewards{46, {{10, two, true}, {30, two}, {60, two}, {100, two}, {200, two}}};
	 }},
};
