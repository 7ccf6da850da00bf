/*
 * Times the scene graph by itself: a filled scene against its bare quads, a scrolled list of
 * 10,000 rows against one of 100, and layouts built again against a first build. Other figures
 * count allocations, file reads and uploads, as differences of spent() taken around the loop.
 * stillFrame, equalText and buildAgain do their first round before the loop, so that only repeats
 * are counted.
 */
#include "Limits.h"
#include "Quads.h"

#include "platform/native/Files.h"
#include "platform/scene/Label.h"
#include "platform/scene/Sprite.h"
#include "platform/scene/Stage.h"
#include "platform/widget/Lookup.h"
#include "platform/widget/MyGui.h"
#include "platform/widget/TouchLayer.h"
#include "platform/widget/UIListViewExTwo.h"

#include <benchmark/benchmark.h>

// ---- drawing through the scene graph, against handing the same quads straight to the renderer ----

static std::unique_ptr<Stage> drawnStage()
{
	VogFileUtils::setShipped({SOURCE_DIR "/build/res", SOURCE_DIR "/res"}, "1.0.0");
	auto stage = std::make_unique<Stage>(Stage::Options{.offscreen = true});
	Pictures::loadSheet("UIRes/UIProject/UI_res/UI_skin.plist");
	return stage;
}

static void fillScene(Node &scene)
{
	static const char *const icons[] = {"icon/lamp", "icon/gem", "icon/chest", "icon/boat", "icon/tea"};
	for (int i = 0; i < 300; i++) {
		auto &icon = scene.make<Sprite>(icons[i % 5]);
		// Rows of 20: the last icon, 299, is at x 32 * 19 + 16 = 624 and y 60 * 14 + 30 = 870.
		icon.at = {32.0f * float(i % 20) + 16, 60.0f * float(i / 20) + 30};
		icon.setScale(0.4f);
		icon.rotation = float(i % 7) * 10;
	}
	for (int i = 0; i < 60; i++) {
		auto &label = scene.make<Label>("第" + std::to_string(i) + "行", 20.0f);
		// Rows of 6: label 59 is at x 560 and y 850.
		label.at = {100.0f * float(i % 6) + 60, 90.0f * float(i / 6) + 40};
	}
}

static void drawScene(benchmark::State &state)
{
	auto stage = drawnStage();
	fillScene(*stage->scene);
	timeFrames(state, *stage, 0.016f);
}

static void drawStraight(benchmark::State &state)
{
	auto stage = drawnStage();
	fillScene(*stage->scene);
	// One ordinary frame first, since timeQuads records its frame with a step of 0.
	stage->frame(0.016f);
	timeQuads(state, *stage);
}
BENCHMARK(drawScene)->Apply(inRounds);
BENCHMARK(drawStraight)->Apply(inRounds);
// 1.3 times the usual 2.5: the scene may take up to 3.25 times as long as its quads.
static Limited drawing{
	{"300 sprites and 60 labels, against their quads alone", "drawScene", "drawStraight", "", 1.3, 2.5}};
static Limited calls{{"the renderer's calls for them", "drawStraight", "", "calls", 2}};

// ---- a virtual list ----

static void scrollList(benchmark::State &state, int rows)
{
	auto stage = drawnStage();
	auto &list = stage->scene->make<TouchLayer>().make<UIListViewExTwo>();
	list.resize({600, 900});
	list.setItemModel(MyGui::createFrom(Json::parse(R"({"panel": "", "skin": "board/row", "size": [600, 100], "in": [
		{"image": "icon", "picture": "icon/lamp", "left": 20}, {"label": "name", "skin": "text/name"}]})")));
	// The text repeats after 90 rows, so the long list has no more different texts to draw than
	// the short one.
	list.onFill([](Widget &row, int index) { setText(row, "name", "第" + std::to_string(index % 90) + "行"); });
	list.setCount(rows);
	float y = 0;
	for (auto _ : state) {
		// Starts over after 8001, the first multiple of 7 above 8000. At 100 a row the short list
		// is 10,000 high, so a view of 900 stays filled in both lists.
		y = y > 8000 ? 0 : y + 7;
		state.SetIterationTime(costOf([&] {
			list.setOffset({0, -y});
			stage->frame(0.016f);
		}));
	}
}
static void listOf100(benchmark::State &state) { scrollList(state, 100); }
static void listOf10000(benchmark::State &state) { scrollList(state, 10000); }
BENCHMARK(listOf100)->Apply(inRounds);
BENCHMARK(listOf10000)->Apply(inRounds);
// No usual ratio is given, so it counts as 1: the long list may cost 15% more.
static Limited rows{{"a frame of a list of 10,000 rows, against one of 100", "listOf10000", "listOf100", "", 1.15}};

// ---- what doesn't change costs no memory ----

static void stillFrame(benchmark::State &state)
{
	auto stage = drawnStage();
	fillScene(*stage->scene);
	auto &layer = stage->scene->make<TouchLayer>();
	layer.load("ui_login");
	Owner owner;
	stage->everyFrame(owner, [](float) {});
	// Two frames take the work that comes only at the start, before allocations are counted.
	stage->frame(0.016f);
	stage->frame(0.016f);
	size_t before = spent().allocations;
	for (auto _ : state)
		stage->frame(0.016f);
	state.counters["allocations"] = double(spent().allocations - before) / double(state.iterations());
}

static void equalText(benchmark::State &state)
{
	auto stage = drawnStage();
	auto &label = stage->scene->make<Label>();
	std::string text = "[c ff8000]星河[i icon/gem]物语，一句不短的话";
	// The first call does the work; the loop then sets the same text again.
	label.setMarkup(text);
	size_t before = spent().allocations;
	for (auto _ : state)
		label.setMarkup(text);
	state.counters["allocations"] = double(spent().allocations - before) / double(state.iterations());
}
BENCHMARK(stillFrame)->Unit(benchmark::kMicrosecond);
BENCHMARK(equalText);
static Limited still{{"allocations in a frame in which nothing moves", "stillFrame", "", "allocations", 0}};
static Limited equal{{"allocations when a label is set to what it says", "equalText", "", "allocations", 0}};

// ---- a layout that was built before ----

// Some 60 widgets.
static const char *const layout = "ui_main_menu+ui_main_info+ui_login";

static void buildAll()
{
	std::istringstream names(layout);
	// Splits at each plus sign: three names, so three layouts a round.
	for (std::string name; std::getline(names, name, '+');)
		benchmark::DoNotOptimize(MyGui::createGui(name));
}

static void buildFirst(benchmark::State &state)
{
	auto stage = drawnStage();
	Spent before = spent();
	for (auto _ : state) {
		// Inside the loop, or only the first round would build from nothing.
		MyGui::forgetAll();
		buildAll();
	}
	state.counters["files"] = double(spent().files - before.files) / double(state.iterations());
}

static void buildAgain(benchmark::State &state)
{
	auto stage = drawnStage();
	buildAll();
	Spent before = spent();
	for (auto _ : state)
		state.SetIterationTime(costOf(buildAll));
	// A total and not an average, so a single file read in any round breaks the limit of 0.
	state.counters["files"] = double(spent().files - before.files);
	state.counters["uploads"] = double(spent().uploads - before.uploads);
}
BENCHMARK(buildFirst)->Unit(benchmark::kMicrosecond);
BENCHMARK(buildAgain)->Apply(inRounds);
static Limited again{{"building 60 widgets again, against the first time", "buildAgain", "buildFirst", "", 0.2}};
static Limited files{{"files read by it", "buildAgain", "", "files", 0}};
static Limited uploads{{"glyphs and pictures drawn by it", "buildAgain", "", "uploads", 0}};
