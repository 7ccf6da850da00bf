/*
 * Measures the heaviest frame of a sample battle twice, once drawn by the whole scene and once as
 * bare quads. A first run finds which frame that is, and each benchmark then plays a new battle up
 * to it.
 */
#include "../tests/battle/BattleStage.h"
#include "Limits.h"
#include "Quads.h"

#include <benchmark/benchmark.h>

// ---- the heaviest frame of a battle, against handing its quads straight to the renderer ----

// Twelve figures, a combination skill and six deaths at speed 3.
static void startBattle(BattleStage &screen)
{
	auto wave = sampleWave();
	wave->cmdlist = {sampleSkill(2400001, 1, FS_V_SIWANG), pauseFor(1000)};
	openBattle({wave});
	screen.frame();
	screen.stage.timeScale = 2;
}

static int heaviestFrame()
{
	// Found on the first call and kept, since the search plays 210 frames.
	static const int found = [] {
		constexpr int framesOfTheSkill = 210;
		int heaviest = 0, most = 0;
		BattleStage screen;
		startBattle(screen);
		for (int i = 0; i < framesOfTheSkill; i++) {
			screen.stage.frame(BattleStage::step);
			if (screen.stage.canvas.quads > most)
				heaviest = i, most = screen.stage.canvas.quads;
		}
		return heaviest;
	}();
	return found;
}

static std::unique_ptr<BattleStage> atHeaviestFrame()
{
	int frame = heaviestFrame();
	auto screen = std::make_unique<BattleStage>(Stage::Options{.offscreen = true});
	startBattle(*screen);
	// Counted from 0, so a frame found as 10 takes 11 steps to be on the canvas.
	for (int i = 0; i <= frame; i++)
		screen->stage.frame(BattleStage::step);
	return screen;
}

static void drawBattle(benchmark::State &state)
{
	auto screen = atHeaviestFrame();
	// A step of 0 keeps the battle at that frame while it is drawn again and again.
	timeFrames(state, screen->stage, 0);
}

static void drawBattleStraight(benchmark::State &state)
{
	auto screen = atHeaviestFrame();
	timeQuads(state, screen->stage);
}
BENCHMARK(drawBattle)->Apply(inRounds);
BENCHMARK(drawBattleStraight)->Apply(inRounds);
// The limit allows 1.3 times the usual ratio of 4.4, so 5.72 in all.
static Limited battle{
	{"the heaviest frame of a battle, against its quads", "drawBattle", "drawBattleStraight", "", 1.3, 4.4}};
static Limited quads{{"quads in a battle's heaviest frame", "drawBattle", "", "quads", 1600}};
static Limited calls{{"the renderer's calls for it", "drawBattle", "", "calls", 145}};
