// The battle that every new player sees, from its first frame to its last.

#include "battle/BattleStage.h"

#include "Game/Story/OpeningBattle.h"

#include <gtest/gtest.h>

// Where everything stood in one frame: any difference between two runs shows in it.
static std::string picture(const FightLayer &screen)
{
	std::ostringstream all;
	all << screen.m_step << ' ' << screen.m_layer->at.x << ' ' << screen.m_effectLayer->children().size();
	for (const auto &card : screen.m_fightCards)
		all << " | " << card->m_id << ' ' << card->getPosition().x << ' ' << card->getPosition().y << ' '
			<< card->m_hp.getValue() << ' ' << card->m_mp.getValue() << ' ' << card->m_showNode->playing();
	return all.str();
}

// How much this program has read from files so far.
static long bytesRead()
{
	std::ifstream account("/proc/self/io");
	std::string what;
	long bytes = 0;
	account >> what >> bytes;
	return bytes;
}

struct OpeningRun
{
	std::vector<std::string> frames;
	std::map<int, std::pair<int, int>> bars; // hit points and rage in the last frame, by slot
	std::set<int> dead;
	bool transformed = false, nextFollows = false;
	int souls = 0;
	long read = 0; // while the field was seen
};

static OpeningRun watch()
{
	OpeningRun run;
	BattleStage screen;
	playOpeningBattle();
	queueFunction([&run] { run.nextFollows = true; });
	screen.frame();
	long before = bytesRead();
	while (auto battle = BattleStage::battle()) {
		if (battle->m_isOvered || run.frames.size() > 30 * 300)
			break;
		run.frames.push_back(picture(*battle));
		run.bars.clear();
		run.dead.clear();
		for (const auto &card : battle->m_fightCards) {
			run.bars[card->m_id] = {int(card->m_hp.getValue()), int(card->m_mp.getValue())};
			if (card->m_deadEd)
				run.dead.insert(card->m_id);
			run.transformed |= card->m_id == 1 && !card->m_isCardA;
		}
		run.souls = battle->controls.m_hunyunum;
		screen.frame();
	}
	run.read = bytesRead() - before;
	screen.pass(1);
	EXPECT_FALSE(BattleStage::battle());
	EXPECT_EQ(screen.stage.timeScale, 1);
	return run;
}

TEST(OpeningBattle, EndsAsItIsWrittenAndIsTheSameFrameByFrame)
{
	OpeningRun run = watch();
	std::map<int, std::pair<int, int>> expected{{0, {6700, 0}},	   {1, {6600, 0}}, {2, {5100, 0}},
												{4, {10000, 100}}, {100, {0, 0}},  {101, {0, 0}},
												{102, {0, 100}},   {103, {0, 0}},  {105, {0, 0}}};
	EXPECT_EQ(run.bars, expected);
	EXPECT_EQ(run.dead, (std::set<int>{100, 102, 103, 105})); // 101 has no hit points left, and the last word
	EXPECT_TRUE(run.transformed);
	EXPECT_GT(run.souls, 0);
	EXPECT_TRUE(run.nextFollows);
	EXPECT_LT(run.read, 400'000); // a few letters: all pictures were there before

	auto again = watch().frames;
	ASSERT_EQ(run.frames.size(), again.size());
	for (size_t i = 0; i < again.size(); i++)
		ASSERT_EQ(run.frames[i], again[i]) << "frame " << i;
}
