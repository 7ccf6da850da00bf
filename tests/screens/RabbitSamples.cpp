/*
 * Supplies the boss screens with invented records, from the running fight to its report. One
 * screen name may stand several times, with a different type of record or another state of the
 * same type.
 */
#include "play/Samples.h"

#include "Game/tables/Kinds.h"
#include "message/FightSession.h"
#include "message/MsgWorldBoss.h"

static const std::vector<BossDamageRow> best = {
	{"星河下的小渔夫", 8642000}, {"月下磨刀", 7120500}, {"一碗云吞", 6998000}};

static BossFight fight() { return {86, 68'420'000, 100'000'000, 14, 3186420, 40, 26, 1456, 50000, 10, -1, 5, best}; }

static BossReport report()
{
	BossReport report{{{104, "万灯不灭", 98, 86420, true}}};
	// Twelve rows, with ids from 101 to 112, whose damage falls by 500000 each time, from 8642000
	// down to 3142000.
	for (int n = 0; n < 12; n++)
		report.list.push_back({101 + n, "星河下的小渔夫", 74, 8642000 - 500000 * n, false});
	return report;
}

static const Rewards award = {{TYPE_GOLD, 0, 500000}, {TYPE_PRES, 0, 400}};

// UI_rabbit comes up three times: with the fight, with news of hits and with the final result.
static const Samples rabbit = {
	{"UI_rabbit", fight},
	{"UI_rabbit",
	 [] {
		 return BossHits{68'000'000, best, best};
	 }},
	{"UI_rabbit",
	 [] {
		 return BossResult{"星河下的小渔夫", 3186420, "第26名", award};
	 }},
	{"UI_rabbit_entrance",
	 [] {
		 return BossStatus{false, 8076, 86, {"星河下的小渔夫", "月下磨刀", "一碗云吞"}};
	 }},
	{"UI_rabbit_entrance",
	 [] {
		 return BossStatus{true, 700, 86, {"星河下的小渔夫"}};
	 }},
	{"UI_rabbit_fight_result",
	 [] {
		 return WorldBossOver{true, 204800, 25};
	 }},
	{"UI_rabbit_report", report},
};
