/*
 * Times loading the game's tables against merely parsing the JSON files in the same folder, so
 * that the ratio shows what the loading adds.
 */
#include "Limits.h"

#include "Game/tables/Tables.h"
#include "platform/base/Json.h"

#include <filesystem>

#include <benchmark/benchmark.h>

static void loadTheTables(benchmark::State &state)
{
	for (auto _ : state) {
		// A new object each round, so that no round finds its tables already filled.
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
static Limited loading{
	{"loading and linking the tables, against parsing them", "loadTheTables", "parseTheirFiles", "", 2}};
