#include "Limits.h"

#include <benchmark/benchmark.h>

#include <cstdio>
#include <map>

std::vector<Limit> &limits()
{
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
		for (const Run &run : runs)
			if (run.run_type == Run::RT_Iteration || run.aggregate_name == "median")
				kept.insert_or_assign(run.run_name.function_name, run);
	}
	std::map<std::string, Run> kept;
};
}

int main(int count, char **given)
{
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
		if (measured == keeper.kept.end() || (limit.counter.empty() && against == keeper.kept.end()))
			continue;
		double value = limit.counter.empty()
						   ? measured->second.GetAdjustedCPUTime() / against->second.GetAdjustedCPUTime()
						   : double(measured->second.counters[limit.counter]);
		std::printf("%-62s %8.2f %8.2f%s\n", limit.what.c_str(), value, limit.most,
					value > limit.most ? "  EXCEEDED" : "");
		exceeded += value > limit.most;
	}
	return exceeded ? 1 : 0;
}
