#pragma once

#include <benchmark/benchmark.h>

class Stage;

// Times the frames of a stage.
void timeFrames(benchmark::State &state, Stage &stage, float dt);

// Times what is left of such a frame without the scene that makes it: its quads, handed straight to the renderer.
void timeQuads(benchmark::State &state, Stage &stage);
