/*
 * Supplies made-up data for the screens of the peak contest: rivals, enemies, a purchase, the
 * ranking and the rewards. UI_force appears three times, as a contest, as a podium and with a list
 * of enemies, because one form shows these different messages.
 */
#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "Game/UI/Force/UI_force_buyNum.h"
#include "message/MsgDecisive.h"
#include "platform/base/Clock.h"

static PeakState rivals(PeakKind kind)
{
	// The end is reckoned when the sample is asked for, so the countdown starts near 45 seconds
	// whenever it is opened.
	PeakState state{kind, 128, 5230, 5, 3, Clock::wallSeconds() + 45};
	state.playerList = {{{101, "星河下的小渔夫", 74, 412800, 95, 13009, 0},
						 {102, "夜航船上的灯", 71, 352600, 80, 13007, 0},
						 {103, "采珠不下水", 66, 298100, 50, 13104, 0}}};
	return state;
}

static const TeamIconList team = {{13007, 0}, {13104, 0}, {13000, 0}, {12024, 0}, {11005, 0}};

static PeakRanking ranking()
{
	PeakRanking ranking{9, 5230, {}};
	// Twelve rows fall evenly, from 98 and 980 to 87 and 870.
	for (int n = 0; n < 12; n++)
		ranking.rows.push_back({101 + n, "万灯不灭", 98 - n, 980 - 10 * n, team});
	return ranking;
}

static PeakRewards tiers()
{
	Rewards rewards = {{TYPE_DFMONEY, 0, 60}, {TYPE_PGOLD, 0, 30}, {TYPE_GOLD, 0, 50000}};
	return {{{"第1名", rewards}, {"第2名", rewards}, {"第3名", rewards}, {"第4名至第10名", rewards}}};
}

static const Samples force = {
	{"UI_force", [] { return rivals(PEAK_CONTEST); }},
	{"UI_force", [] { return rivals(PEAK_PODIUM); }},
	{"UI_force",
	 [] {
		 return PeakEnemies{{{102, "月下磨刀", 43, 188600, 120, team}}};
	 }},
	{"UI_force_buyNum", [] { return PeakPurchase{17}; }},
	{"UI_force_rangeList", ranking},
	{"UI_force_rewardList", tiers},
};
