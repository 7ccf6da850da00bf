/*
 * Runs the benchmarks, prints each registered limit beside its measured value and returns 1 if one
 * is exceeded or, in a full run, was not measured. Static Limited objects fill limits() before
 * main starts; Keeper saves the runs by name as they are reported, and the loop at the end looks
 * them up there.
 */
#include "Limits.h"

#include <benchmark/benchmark.h>

#include <cstdio>
#include <filesystem>
#include <map>

std::vector<Limit> &limits()
{
	// Made on first use, because the Limited objects of other files are built in no fixed order
	// among the files.
	static std::vector<Limit> all;
	return all;
}

namespace {
class Keeper : public benchmark::ConsoleReporter
{
public:
	void ReportRuns(const std::vector<Run> &runs) override
	{
		ConsoleReporter::ReportRuns(runs);
		// A repeated benchmark is kept by its least aggregate, and one without repetitions by its
		// single run.
		for (const Run &run : runs)
			if (run.run_type == Run::RT_Iteration || run.aggregate_name == "least")
				kept.insert_or_assign(run.run_name.function_name, run);
	}
	std::map<std::string, Run> kept;
};

// Of the main thread alone, so that others on the machine count little.
double timeOf(const benchmark::BenchmarkReporter::Run &run)
{
	// time_type is empty unless a benchmark chose manual or real time. With manual time the second
	// figure is what SetIterationTime was given.
	return run.run_name.time_type.empty() ? run.GetAdjustedCPUTime() : run.GetAdjustedRealTime();
}

// Without its pictures a screen costs nothing, and every limit would hold.
bool isArtThere()
{
	for (const char *file : {"UIRes/UIProject/UI_res/UI_skin.plist", "cards/cardanimation.ExportJson", "fzpww.ttf"})
		if (!std::filesystem::exists(std::string(SOURCE_DIR "/build/res/") + file)) {
			std::printf("build/res lacks %s: ./play draws it\n", file);
			return false;
		}
	return true;
}
}

int main(int count, char **given)
{
	if (!isArtThere())
		return 1;
	// With arguments, such as a filter, a missing measurement is no failure.
	bool all = count == 1;
	// What is compared takes turns, so that a busy machine slows both.
	std::vector<char *> words(given, given + count);
	char turns[] = "--benchmark_enable_random_interleaving=true";
	words.insert(words.begin() + 1, turns);
	count++;
	benchmark::Initialize(&count, words.data());
	Keeper keeper;
	benchmark::RunSpecifiedBenchmarks(&keeper);

	std::printf("\n%-62s %8s %8s\n", "", "is", "at most");
	int exceeded = 0;
	for (const Limit &limit : limits()) {
		auto measured = keeper.kept.find(limit.measured), against = keeper.kept.find(limit.against);
		if (measured == keeper.kept.end() || measured->second.error_occurred ||
			(limit.counter.empty() && against == keeper.kept.end())) {
			if (all)
				std::printf("%-62s  NOT MEASURED\n", limit.what.c_str());
			exceeded += all;
			continue;
		}
		// 440 against 100 with a usual ratio of 4.4 gives 1. Both benchmarks must use the same
		// time unit, since their times are given in it.
		double value = limit.counter.empty() ? timeOf(measured->second) / timeOf(against->second) / limit.usual
											 : double(measured->second.counters[limit.counter]);
		std::printf("%-62s %8.2f %8.2f%s\n", limit.what.c_str(), value, limit.most,
					value > limit.most ? "  EXCEEDED" : "");
		exceeded += value > limit.most;
	}
	return exceeded ? 1 : 0;
}
