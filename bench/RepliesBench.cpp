#include "../tests/model/SampleReplies.h"

#include "Limits.h"

#include "Game/tables/Tables.h"
#include "message/Account.h"
#include "message/Replies.h"

#include <benchmark/benchmark.h>

static const std::vector<Message> &replies()
{
	static const std::vector<Message> all = sampleReplies();
	return all;
}

// Every kind of reply once: read, applied to the player's state, and told to the screens.
static void handleReplies(benchmark::State &state)
{
	static const bool loaded = loadTables({SOURCE_DIR "/data"});
	if (!loaded)
		return state.SkipWithError("no tables");
	for (auto _ : state) {
		resetAccount(); // lists that only grow would slow the later rounds
		for (const Message &reply : replies())
			handleReply(reply);
		tellChanges();
	}
	state.SetItemsProcessed(int64_t(state.iterations() * replies().size()));
}
BENCHMARK(handleReplies)->Unit(benchmark::kMicrosecond);

static void copyTheirBytes(benchmark::State &state)
{
	for (auto _ : state)
		for (const Message &reply : replies()) {
			std::string copy = reply.body;
			benchmark::DoNotOptimize(copy.data());
		}
	state.SetItemsProcessed(int64_t(state.iterations() * replies().size()));
}
BENCHMARK(copyTheirBytes)->Unit(benchmark::kMicrosecond);
static Limited handling{{"handling replies, against copying their bytes", "handleReplies", "copyTheirBytes", "", 60}};
