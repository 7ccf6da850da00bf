/*
 * Measures whole screens of the game: the home screen against its quads, fifteen screens opened
 * when their pictures are there, and screens and battles opened in a fresh window. The warm case
 * opens each form twice and times the second; the cold ones use FreshWindow, which lets pictures
 * arrive late and looks for the dearest frame. Where openings are repeated, the least time of each
 * counts, so that a disturbance in one round does not.
 */
#include "../tests/battle/BattleStage.h"
#include "Limits.h"
#include "Quads.h"

#include "Game/objs/Objects.h"
#include "Game/tables/ItemIds.h"
#include "Game/UI/Art/IconItem.h"
#include "Game/UI/forms.h"
#include "Game/UI/MapFight/StageRoad.h"
#include "Game/UI/MapFight/UI_tongguanjiangli.h"
#include "Game/UI/MapFight/UI_weituo.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"
#include "message/UIMessage.h"

#include "platform/scene/Decoder.h"

#include <benchmark/benchmark.h>
#include <SDL_timer.h>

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
BENCHMARK(drawHome)->Apply(inRounds);
BENCHMARK(drawHomeStraight)->Apply(inRounds);
static Limited home{{"the home screen at rest, against its quads", "drawHome", "drawHomeStraight", "", 1.3, 3.1}};
static Limited quads{{"quads of the home screen", "drawHome", "", "quads", 420}};
static Limited calls{{"the renderer's calls for it", "drawHome", "", "calls", 3}};

// ---- opening a screen whose pictures are there ----

static std::map<std::string, Payload> screens()
{
	Rewards nine(9, RewardTriple{TYPE_ITEM, smallStaminaPill, 2});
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
		{"UI_item_desc", ShownObject{createObj(TYPE_ITEM, smallStaminaPill, 1)}},
	};
}

static void closeAllBut(const std::string &home)
{
	GameUIManager::returnToUI(home);
	// Ends when a single form is left, so the home form has to be open already.
	while (GameUIManager::openForms().size() > 1)
		GameUIManager::getCurForm()->closeForm();
}

// Each with its first frame, at the best of its openings. The first of every pair keeps the pictures. `ms` is that of
// the slowest, `all` that of all.
static void openScreens(benchmark::State &state)
{
	auto screen = atHome();
	std::map<std::string, double> best;
	for (auto _ : state) {
		for (const auto &[form, payload] : screens()) {
			auto openIt = [&] {
				open(form, payload);
				screen->frame();
			};
			openIt();
			double took = costOf(openIt) * 1000;
			// Closing and the frame after it are not timed; they make each form open over the home
			// screen alone.
			closeAllBut("MainUI");
			screen->frame();
			// emplace leaves an older entry alone, so known holds either the new time or the one
			// to beat.
			auto [known, isNew] = best.emplace(form, took);
			known->second = std::min(known->second, took);
		}
	}
	auto slowest = std::max_element(best.begin(), best.end(), [](auto &a, auto &b) { return a.second < b.second; });
	state.SetLabel(slowest->first);
	state.counters["ms"] = slowest->second;
	for (auto &[form, took] : best)
		state.counters["all"] += took;
	// The library divides by the iterations, so the sum is multiplied by them first: 90 ms over 5
	// rounds is given as 0.45 s and reported as 90 ms a round.
	state.SetIterationTime(state.counters["all"] / 1000 * double(state.iterations()));
}
// Five rounds take the place of the 30 set by inRounds, so Iterations has to come after Apply.
BENCHMARK(openScreens)->Apply(inRounds)->Iterations(5);
// The fifteen may cost 1.3 * 105 = 136.5 times what building the widgets again does.
static Limited each{{"opening 15 screens, against building 60 widgets", "openScreens", "buildAgain", "", 1.3, 105}};
static Limited opening{{"milliseconds to open the slowest screen and draw it", "openScreens", "", "ms", 8}};

// ---- opening a screen for the first time, as in a player's window: pictures and letters come when they are there ----

namespace {
// The flag it sets is shared by the whole program, so the destructor must clear it, or the
// benchmarks that follow would run with it set. For the same reason two of these must not overlap.
struct FreshWindow : BattleStage
{
	FreshWindow() : BattleStage({.offscreen = true})
	{
		registerForms();
		Skeletons::forgetAll();
		Decoder::mayComeLater = true;
	}
	~FreshWindow() { Decoder::mayComeLater = false; }

	// The dearest frame until nothing is to come any more, in milliseconds. The first one does what is given.
	double dearest(const std::function<void()> &first)
	{
		// Ends after 20 frames in a row with nothing to come; 2000 frames are the bound if
		// something never arrives.
		constexpr int settles = 20, longest = 2000;
		double most = 1000 * costOf([&] {
						  first();
						  frame();
					  });
		for (int i = 0, quiet = 0; i < longest && quiet < settles; i++) {
			SDL_Delay(1); // the threads' turn
			most = std::max(most, 1000 * costOf([this] { frame(); }));
			// Anything still to come starts the count of quiet frames anew.
			quiet = Decoder::someAreToCome() ? 0 : quiet + 1;
		}
		return most;
	}
};
}

static void openForTheFirstTime(benchmark::State &state)
{
	std::map<std::string, double> best;
	for (auto _ : state)
		for (const std::string form : {"MainUI", "UI_selectrole", "UI_selectboss", "UI_fubenSelect", "UI_cover"}) {
			// A new window for every form, so that each starts with the skeletons forgotten.
			FreshWindow window;
			double took =
				window.dearest([&] { open(form, form == "UI_selectboss" ? ChapterMap{70003} : Payload(Nothing{})); });
			auto [known, isNew] = best.emplace(form, took);
			known->second = std::min(known->second, took);
		}
	auto dearest = std::max_element(best.begin(), best.end(), [](auto &a, auto &b) { return a.second < b.second; });
	state.SetLabel(dearest->first);
	for (auto &[form, took] : best)
		state.counters[form] = took;
	state.counters["ms"] = dearest->second;
}
BENCHMARK(openForTheFirstTime)->Unit(benchmark::kMillisecond)->Iterations(3);
static Limited first{{"milliseconds of any frame when a screen first opens", "openForTheFirstTime", "", "ms", 16}};

static void openBattles(benchmark::State &state)
{
	double dearest = 1e9, again = 1e9;
	for (auto _ : state) {
		FreshWindow window;
		auto wave = sampleWave();
		wave->cmdlist = {sampleSkill(2400001, 1), pauseFor(1000)};
		// Captures wave by reference: both openings of a round play the same one.
		auto start = [&wave] { openBattle({wave}); };
		dearest = std::min(dearest, window.dearest(start));
		GameUIManager::closeAllUIForm();
		window.frame();
		double work = costOf([&] {
			start();
			// The battle may take several frames to be there. All of them until its layer exists
			// are added up, unlike the single dearest frame above.
			while (!BattleStage::battle() || !BattleStage::battle()->m_layer)
				window.frame();
		});
		again = std::min(again, 1000 * work);
	}
	state.counters["frame"] = dearest;
	state.counters["again"] = again;
}
BENCHMARK(openBattles)->Unit(benchmark::kMillisecond)->Iterations(3);
static Limited battles{{"milliseconds of any frame when a battle first opens", "openBattles", "", "frame", 16}};
static Limited second{{"milliseconds of work to open a second battle", "openBattles", "", "again", 25}};
