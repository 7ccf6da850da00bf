/*
 * Times work on the calling thread's CPU clock and replays a frame's geometry without its scene.
 * Two SDL functions are defined here in place of the library's: one adds up the time spent
 * presenting, which costOf takes off, and the other copies each geometry call while recorded is
 * set. timeQuads records one frame that way and then times nothing but its replay.
 */
#include "Quads.h"

#include "platform/scene/Stage.h"

#include <dlfcn.h>
#include <SDL_render.h>

#include <algorithm>
#include <ctime>
#include <vector>

static double threadSeconds()
{
	timespec spent{};
	clock_gettime(CLOCK_THREAD_CPUTIME_ID, &spent);
	return double(spent.tv_sec) + double(spent.tv_nsec) / 1e9;
}

// What presenting has taken so far.
static double presenting = 0;

extern "C" void SDL_RenderPresent(SDL_Renderer *renderer)
{
	// RTLD_NEXT finds the library's own function, where the plain name would lead back here and
	// recurse without end.
	static auto real = reinterpret_cast<decltype(&SDL_RenderPresent)>(dlsym(RTLD_NEXT, "SDL_RenderPresent"));
	double start = threadSeconds();
	real(renderer);
	presenting += threadSeconds() - start;
}

double costOf(const std::function<void()> &work)
{
	double start = threadSeconds(), before = presenting;
	work();
	// Of 5 ms in all with 2 ms of presenting in between, 3 ms are left.
	return threadSeconds() - start - (presenting - before);
}

// What a frame hands to the renderer.
struct DrawCall
{
	SDL_Texture *texture;
	// Copies, since the caller's arrays need not outlive the call. The texture is only pointed to
	// and must still exist at the replay.
	std::vector<SDL_Vertex> vertices;
	std::vector<int> indices;
};

static std::vector<DrawCall> *recorded = nullptr;

static int drawGeometry(SDL_Renderer *renderer, SDL_Texture *texture, const SDL_Vertex *vertices, int count,
						const int *indices, int indexCount)
{
	static auto real = reinterpret_cast<decltype(&SDL_RenderGeometry)>(dlsym(RTLD_NEXT, "SDL_RenderGeometry"));
	return real(renderer, texture, vertices, count, indices, indexCount);
}

extern "C" int SDL_RenderGeometry(SDL_Renderer *renderer, SDL_Texture *texture, const SDL_Vertex *vertices, int count,
								  const int *indices, int indexCount)
{
	if (recorded)
		recorded->push_back({texture, {vertices, vertices + count}, {indices, indices + indexCount}});
	return drawGeometry(renderer, texture, vertices, count, indices, indexCount);
}

// Draws once more what the stage shows.
static std::vector<DrawCall> callsOf(Stage &stage)
{
	std::vector<DrawCall> calls;
	recorded = &calls;
	stage.frame(0);
	// Must be cleared before the function ends, or later frames would be recorded into a vector
	// that is gone.
	recorded = nullptr;
	return calls;
}

static void drawStraight(SDL_Renderer *renderer, const std::vector<DrawCall> &calls)
{
	SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
	SDL_RenderClear(renderer);
	for (const DrawCall &call : calls)
		drawGeometry(renderer, call.texture, call.vertices.data(), int(call.vertices.size()), call.indices.data(),
					 int(call.indices.size()));
	SDL_RenderPresent(renderer);
}

void timeFrames(benchmark::State &state, Stage &stage, float dt)
{
	for (auto _ : state)
		state.SetIterationTime(costOf([&] { stage.frame(dt); }));
	state.counters["calls"] = stage.canvas.calls;
	state.counters["quads"] = stage.canvas.quads;
}

void timeQuads(benchmark::State &state, Stage &stage)
{
	std::vector<DrawCall> calls = callsOf(stage);
	for (auto _ : state)
		state.SetIterationTime(costOf([&] { drawStraight(stage.renderer, calls); }));
	state.counters["calls"] = double(calls.size());
}

void inRounds(benchmark::internal::Benchmark *timed)
{
	auto least = [](const std::vector<double> &rounds) { return *std::min_element(rounds.begin(), rounds.end()); };
	// With manual time the library counts what SetIterationTime is given and not the loop itself.
	timed->Unit(benchmark::kMicrosecond)->UseManualTime()->Iterations(30)->Repetitions(7)->ReportAggregatesOnly();
	timed->ComputeStatistics("least", least);
}
