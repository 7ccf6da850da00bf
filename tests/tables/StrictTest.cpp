#include "Game/tables/Tables.h"
#include "platform/base/Log.h"

#include <filesystem>
#include <fstream>
#include <functional>

#include <gtest/gtest.h>

// A folder that comes before the built-in one holds newer copies of some tables. A copy that isn't sound is refused as
// a whole, and the built-in one is used.

namespace {
std::string loggedWhile(const std::function<void()> &act)
{
	testing::internal::CaptureStderr();
	act();
	return testing::internal::GetCapturedStderr();
}
}

TEST(Strict, BrokenCopiesAreRefusedWithFileRowAndReason)
{
	const std::string folder = testing::TempDir() + "newer_tables";
	std::filesystem::create_directories(folder);
	const std::string sound = R"({"id": 1, "name": "新银币", "quality": 0, "icon_path": "a.png"})";
	struct Case
	{
		const char *row;
		const char *reason; // none: the copy is sound
	};
	const Case cases[] = {
		{R"({"id": 2, "name": "新金币", "quality": 3, "icon_path": "b.png"})", nullptr},
		{R"({"id": 2, "name": "新金币", "icon_path": "b.png"})", "money.json: row 2: \"quality\" is missing"},
		{R"({"id": 2, "name": "新金币", "quality": 5, "icon_path": "b.png"})", "row 2: \"quality\" is 5"},
		{R"({"id": "2", "name": "新金币", "quality": 3, "icon_path": "b.png"})", "row 2: \"id\" is not a whole number"},
		{R"({"id": 2, "name": "", "quality": 3, "icon_path": "b.png"})", "row 2: \"name\" is empty"},
		{R"({"id": 2, "naem": "x", "name": "新金币", "quality": 3, "icon_path": "b.png"})", "row 2: holds a field"},
		{R"({"id": 1, "name": "新金币", "quality": 3, "icon_path": "b.png"})", "id 1 stands twice"},
		{R"(7)", "row 2: not a record"},
		{R"({"id": 2,)", "money.json:"},
	};
	for (const Case &one : cases) {
		std::ofstream(folder + "/money.json") << "[" << sound << ",\n" << one.row << "]";
		Tables tables;
		std::string log = loggedWhile([&] { EXPECT_TRUE(tables.load({folder, SOURCE_DIR "/data"})); });
		EXPECT_EQ(tables.find<GoldCfg>(1)->name, one.reason ? "银币" : "新银币") << one.row;
		EXPECT_NE(log.find(one.reason ? one.reason : ""), std::string::npos) << log;
	}
	// A value that is wrong deep inside a row is no worse than any other.
	std::ofstream(folder + "/chapters.json")
		<< R"([{"id": 70000, "name": "新章", "bgPic": 0, "stages": [["门口", 13134, "x"]]}])";
	Tables chapters;
	loggedWhile([&] { EXPECT_TRUE(chapters.load({folder, SOURCE_DIR "/data"})); });
	EXPECT_EQ(chapters.find<FuBenCfg>(70000)->name, "百工坊重开门");

	// Help pages send only what the game knows.
	std::ofstream(folder + "/help_go.json") << R"([{"title": "探索", "send": "C_EXPLORE_AWAY"}])";
	Tables help;
	std::string log = loggedWhile([&] { EXPECT_TRUE(help.load({folder, SOURCE_DIR "/data"})); });
	EXPECT_NE(log.find("no help page sends \"C_EXPLORE_AWAY\""), std::string::npos) << log;
	EXPECT_GT(help.helpGo.size(), 1u);

	Tables nothing;
	loggedWhile([&] { EXPECT_FALSE(nothing.load({folder})); });
	std::filesystem::remove_all(folder);
}
