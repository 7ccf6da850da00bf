#include "../tests/battle/BattleStage.h"
#include "Limits.h"
#include "platform/scene/Page.h"

#include <SDL_render.h>

#include <benchmark/benchmark.h>

// ---- the heaviest frame of a battle, against handing as many rectangles straight to the renderer ----

// Twelve figures, a combination skill and six deaths at speed 3.
static void startBattle(BattleStage &screen)
{
	auto wave = sampleWave();
	wave->cmdlist = {sampleSkill(2400001, 1, FS_V_SIWANG), pauseFor(1000)};
	openBattle({wave});
	screen.frame();
	screen.stage.timeScale = 2;
}

struct Heaviest
{
	int frame = 0, quads = 0, calls = 1;
};

static const Heaviest &heaviest()
{
	static const Heaviest found = [] {
		constexpr int framesOfTheSkill = 210;
		Heaviest most;
		BattleStage screen;
		startBattle(screen);
		for (int i = 0; i < framesOfTheSkill; i++) {
			screen.stage.frame(BattleStage::step);
			const Canvas &canvas = screen.stage.canvas;
			if (canvas.quads > most.quads)
				most = {i, canvas.quads, canvas.calls};
		}
		return most;
	}();
	return found;
}

static void drawBattle(benchmark::State &state)
{
	int frame = heaviest().frame;
	BattleStage screen({.offscreen = true});
	startBattle(screen);
	screen.stage.scene->visible = false;
	for (int i = 0; i <= frame; i++)
		screen.stage.frame(BattleStage::step);
	screen.stage.scene->visible = true;
	for (auto _ : state)
		screen.stage.frame(0);
	state.counters["quads"] = screen.stage.canvas.quads;
	state.counters["calls"] = screen.stage.canvas.calls;
}

static void drawBattleStraight(benchmark::State &state)
{
	const Heaviest &frame = heaviest();
	Stage stage({.offscreen = true});
	PicturePtr white = Pictures::white();
	std::vector<SDL_Vertex> corners;
	std::vector<int> order;
	for (int i = 0; i < frame.quads / frame.calls; i++) {
		float x = float(i * 7 % 540), y = float(i * 13 % 860);
		for (SDL_FPoint at : {SDL_FPoint{x, y}, {x + 100, y}, {x + 100, y + 100}, {x, y + 100}})
			corners.push_back({at, {20, 20, 20, 20}, {0.001f, 0.001f}});
		for (int corner : {0, 1, 2, 2, 3, 0})
			order.push_back(i * 4 + corner);
	}
	for (auto _ : state) {
		SDL_RenderClear(stage.renderer);
		for (int i = 0; i < frame.calls; i++)
			SDL_RenderGeometry(stage.renderer, white->page->texture, corners.data(), int(corners.size()), order.data(),
							   int(order.size()));
		SDL_RenderPresent(stage.renderer);
	}
}
BENCHMARK(drawBattle)->Unit(benchmark::kMicrosecond);
BENCHMARK(drawBattleStraight)->Unit(benchmark::kMicrosecond);
static Limited battle{{"the heaviest frame of a battle, against its quads", "drawBattle", "drawBattleStraight", "", 3}};
