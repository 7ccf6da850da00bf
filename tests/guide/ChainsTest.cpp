/*
 * Leads tutorial guides through the running game from the opening window to the last tap. The
 * cases share one game, which the fixture rebuilds only when the window height changes, so
 * whatever a case leaves behind must be cleared by the fixture's destructor. A case first brings
 * the account to just below the guide's level with guides closed, then allows guides and raises
 * the level. From there it touches wherever the tutorial points and compares the number of taps
 * with the length of the script chain.
 */
#include "Account.h"
#include "Game/objs/Player.h"
#include "Game/objs/StageProgress.h"
#include "Game/tables/Tables.h"
#include "Game/UI/GameUIManager.h"
#include "Game/UI/Guide/GuideLayer.h"
#include "Game/UI/Guide/GuideObj.h"
#include "message/ids/Heartbeat.h"
#include "message/MessageIds.h"
#include "message/MsgPlayer.h"
#include "message/Request.h"
#include "play/UnlockedGame.h"
#include "QyxConfig.h"

#include <gtest/gtest.h>

namespace {
// The guides behind the first hour, which the road test walks. Each is led to its end by somebody who has just reached
// its level, for each shape of window.
struct Lesson
{
	int guide;
	// Does nothing by default, so a guide without special needs is listed by its id alone.
	void (*prepare)(devserver::Account &) = [](devserver::Account &) {};

	friend void PrintTo(const Lesson &lesson, std::ostream *out) { *out << lesson.guide; }
};

// Nothing is won yet in the first of many elite chapters.
void beginElite(devserver::Account &account)
{
	constexpr int chapter = 71001;
	// The chapter is entered both in the account and in stageProgress(). Stages count from 1 here,
	// and only the first is open to play.
	account.progress[chapter] = {devserver::Appeared};
	for (int stage = 1; stage <= StageProgress::stages; stage++)
		stageProgress().ChapterSaveChange(chapter, stage, stage == 1 ? ChapterState_First : ChapterState_Close);
}

const std::vector<Lesson> lessons = {
	{210002}, {200023}, {200025, beginElite}, {210003}, {200028}, {200029}, {200030}, {200035}, {200036}, {200038},
	{200034}, {200040},
};

// The one game of the program; another window begins a new one.
std::unique_ptr<UnlockedGame> game;
// No window has height 0, so the first case always builds a game.
int heightOfGame = 0;
struct Visit : testing::Environment
{
	// Destroys the game when the tests are over, before the program's static objects go.
	void TearDown() override { game = nullptr; }
};
const testing::Environment *const visit = testing::AddGlobalTestEnvironment(new Visit);

class GuideTest : public testing::TestWithParam<std::tuple<int, Lesson>>
{
protected:
	GuideTest()
	{
		if (int height = std::get<0>(GetParam()); height != std::exchange(heightOfGame, height)) {
			// The old game is destroyed first; assigning directly would construct the new one
			// while the old still exists.
			game = nullptr;
			game = std::make_unique<UnlockedGame>(height);
		}
		EXPECT_TRUE(game->begin());
	}
	~GuideTest() override
	{
		GuideObj::GetInstance().removeAllModule();
		allowGuides(false);
	}

	static void allowGuides(bool yes)
	{
		QyxConfig config = qyxConfig();
		config.isCloseGuide = !yes;
		setQyxConfig(config);
	}

	void setLevel(int level)
	{
		// The devserver account changes first; the client only counts as ready when its own player
		// shows the same level.
		game->change([=](devserver::Account &account) { account.level = level; });
		request(SEND_TEST_HOTUPDATE, C_TEST_HEART).send(false);
		EXPECT_TRUE(game->until([=] { return player().m_level == level; }));
	}

	// Each script has one tap; some lead on to what the game itself shows.
	static int tapsOf(int script)
	{
		int taps = 0;
		// Follows nextGuide until no script is found, so a script leading to one last other counts
		// 2.
		for (auto part = guideScript(std::to_string(script)); part; part = guideScript(part->nextGuide))
			taps++;
		return taps;
	}

	// Where the tutorial waits for a tap.
	static std::optional<Point> hand()
	{
		// Empty both when no such layer is on top and when the layer awaits no tap.
		auto overlay = std::dynamic_pointer_cast<GuideLayer>(GameUIManager::getTopUIFormByName("GuideLayer"));
		return overlay ? overlay->awaited() : std::nullopt;
	}

	static void shot(int tap)
	{
		auto [height, lesson] = GetParam();
		game->play(1);
		EXPECT_TRUE(game->savePicture(SOURCE_DIR "/build/shots/guide/" + std::to_string(lesson.guide) + "_" +
									  std::to_string(tap) + "_" + std::to_string(height) + ".png"));
	}
};
}

TEST_P(GuideTest, LeadsToItsEnd)
{
	const Lesson &lesson = std::get<1>(GetParam());
	const ModuleCfg &feature = *getModuleCfg(lesson.guide);
	game->change(lesson.prepare);
	setLevel(feature.openLevel - 1);
	// Acknowledging the other modules leaves this guide as the one that the level can start.
	for (const ModuleCfg &other : tables().all<ModuleCfg>())
		if (other.id != lesson.guide)
			acknowledgeGuide(other.id);
	ASSERT_TRUE(game->answered());
	allowGuides(true);
	setLevel(feature.openLevel);

	ASSERT_TRUE(game->until([] { return GameUIManager::isOpen("UI_openguide"); }));
	shot(0);
	game->tap("bt_go");
	int taps = 0;
	// The chain counts as finished when no hand appears within the limit of 8.
	while (game->until([] { return hand().has_value(); }, 8)) {
		shot(++taps);
		game->touch(*hand());
		// Lets the game act on the touch before the hand is looked for again, or one tap could be
		// counted twice.
		game->play(0.1f);
	}
	EXPECT_EQ(taps, tapsOf(feature.scriptId));
	EXPECT_FALSE(GameUIManager::isOpen("GuideLayer"));
}

// Heights vary slowest, so the game is rebuilt per height and not per guide. A case is named like
// 960_210002.
INSTANTIATE_TEST_SUITE_P(Windows, GuideTest,
						 testing::Combine(testing::Values(960, 853, 1136), testing::ValuesIn(lessons)),
						 [](const auto &place) {
							 return std::to_string(std::get<0>(place.param)) + "_" +
									std::to_string(std::get<1>(place.param).guide);
						 });
