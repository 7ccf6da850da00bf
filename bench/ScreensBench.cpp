#include "../tests/battle/BattleStage.h"
#include "Limits.h"
#include "Quads.h"

#include "Game/objs/Objects.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/forms.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"
#include "message/UIMessage.h"

#include <benchmark/benchmark.h>

#include <ctime>

// ---- the home screen at rest, against handing its quads straight to the renderer ----

static std::unique_ptr<BattleStage> atHome()
{
	auto screen = std::make_unique<BattleStage>(Stage::Options{.offscreen = true});
	registerForms();
	open("MainUI");
	for (int i = 0; i < 60; i++)
		screen->frame();
	return screen;
}

static void drawHome(benchmark::State &state)
{
	auto screen = atHome();
	timeFrames(state, screen->stage, 0.016f);
}

static void drawHomeStraight(benchmark::State &state)
{
	auto screen = atHome();
	timeQuads(state, screen->stage);
}
BENCHMARK(drawHome)->Unit(benchmark::kMicrosecond)->Repetitions(9)->ReportAggregatesOnly();
BENCHMARK(drawHomeStraight)->Unit(benchmark::kMicrosecond)->Repetitions(9)->ReportAggregatesOnly();
static Limited home{{"the home screen at rest, against its quads alone", "drawHome", "drawHomeStraight", "", 1.5}};

// ---- opening a screen whose pictures are there ----

static double milliseconds()
{
	timespec spent{};
	clock_gettime(CLOCK_THREAD_CPUTIME_ID, &spent);
	return double(spent.tv_sec) * 1e3 + double(spent.tv_nsec) / 1e6;
}

static std::map<std::string, Payload> screens()
{
	Rewards nine(9, RewardTriple{TYPE_ITEM, 1001001, 2});
	return {
		{"MainUI", Nothing{}},
		{"UI_fubenSelect", Nothing{}},
		{"UI_jy_fubenSelect", Nothing{}},
		{"UI_selectboss", ChapterMap{70003}},
		{"UI_jy_selectboss", ChapterMap{71003}},
		{"UI_mapfightzhunbei", StageInfo{70003, 1, 10, 0, 6, 90, nine}},
		{"UI_lianzhanjiesuan", SweepResults{{nine, nine, nine}}},
		{"UI_zhandoushengli", StageVictory{{1, "", nine}, 1, 0}},
		{"UI_zhandoushibai", Defeat{}},
		{"UI_shengji", LevelUp{{1, 1, 1, 1, 1, 1, 1, 1, 1, 1}}},
		{"UI_weituo", ChapterLetter{70003}},
		{"UI_tongguanjiangli", ChapterReward{70003}},
		{"UI_getitem", RewardList{"获得", "", nine}},
		{"UI_select_reward", RewardChoice{"请选择", 1, nine}},
		{"UI_item_desc", ShownObject{createObj(TYPE_ITEM, 1001001, 1)}},
	};
}

// The slowest of them with its first frame, each at the best of its openings. The first of every pair keeps the
// pictures.
static void openScreens(benchmark::State &state)
{
	auto screen = atHome();
	std::map<std::string, double> best;
	for (auto _ : state) {
		for (const auto &[form, payload] : screens()) {
			open(form, payload);
			screen->frame();
			double start = milliseconds();
			open(form, payload);
			screen->frame();
			double took = milliseconds() - start;
			GameUIManager::returnToUI("MainUI");
			while (GameUIManager::openForms().size() > 1)
				GameUIManager::getCurForm()->closeForm();
			screen->frame();
			auto [known, isNew] = best.emplace(form, took);
			known->second = std::min(known->second, took);
		}
	}
	auto slowest = std::max_element(best.begin(), best.end(), [](auto &a, auto &b) { return a.second < b.second; });
	state.SetLabel(slowest->first);
	state.counters["ms"] = slowest->second;
}
BENCHMARK(openScreens)->Unit(benchmark::kMillisecond)->Iterations(5);
static Limited opening{{"milliseconds to open the slowest screen and draw it", "openScreens", "", "ms", 1000.0 / 60}};
