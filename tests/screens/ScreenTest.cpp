#include "ScreenTest.h"

#include "play/UnlockedGame.h"

namespace {
struct Game : UnlockedGame
{
	void complain(const std::string &reason) override { ADD_FAILURE() << reason; }
};

// The one game of the program, from its first test to its last.
struct Visit : testing::Environment
{
	void TearDown() override { game = nullptr; }
	static inline std::unique_ptr<Game> game;
};
const testing::Environment *const visit = testing::AddGlobalTestEnvironment(new Visit);

Game &game() { return *Visit::game; }
}

ScreenTest::ScreenTest()
{
	if (!Visit::game)
		Visit::game = std::make_unique<Game>();
	game().begin();
}

void ScreenTest::tap(const std::string &name)
{
	game().tap(name);
	EXPECT_TRUE(game().answered()) << "no answer after the tap on " << name;
}
void ScreenTest::touch(Point where) { game().touch(where); }
void ScreenTest::drag(const std::string &name, Point way) { game().drag(name, way); }
void ScreenTest::write(const std::string &field, const std::string &text) { game().write(field, text); }

bool ScreenTest::until(const std::function<bool()> &condition, float seconds)
{
	return game().until(condition, seconds);
}
bool ScreenTest::opens(const std::string &form, float seconds)
{
	return until([&] { return GameUIManager::isOpen(form); }, seconds);
}
void ScreenTest::play(float seconds) { game().play(seconds); }

void ScreenTest::shot(const std::string &name)
{
	play(1);
	EXPECT_TRUE(game().savePicture(SOURCE_DIR "/build/shots/" + name + ".png"));
}

void ScreenTest::change(const std::function<void(devserver::Account &)> &function) { game().change(function); }
