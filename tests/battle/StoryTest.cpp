// How lines and chapter stories are found and told. What the real ones say is checked elsewhere.

#include "battle/BattleStage.h"
#include "native/Loopback.h"

#include "Game/objs/Card.h"
#include "Game/objs/Player.h"
#include "Game/Story/StoryLayer.h"
#include "message/Account.h"
#include "platform/base/Log.h"

#include <fstream>
#include <gtest/gtest.h>

// A stage whose content is found before the game's own.
struct Telling : BattleStage
{
	Telling()
	{
		std::string root = SOURCE_DIR;
		// Folders are searched in this order, so a file written by a test hides the game's file of
		// the same name.
		VogFileUtils::setShipped({folder.path, root + "/build/res", root + "/res", root}, "1.0.0");
		std::filesystem::create_directories(folder.path + "/script/talk");
	}
	void write(const std::string &file, const std::string &content)
	{
		// The stream is a temporary and closes at the end of the statement, so the file is
		// complete before anything reads it.
		std::ofstream(folder.path + "/script/" + file) << content;
	}
	// Puts the steps into the file as raw text, so that a test can also hand over broken JSON.
	void tell(const std::string &story)
	{
		write("stories.json", R"({"Story_9901": {"picture": "story/story_0101_1.jpg", "steps": )" + story + "}}");
	}

	static bool shown() { return VogGetMainScene().find("skip"); }

	TemporaryFolder folder;
};

// Gives the first line as "name:words", or an empty string if the script added no command. The
// first command has to be a TalkCmd, as the cast of a reference throws otherwise.
static std::string said(const std::string &script)
{
	FightData wave;
	runContentScript("script/" + script, &wave);
	if (wave.cmdlist.empty())
		return "";
	const DialogLine &line = dynamic_cast<const TalkCmd &>(*wave.cmdlist[0]).line;
	return line.m_name + ":" + line.m_str;
}

// Starts a fresh account with this card in the first place; 0 leaves it without cards.
static void lead(int cardId)
{
	resetAccount();
	if (!cardId)
		return;
	auto card = std::make_shared<Card>();
	card->m_dataId = cardId;
	card->m_pos = 0;
	player().m_cardList.push_back(card);
}

TEST(Talk, TheFirstCardAtItsFirstUseChoosesTheLine)
{
	Telling screen;
	screen.write("talk/ch90.json", R"({"7290011": [["V", "a", "b", "c"]], "7290012": [["V", "a", "b", "c"]],
									   "7290013": [["V", "a", "b", "c"]], "7290014": [["V", "a", "b", "c"]]})");
	const std::string chosen[] = {"a", "b", "c", "c"};
	const int leads[] = {13100, 13117, 13000, 0};
	for (int i = 0; i < 4; i++) {
		lead(leads[i]);
		// Each lead gets a script of its own, because the choice sticks once it is made. 7290011
		// says "a" under 13100 and still does when 13117 leads, who would have chosen "b".
		std::string script = "729001" + std::to_string(i + 1), line = said(script);
		EXPECT_TRUE(line.ends_with(":" + chosen[i])) << leads[i] << " " << line;
		lead(leads[(i + 1) % 4]); // somebody else logs in
		EXPECT_EQ(said(script), line) << leads[i];
	}
	resetAccount();
}

TEST(Talk, DamagedScriptsAreLoggedAndSayNothing)
{
	Telling screen;
	screen.write("talk/ch91.json", R"({"7291011": [["L")");
	screen.write("talk/ch92.json", R"({"7292011": [["L", "a", "b"], ["do", "dance"]], "7292012": [["M", "a", "b"]],
									   "7292013": [["L", "a", "sound"]]})");
	screen.write("talk/ch93.json", "[]");
	// In turn: a file cut off in the middle, a good line followed by an unknown step, an unknown
	// first word, an id its file does not have, a file that is a list, and a file not written
	// here. One bad step silences its whole script.
	for (const char *script : {"7291011", "7292011", "7292012", "7292019", "7293011", "7294011"}) {
		int logged = loggedLines();
		EXPECT_EQ(said(script), "") << script;
		EXPECT_GT(loggedLines(), logged) << script;
	}
	// The damage stays within one script; its neighbour in the same file still speaks.
	EXPECT_EQ(said("7292013"), "a:sound");
}

TEST(Talk, ALineHoldsTheBattleAsLongAtEverySpeed)
{
	StillBattle screen;
	for (float speed : {1.0f, 3.0f}) {
		bool over = false;
		screen.stage.timeScale = speed;
		screen.play(std::make_shared<TalkCmd>(DialogLine{"苏帆", "灯还亮着。"}));
		screen.play(std::make_shared<FunCmd>([&over](FightLayer &) { over = true; }));
		// The line has to end between 1.9 and 3.2 seconds at both speeds. If timeScale shortened
		// it, the faster round would be over too early.
		screen.pass(1.9f);
		EXPECT_FALSE(over) << speed;
		screen.pass(1.3f);
		EXPECT_TRUE(over) << speed;
	}
}

// Where the columns stand, and how long each step takes.
TEST(Story, ColumnsFollowEachOtherFromRightToLeft)
{
	Telling screen;
	screen.tell(R"([["P", "fade"], ["W", 1], ["C", "一二三四五六七八九"],
					["A", "一二三四五六七八九十一二"], ["W", 0.5], ["E"]])");
	StoryLayer story("script/Story_9901");
	// A reference to the living list, so it grows while the story is told, and a new size marks
	// the start of a column.
	const auto &columns = story.m_textLayer->children();
	std::vector<float> starts;
	float time = 0;
	for (; story.isRuning() && time < 20; time += BattleStage::step) {
		story.update(BattleStage::step);
		screen.frame();
		if (columns.size() > starts.size())
			starts.push_back(time);
	}
	ASSERT_EQ(columns.size(), 2u);
	EXPECT_EQ(columns[0]->at, (Point{540, 525}));
	EXPECT_EQ(columns[1]->at, (Point{490, 525}));
	// Characters stand 32 apart with the first at 0, so the twelfth is at -11 * 32 = -352.
	EXPECT_EQ(columns[1]->children().back()->at.y, -352);
	constexpr float frames = 3 * BattleStage::step;
	EXPECT_NEAR(starts[0], 1, frames);
	// The picture costs no time and the wait takes 1 second. The nine characters then take 9 * 32
	// / 900 = 0.32, so the second column starts at about 1.32 and the story ends near 4.22.
	EXPECT_NEAR(starts[1], 1 + 9 * 32 / 900.0f, frames);
	EXPECT_NEAR(time, starts[1] + 1.4f + 0.5f + 1, 2 * frames);
}

TEST(Story, IsSkippedAtAnyMomentAndLeavesNothing)
{
	Telling screen;
	screen.tell(R"([["P", "panIn"], ["C", "一二三四五六七八九"], ["X", "shake"],
					["L", "苏帆", "灯还亮着。"], ["W", 1], ["E"]])");
	size_t before = screen.stage.scene->children().size();
	// Starts the story with a marker queued behind it. over is cleared here, as it is still true
	// from the round before.
	auto begin = [&](bool &over) {
		over = false;
		screen.queue().addCmd(std::make_shared<StoryCmd>("script/Story_9901"));
		queueFunction([&over] { over = true; });
		screen.frame();
		ASSERT_TRUE(Telling::shown());
	};
	bool over = false;
	for (float moment : {0.0f, 0.1f, 0.5f, 3.8f, 4.8f}) { // the last one while all fades
		begin(over);
		screen.pass(moment);
		ASSERT_FALSE(over) << moment;
		// The second touch comes before the next frame, when the story has already been told to
		// stop, and must change nothing.
		for (int touch = 0; touch < 2; touch++) {
			screen.stage.touches.press({585, 50});
			screen.stage.touches.release({585, 50});
		}
		screen.frame();
		EXPECT_TRUE(over) << moment;
		EXPECT_EQ(screen.stage.scene->children().size(), before) << moment;
	}
	begin(over);
	// Clearing drops the marker along with the story, so over stays false although the story is
	// gone from the scene.
	screen.queue().clear(); // the player is logged out
	EXPECT_EQ(screen.stage.scene->children().size(), before);
	EXPECT_FALSE(over);
}

TEST(Story, DamagedOnesAreLoggedAndPassedOver)
{
	Telling screen;
	// An unknown way to show a picture, an unknown step, a number in place of the list, and text
	// that is no JSON.
	for (const char *story : {R"([["P", "dance"], ["E"]])", R"([["Q"]])", "7", R"([["W")"}) {
		screen.tell(story);
		int logged = loggedLines();
		bool over = false;
		screen.queue().addCmd(std::make_shared<StoryCmd>("script/Story_9901"));
		queueFunction([&over] { over = true; });
		// A damaged story must not hold up the queue: the marker behind it has to run within a
		// tenth of a second.
		screen.pass(0.1f);
		EXPECT_TRUE(over) << story;
		EXPECT_GT(loggedLines(), logged) << story;
	}
}
