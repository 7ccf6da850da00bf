#include "Game/tables/Tables.h"
#include "platform/base/Json.h"

#include <filesystem>

#include <benchmark/benchmark.h>

// Loading and linking the tables costs at most twice what parsing their files costs.

static void loadTheTables(benchmark::State &state)
{
	for (auto _ : state) {
		Tables tables;
		benchmark::DoNotOptimize(tables.load({SOURCE_DIR "/data"}));
	}
}
BENCHMARK(loadTheTables)->Unit(benchmark::kMillisecond);

static void parseTheirFiles(benchmark::State &state)
{
	for (auto _ : state)
		for (const auto &file : std::filesystem::directory_iterator(SOURCE_DIR "/data"))
			if (file.path().extension() == ".json")
				benchmark::DoNotOptimize(readJson(file.path()));
}
BENCHMARK(parseTheirFiles)->Unit(benchmark::kMillisecond);
