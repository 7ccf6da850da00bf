/*
 * Builds made-up traders, stalls and streets for the stall screens. stall() fills a record with a
 * holder and as many helpers as asked, and the samples use it as it is, as a visit, as the
 * player's own, or as one place in a street. The information screen gets three samples, each of
 * another type.
 */
#include "play/Samples.h"

#include "Game/UI/Beach/UI_fight_beach_info.h"
#include "Game/UI/Beach/UI_fight_beach_search.h"
#include "Game/UI/GameUIManager.h"
#include "platform/base/Clock.h"

static StallPlayer trader(int id, const char *name, int cards)
{
	StallPlayer player{id, name, 34 + id, "大云港百工坊联合商会"};
	for (int card = 0; card < cards; card++)
		player.cardForm.push_back({13100 + card, 0});
	return player;
}

static StallRecord stall(int id, int grade, int helpers)
{
	StallRecord stall{id, 2, grade, 3, 45 * (7 - grade), 8, 12345, 3 * 3600, 1, 1, trader(1, "星河下的小渔夫", 6)};
	// Helpers are numbered from 2, because the holder has 1.
	for (int helper = 2; helper < 2 + helpers; helper++)
		stall.aidPlayer.push_back(trader(helper, "半夜煮面的人", 3 + helper % 4));
	return stall;
}

static OwnStall held(const StallRecord &stall) { return {STALL_HELD, stall}; }

static StreetView street()
{
	StreetView view{Clock::wallSeconds(), 2, 3, 12};
	// The helpers run 3, 2, 1, 0 and 3 over the five slots.
	for (int slot = 0; slot < 5; slot++)
		view.beach[size_t(slot)] = stall(slot + 1, slot + 1, 3 - slot % 4);
	// Replaces the fourth stall by one without a trader, so that the street shows such a place
	// too.
	view.beach[3] = {.beach_id = 4, .area_id = 2, .beach_type = 5, .street_id = 3, .value = 90};
	view.normal = held(view.beach[2]);
	view.highlight = 4;
	return view;
}

static const Samples beach = {
	{"UI_fight_beach", street},
	{"UI_fight_beach_info", [] { return StallVisit{stall(1, 2, 1)}; }},
	{"UI_fight_beach_info",
	 [] {
		 StallRecord mine = stall(1, 2, 3);
		 return OwnStall{STALL_HELD, mine};
	 }},
	{"UI_fight_beach_info", [] { return stall(1, 2, 3); }},
	{"UI_fight_beach_search",
	 [] {
		 // MainUI must be open by now, since its button is fetched when the sample is made.
		 return StallSearch{Ref(*GameUIManager::getUIFormByName("MainUI")->getWidget("upBtn114")), 3};
	 }},
	{"UI_fight_beach_grab", [] { return stall(1, 2, 3); }},
	{"UI_fight_beach_grab_info",
	 [] {
		 GrabLog log;
		 for (int n = 0; n < 12; n++)
			 log.rows.push_back({n % 3 ? 2 : 1, "2026-12-22 21:40:07", 1, "夜航的老猫[c 0xff0000]", 2,
								 "大云港的提灯匠人", n % 4, 12, n % 7, 3, "半夜煮面的伙计"});
		 return log;
	 }},
};
