/*
 * Sends the replies of a battle in the order of the server and checks the session that they build
 * up. A begin starts a new session, each wave is translated into a list of commands, and the
 * result is kept beside them. Nothing is played while replies arrive: the battle and the script
 * after it wait in the front's queue. Other tests cover results that come before their battle,
 * actions the client does not know, and results that have no battle to show.
 */
#include "Body.h"
#include "message/ids/Fight.h"
#include "message/ids/Player.h"
#include "message/ids/WorldBoss.h"
#include "message/MsgFight.h"
#include "message/MsgPlayer.h"
#include "RecordingFront.h"

class BattleReplies : public ModelTest
{
protected:
	// A wave of one card on each side with the given actions.
	void wave(int won, int preScript, int postScript, int count, const Body &actions)
	{
		// The count must match the number of actions in the body, because the reader relies on it
		// to find their end.
		receive(REC_FIGHT, S_FIGHT_FIGHT_DATA,
				Body()
					.i(won, preScript, postScript, 7, 30)
					.b(1)
					.fighter(1, 13100)
					.b(1)
					.fighter(3, 10000)
					.i(count)
					.join(actions));
	}

	static std::vector<FightCmdId> ids(const FightData &wave)
	{
		std::vector<FightCmdId> ids;
		for (auto &cmd : wave.cmdlist)
			ids.push_back(cmd->id);
		return ids;
	}
};

using Ids = std::vector<FightCmdId>;

// A whole stage as the server sends it: begin, wave, result, experience, map, progress.
TEST_F(BattleReplies, AStageIsPlayedAndThenTalkedAbout)
{
	int stage = 0;
	// Looks for the first stage with a script after the battle, so that the queue has something to
	// run behind it. The chapter must have such a stage.
	while (getFuBenCfg(70000)->subfuben[stage].scripthou.empty())
		stage++;
	receive(REC_PLAYER, S_PLAYER_EXPANDLEVEL, Body().i(50, 6, 200));
	receive(REC_PLAYER, S_PLAYER_CHPTER_SAVE_CHANGE, Body().i(70000, stage, ChapterState_First));
	screens.forms = {"UI_mapfightzhunbei"};
	screens.waiting = true;

	receive(REC_FIGHT, S_FIGHT_FIGHT_BEGIN);
	wave(1, 0, 0, 4, Body().b(5).h(1).b(3, 1).i(1).b(1).target(101, 129).b(0).h(10000, 2000).b(1).b(7, 101));
	receive(REC_FIGHT, S_FIGHT_OVER_DATA, Body().b(1).s("").shortRewards());
	receive(REC_PLAYER, S_PLAYER_EXPANDLEVEL, Body().i(10, 7, 300));
	receive(REC_PLAYER, S_PLAYER_UPDATALEVEL, Body().i(2, 1, 20));
	// The result and the experience are not enough to uncover the screens; the map data ends the
	// waiting.
	EXPECT_TRUE(screens.waiting);
	receive(REC_FIGHT, S_FIGHT_MAP_DATA, Body().i(1, 50001, 1, 1).s("甲", "乙"));
	EXPECT_FALSE(screens.waiting);
	receive(REC_PLAYER, S_PLAYER_CHPTER_SAVE_CHANGE, Body().i(70000, stage, ChapterState_Over));

	auto session = fightSession();
	EXPECT_EQ(session->lastLevel, 6);
	// A percentage from before the battle: 50 of 200 is 25. The later 10 of 300 at level 7 must
	// not replace it.
	EXPECT_EQ(session->lastExp, 25);
	EXPECT_TRUE(session->canjump);
	EXPECT_EQ(std::get<StageOver>(session->overdata).rewards.size(), 2u);
	ASSERT_EQ(session->waves.size(), 1u);
	// The card was sent for slot 3; slots of the other side are raised by 100.
	EXPECT_EQ(session->waves[0]->oteam[0].slot, 103);
	EXPECT_EQ(ids(*session->waves[0]), (Ids{FightCmdId::addRound, FightCmdId::Skill, FightCmdId::CardDead,
											FightCmdId::Wait, FightCmdId::StepOver}));

	// Drops what was noted while the replies arrived, so only the queue's own calls are compared.
	screens.calls.clear();
	screens.runQueue();
	EXPECT_EQ(screens.calls,
			  (std::vector<std::string>{"battle", "script/" + getFuBenCfg(70000)->subfuben[stage].scripthou}));
	EXPECT_FALSE(screens.forms.count("UI_mapfightzhunbei"));

	showLevelUp(); // the battle screen's last act
	showLevelUp();
	// The first call uses up the level-up, so the second must open nothing.
	EXPECT_EQ(std::count(screens.calls.begin(), screens.calls.end(), "open UI_shengji"), 1);
}

// The result of an attack on the world boss comes before the battle or after its begin, and finds it either way.
TEST_F(BattleReplies, TheWorldBosssResultFindsItsBattle)
{
	auto result = [this](int damage) { receive(REC_WORLD_BOSS, S_BOSS_FIGHT_DATA, Body().i(0, damage, 5)); };
	auto begin = [this] { receive(REC_FIGHT, S_FIGHT_FIGHT_BEGIN); };
	auto damage = [] {
		// Null when the session holds another kind of result; 0 then stands for no result.
		auto over = std::get_if<WorldBossOver>(&fightSession()->overdata);
		return over ? over->damage : 0;
	};
	begin();
	result(100);
	EXPECT_EQ(damage(), 0) << "a stage's battle";
	// This form being open is what lets the next battle take the result of 100 that has been
	// waiting since before.
	screens.forms = {"UI_rabbit"};
	begin();
	EXPECT_EQ(damage(), 100);
	result(200);
	// This battle already has its result, so the 200 is held back for the next one.
	EXPECT_EQ(damage(), 100);
	begin();
	EXPECT_EQ(damage(), 200);
	begin();
	// A held result is used once; a battle begun without one starts empty.
	EXPECT_EQ(damage(), 0);
	result(300);
	EXPECT_EQ(damage(), 300);
}

TEST_F(BattleReplies, AnUnknownActionCutsTheWaveShort)
{
	receive(REC_FIGHT, S_FIGHT_FIGHT_BEGIN);
	// The length of action 77 is unknown, so nothing behind it can be read. The wave keeps what
	// came before, and the last action is lost though its bytes are sound.
	wave(0, 0, 0, 3, Body().b(5).h(1).b(77, 1, 2, 3).b(7, 101));
	ASSERT_EQ(fightSession()->waves.size(), 1u);
	EXPECT_FALSE(fightSession()->waves[0]->iswin);
	EXPECT_EQ(ids(*fightSession()->waves[0]), (Ids{FightCmdId::addRound, FightCmdId::Wait, FightCmdId::StepOver}));
}

TEST_F(BattleReplies, ScriptsSpeakAroundTheServersPart)
{
	// Says one line a script, and notes how much of the wave was there.
	struct Speaker : RecordingFront
	{
		void runScript(const std::string &name, FightData *wave) override
		{
			calls.push_back(name + " " + std::to_string(wave->cmdlist.size()) + " " +
							std::to_string(wave->mteam.size()));
			// Adds to the wave itself, so each script leaves its mark at the place where it ran.
			wave->cmdlist.push_back(std::make_shared<FightCmd>(FightCmdId::talk));
		}
	} speaker;
	// The fixture's destructor takes this front away again.
	setFront(&speaker);
	receive(REC_FIGHT, S_FIGHT_FIGHT_BEGIN);
	wave(1, 7200011, 7200012, 1, Body().b(5).h(1));
	// The first script finds an empty wave. The second finds two commands, the first script's line
	// and the round, and one card on the own side.
	EXPECT_EQ(speaker.calls, (std::vector<std::string>{"script/7200011 0 0", "script/7200012 2 1"}));
	// Wait and StepOver were not sent; they close the wave, behind the last script.
	EXPECT_EQ(ids(*fightSession()->waves[0]),
			  (Ids{FightCmdId::talk, FightCmdId::addRound, FightCmdId::talk, FightCmdId::Wait, FightCmdId::StepOver}));
}

TEST_F(BattleReplies, ResultsWithoutAReplayShowAtOnce)
{
	receive(REC_FIGHT, S_FIGHT_OVER_DATA_AUTO, Body().b(2).s("").h(0));
	// This reply alone tells the screens nothing; the defeat is shown with the one that follows.
	EXPECT_TRUE(screens.payloads.empty());
	receive(REC_FIGHT, S_SNATCH_STAGE_REWARD_AUTO, Body().i(2, 0).s("对手", "惜败").i(900, 0, 0));
	ASSERT_TRUE(screens.last<Defeat>());
	EXPECT_EQ(screens.last<Defeat>()->msg, "");
}

TEST_F(BattleReplies, ThePreparationIsRefreshedNotOpenedTwice)
{
	receive(REC_FIGHT, S_CHAPTER_INFO, Body().i(70000, 0, 10, 1, 5, 0, 0));
	receive(REC_FIGHT, S_CHAPTER_INFO, Body().i(70000, 0, 10, 2, 5, 0, 0));
	// Opening puts the form into the front's set, so the second reply finds it open and only
	// passes the new data on.
	EXPECT_EQ(screens.calls, (std::vector<std::string>{"open UI_mapfightzhunbei", "tell UI_mapfightzhunbei"}));
	EXPECT_EQ(screens.last<StageInfo>()->m_fightIndex, 1);
	EXPECT_EQ(screens.last<StageInfo>()->m_curnum, 2);
}
