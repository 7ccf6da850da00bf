#pragma once

#include <benchmark/benchmark.h>

#include <functional>

class Stage;

// The main thread's time for something, in seconds, without the presenting of pictures in it: that is the driver's
// work.
double costOf(const std::function<void()> &work);

// Times the frames of a stage.
void timeFrames(benchmark::State &state, Stage &stage, float dt);

// Times what is left of such a frame without the scene that makes it: its quads, handed straight to the renderer.
void timeQuads(benchmark::State &state, Stage &stage);

// Several rounds, of which the least disturbed one counts.
void inRounds(benchmark::internal::Benchmark *timed);
