#include "../tests/battle/BattleStage.h"
#include "platform/scene/Page.h"

#include <benchmark/benchmark.h>
#include <SDL_render.h>

// The heaviest frame of a battle (twelve figures, a combination skill, six deaths at speed 3) costs at most three times
// what handing its rectangles straight to the renderer costs.

static void startBattle(BattleStage &screen)
{
	auto wave = sampleWave();
	wave->cmdlist = {sampleSkill(2400001, 1, FS_V_SIWANG), pauseFor(1000)};
	openBattle({wave});
	screen.frame();
	screen.stage.timeScale = 2;
}

constexpr int framesOfTheSkill = 60 * 7;

// The frame with the most rectangles.
static int heaviest(int &quads, int &calls)
{
	BattleStage screen({.offscreen = true});
	startBattle(screen);
	int found = 0;
	for (int i = 0; i < framesOfTheSkill; i++) {
		screen.frame();
		if (screen.stage.canvas.quads <= quads)
			continue;
		quads = screen.stage.canvas.quads, calls = screen.stage.canvas.calls;
		found = i;
	}
	return found;
}

static void drawTheHeaviestFrame(benchmark::State &state)
{
	int quads = 0, calls = 0, frame = heaviest(quads, calls);
	BattleStage screen({.offscreen = true});
	startBattle(screen);
	for (int i = 0; i <= frame; i++)
		screen.frame();
	for (auto _ : state)
		screen.stage.frame(0);
	state.counters["quads"] = screen.stage.canvas.quads;
	state.counters["calls"] = screen.stage.canvas.calls;
}
BENCHMARK(drawTheHeaviestFrame)->Unit(benchmark::kMicrosecond);

static void handItsRectanglesOver(benchmark::State &state)
{
	int quads = 0, calls = 1;
	heaviest(quads, calls);
	BattleStage screen({.offscreen = true});
	SDL_Renderer *renderer = screen.stage.renderer;
	PicturePtr white = Pictures::white();
	std::vector<SDL_Vertex> corners;
	std::vector<int> order;
	for (int i = 0; i < quads / calls; i++) {
		float x = float(i * 7 % 540), y = float(i * 13 % 860);
		for (SDL_FPoint at : {SDL_FPoint{x, y}, {x + 100, y}, {x + 100, y + 100}, {x, y + 100}})
			corners.push_back({at, {20, 20, 20, 20}, {0.001f, 0.001f}});
		for (int corner : {0, 1, 2, 2, 3, 0})
			order.push_back(i * 4 + corner);
	}
	for (auto _ : state) {
		SDL_RenderClear(renderer);
		for (int i = 0; i < calls; i++)
			SDL_RenderGeometry(renderer, white->page->texture, corners.data(), int(corners.size()), order.data(),
							   int(order.size()));
		SDL_RenderPresent(renderer);
	}
}
BENCHMARK(handItsRectanglesOver)->Unit(benchmark::kMicrosecond);
