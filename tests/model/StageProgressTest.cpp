/*
 * Checks which chapters are listed, cleared, rewarded and announced after the server's replies.
 * save sends whole chapters built by chapter, change sends the new state of a single stage, and
 * both go through receive, so the progress object is filled the way the game fills it. What a
 * change shows on screen is read from the recording front after runQueue.
 */
#include "Game/objs/StageProgress.h"
#include "Body.h"
#include "message/ids/Player.h"
#include "RecordingFront.h"

class Progress : public ModelTest
{
protected:
	// A chapter with these states at its first stages and 0 at all others, as the server sends it.
	static Body chapter(int id, std::vector<int> states, int reward = 0)
	{
		// Fills up with zeros to the fixed number of slots. The last slot belongs to the reward,
		// so a state given for it would be overwritten by the next line.
		states.resize(StageProgress::slots);
		states.back() = reward;
		Body body = Body().i(id);
		for (int state : states)
			body.b(state);
		return body;
	}

	void save(std::vector<Body> chapters)
	{
		// The chapters follow their count, with nothing between them.
		Body body = Body().i(chapters.size());
		for (const Body &one : chapters)
			body.join(one);
		receive(REC_PLAYER, S_PLAYER_CHPTER_SAVE, body);
	}

	void change(int id, int stage0, int state)
	{
		receive(REC_PLAYER, S_PLAYER_CHPTER_SAVE_CHANGE, Body().i(id, stage0, state));
	}

	const int stages = int(getFuBenCfg(70000)->subfuben.size());
	StageProgress &progress = stageProgress();
};

using Ids = std::vector<int>;

TEST_F(Progress, ANewPlayerSeesTheFirstChapters)
{
	// No save has come yet, and still the first chapter of each kind is listed, though not as
	// opened.
	EXPECT_EQ(progress.getOpenFuBen(), Ids{70000});
	EXPECT_EQ(progress.getOpenFuBen_JingYing(), Ids{71001});
	EXPECT_FALSE(progress.HasNewFuBen());
	EXPECT_FALSE(progress.getBigStageInfo(70000).opened);
	EXPECT_EQ(progress.getLastChapyer(70000), 1);
}

TEST_F(Progress, OpenChaptersAndTheNextOneAreListed)
{
	save({chapter(70000, {4, 4, 1}), chapter(70001, {3}), chapter(70002, {})});
	EXPECT_EQ(progress.getOpenFuBen(), (Ids{70000, 70001, 70002}));
	EXPECT_EQ(progress.getBigStageInfo(70000).cleared, 2);
	// Three stages with a state give 4; a chapter without any gave 1 above, and a fully cleared
	// one gives no more than its number of stages.
	EXPECT_EQ(progress.getLastChapyer(70000), 4);
	EXPECT_TRUE(progress.HasNewFuBen());

	// Chapter 70002 is not sent this time but is listed all the same, as the one after the last
	// that was sent. That alone does not make it new.
	save({chapter(70000, {4, 4}), chapter(70001, {4})});
	EXPECT_EQ(progress.getOpenFuBen(), (Ids{70000, 70001, 70002}));
	EXPECT_FALSE(progress.HasNewFuBen());

	std::vector<Body> all;
	for (int id = 70000; getFuBenCfg(id); id++)
		all.push_back(chapter(id, {4}));
	save(all);
	EXPECT_EQ(progress.getOpenFuBen().size(), all.size()) << "nothing follows the last one";
}

TEST_F(Progress, AClearedChapterWaitsForItsReward)
{
	save({chapter(70000, std::vector<int>(stages, 4))});
	EXPECT_TRUE(progress.getBigStageInfo(70000).allCleared);
	EXPECT_TRUE(progress.IsStageOver(70000));
	EXPECT_EQ(progress.getLastChapyer(70000), stages);
	EXPECT_FALSE(progress.IsStageRewardOver(70000));
	// Slot 29 is the last one and holds the reward, not a stage.
	change(70000, 29, 4);
	EXPECT_TRUE(progress.IsStageRewardOver(70000));
}

TEST_F(Progress, OnlyTheFirstVictoryIsFollowedByTalk)
{
	int talkative = 0;
	// Looks for the first stage with a text after its victory; the assertion below stops the test
	// if the chapter has none.
	while (talkative < stages && getFuBenCfg(70000)->subfuben[talkative].scripthou.empty())
		talkative++;
	ASSERT_LT(talkative, stages);
	std::string script = "script/" + getFuBenCfg(70000)->subfuben[talkative].scripthou;

	for (int before :
		 {ChapterState_Close, ChapterState_Appear, ChapterState_First, ChapterState_Open, ChapterState_Over}) {
		std::vector<int> states(stages);
		states[talkative] = before;
		save({chapter(70000, states)});
		// Forgets what the save caused, so only the change can have called the script.
		screens.calls.clear();
		change(70000, talkative, ChapterState_Over);
		screens.runQueue();
		EXPECT_EQ(screens.called(script), before == ChapterState_First || before == ChapterState_Open) << before;
	}
}

TEST_F(Progress, ANewChapterIsShownWhereItsListIsOpen)
{
	screens.forms = {"UI_selectboss"};
	// Both chapters appear, but only the list of 70001 is open, so 71001 must not be told to its
	// closed list.
	change(70001, 0, ChapterState_Appear);
	change(71001, 0, ChapterState_Appear);
	screens.runQueue();
	ASSERT_TRUE(screens.last<ChapterRevealed>());
	EXPECT_EQ(screens.last<ChapterRevealed>()->chapterId, 70001);
	EXPECT_FALSE(screens.called("tell UI_jy_selectboss"));
}

TEST_F(Progress, StagesThatCannotBeAreIgnored)
{
	// Just below and just above the slots 0 to 29, and the extremes, where arithmetic on the index
	// could overflow.
	for (int stage0 : {-1, 30, INT32_MAX, INT32_MIN})
		change(70000, stage0, ChapterState_Over);
	EXPECT_EQ(progress.getOpenFuBen(), Ids{70000});
}
