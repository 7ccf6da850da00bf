/*
 * Ties the tests to one running game: the first test builds it, each later one begins anew in it,
 * and the helpers pass their work on to it. Taps and changes of screen also wait for the server,
 * so a test can check the outcome on its next line.
 */
#include "ScreenTest.h"

#include "Game/Fight/FightSpeed.h"
#include "play/UnlockedGame.h"

// The one game of the program, from its first test to its last.
static std::unique_ptr<UnlockedGame> game;

namespace {
struct Visit : testing::Environment
{
	// The game ends here, after the last test but before the program's static objects are
	// destroyed.
	void TearDown() override { game = nullptr; }
};
// The test library takes ownership of the environment, so it must not be deleted here.
const testing::Environment *const visit = testing::AddGlobalTestEnvironment(new Visit);
}

ScreenTest::ScreenTest()
{
	if (!game)
		game = std::make_unique<UnlockedGame>();
	EXPECT_TRUE(game->begin());
}

void ScreenTest::tap(const std::string &name)
{
	// The qualified name is needed, as a plain tap would call this method again.
	Finger::tap(name);
	EXPECT_TRUE(game->answered()) << "no answer after the tap on " << name;
}

void ScreenTest::letPass(float seconds) { game->letPass(seconds); }

bool ScreenTest::until(const std::function<bool()> &condition, float seconds)
{
	return game->until(condition, seconds);
}
bool ScreenTest::opens(const std::string &form, float seconds)
{
	// With it come the news of what has changed.
	return until([&] { return GameUIManager::isOpen(form); }, seconds) && game->answered();
}
void ScreenTest::play(float seconds) { game->play(seconds); }

int ScreenTest::numberOn(const std::string &name, const std::string &behind)
{
	const std::string text = textOf(name);
	size_t found = text.find(behind);
	EXPECT_NE(found, std::string::npos) << text;
	// Reading starts right after the found text and stops at the first character that isn't a
	// digit, so "cost 20 gold" with "cost" behind it gives 20. Without a match the test fails and
	// 0 is returned.
	return found == std::string::npos ? 0 : std::atoi(text.c_str() + found + behind.size());
}

void ScreenTest::skipBattle()
{
	EXPECT_TRUE(opens("FightLayer"));
	// The skip button is tapped only once the battle allows it.
	EXPECT_TRUE(until([] { return FightSpeed::canSkip; }));
	tap("skip");
}

void ScreenTest::shot(const std::string &name)
{
	play(1);
	EXPECT_TRUE(game->savePicture(SOURCE_DIR "/build/shots/" + name + ".png"));
}

void ScreenTest::change(const std::function<void(devserver::Account &)> &function) { game->change(function); }
void ScreenTest::changeWorld(const std::function<void(devserver::World &)> &function) { game->changeWorld(function); }
