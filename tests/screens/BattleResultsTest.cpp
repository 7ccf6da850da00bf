// Every kind of battle, whenever its result comes and however it is watched.

#include "ScreenTest.h"

#include "Battle.h"
#include "Game/CmdRuner.h"
#include "message/ids/Fight.h"
#include "message/MessageIds.h"
#include "message/MsgPlayer.h"
#include "message/Replies.h"

#include <algorithm>

namespace {
// One row of the table: how the client is told to show the battle, the message that brings its
// result, and the way out. The keys in leave are tapped in their order, and screen is the form
// that must appear exactly once.
struct Kind
{
	const char *name;
	int fightType; // how the client shows it
	Message result;
	std::vector<std::string> leave; // what the player taps on the result
	std::string screen;
	// Where this is set, FightLayer must be gone by the time the result is seen; otherwise the
	// result stands over a battle that is still open.
	bool shownAfter = false; // by itself, when the battle has closed
};

class BattleResultsTest : public ScreenTest
{
protected:
	// Hands a message to the client's own handling of replies, as if the server had sent it.
	static void hear(int command, const ByteWriter &body = {}, int family = REC_FIGHT)
	{
		handleReply({family, command, body.bytes});
	}

	// A short battle, as the server tells it.
	static void tell(const Kind &kind, bool resultFirst)
	{
		// Static, so that the tables are loaded once and serve every battle of the run.
		static const devserver::World world(SOURCE_DIR "/data");
		// The two sides differ only in attack, 30000 against 10, which makes the battle one-sided.
		// What the result screen says doesn't depend on it, but on the message in the row.
		auto someone = [](int attack) { return devserver::fighter(world, 0, 13000, {{10000, attack, 100}}); };
		devserver::Battle battle = devserver::fight({someone(30000)}, {{someone(10)}});
		hear(S_FIGHT_FIGHT_BEGIN);
		ByteWriter wave;
		// The head of the wave comes first and the recorded bytes are appended to the same body.
		wave.i(1).i(0).i(0).bytes += battle.waves[0].record.bytes;
		hear(S_FIGHT_FIGHT_DATA, wave);
		// The result may come before the map data or after it. One that comes early has to be held
		// back until the battle has been shown.
		if (resultFirst)
			handleReply(kind.result);
		hear(S_FIGHT_MAP_DATA, ByteWriter().i(kind.fightType).i(50001).i(1).i(1).s("我").s("他"));
		if (!resultFirst)
			handleReply(kind.result);
	}
};

Message fightReply(int command, const ByteWriter &body) { return {REC_FIGHT, command, body.bytes}; }

// A battle against somebody in person: without things in it, its boxes are empty.
Message rivalsReply(int kind, int won)
{
	// The same command serves two kinds of battle: the table uses kind 1 for a snatch and 2 for
	// the arena.
	return fightReply(S_SNATCH_STAGE_REWARD, ByteWriter().i(kind).i(won).s("闷雷").s("").i(900).i(0).i(0));
}

const std::vector<Kind> &kinds()
{
	// These two are shared by several rows. Their first byte is 1 for a victory and 2 for a
	// defeat, unlike the 1 and 0 that rivalsReply takes.
	static const Message won = fightReply(S_FIGHT_OVER_DATA, ByteWriter().b(1).s("").h(0)),
						 lost = fightReply(S_FIGHT_OVER_DATA, ByteWriter().b(2).s("先喝口热汤").h(0));
	static const std::vector<Kind> all = {
		{"stage, tower, exploration: won", 1, won, {"bt_sure"}, "UI_zhandoushengli"},
		{"stage, tower, exploration: lost", 1, lost, {"bt_sure"}, "UI_zhandoushibai"},
		{"story", 2, won, {"bt_sure"}, "UI_zhandoushengli"},
		{"snatch", 3, rivalsReply(1, 1), {"touch2", "btn_Ok"}, "UI_grabResult"},
		{"arena: won", 3, rivalsReply(2, 1), {"touch1", "btn_Ok"}, "UI_grabResult"},
		{"arena: lost", 3, rivalsReply(2, 0), {"bt_sure"}, "UI_zhandoushibai"},
		{"stall: won",
		 3,
		 fightReply(S_BEACH_FIGHT_OVER, ByteWriter().i(1).i(0)),
		 {"btn_sure"},
		 "UI_beach_result_win",
		 true},
		{"stall: lost",
		 3,
		 fightReply(S_BEACH_FIGHT_OVER, ByteWriter().i(0).i(0)),
		 {"btn_sure"},
		 "UI_beach_result_lose",
		 true},
		{"family",
		 1,
		 fightReply(S_FIGHT_OVER_FAMILYFB, ByteWriter().s("一").s("二").s("三").h(0)),
		 {"bt_sure"},
		 "UI_familyfightshengli"},
		{"coins", 4, fightReply(S_FIGHT_ACTDUN_FAILED, ByteWriter().s("收工").h(0)), {"bt_sure"}, "ActDunOver"},
	};
	return all;
}
}

TEST_F(BattleResultsTest, EachIsShownOnceAndFreesTheQueue)
{
	// Hides the helper of the same name within this test and counts forms instead: a result opened
	// twice gives 2, where isOpen would just say yes.
	auto shown = [](const std::string &form) {
		return std::ranges::count_if(GameUIManager::openForms(), [&](const auto &each) { return each->name == form; });
	};
	for (const Kind &kind : kinds())
		for (bool resultFirst : {true, false})
			for (bool skipped : {true, false}) {
				// Each row runs four times through the same lines, so the trace is what tells
				// which combination has failed.
				SCOPED_TRACE(std::string(kind.name) + (resultFirst ? ", told first" : ", told later") +
							 (skipped ? ", skipped" : ", watched"));
				// The level-up is there before the battle begins, so it competes with the result
				// for its turn and has to be closed before the result's own keys are tapped.
				account<MsgPlayer>().levelUp = LevelUp{{1, 5, 4, 30, 0, 0, 30, 30, 5, 6}}; // waits already
				tell(kind, resultFirst);
				ASSERT_TRUE(opens("FightLayer"));
				EXPECT_EQ(shown(kind.screen), 0);
				if (skipped && kind.fightType != 2) // a story can't be
					skipBattle();
				ASSERT_TRUE(opens(kind.screen, 120));
				EXPECT_EQ(GameUIManager::isOpen("FightLayer"), !kind.shownAfter);
				// This leaves time for a second copy of the result to show up, should one have
				// been queued.
				play(1);
				EXPECT_EQ(shown(kind.screen), 1);
				tap("close"); // of the level-up
				EXPECT_FALSE(GameUIManager::isOpen("UI_shengji"));
				for (const std::string &key : kind.leave)
					tap(key);
				EXPECT_TRUE(until([&] { return !GameUIManager::isOpen("FightLayer") && shown(kind.screen) == 0; }));
				play(0.2f);
				// The next round must start from an idle queue, or its battle would wait behind
				// what is left of this one.
				EXPECT_FALSE(CmdManager::getInstance().isRuning());
				EXPECT_EQ(shown(kind.screen), 0);
			}
}

TEST_F(BattleResultsTest, ALevelUpPointsAtWhatGrewAlone)
{
	// The numbers are pairs of before and after: 5 to 6 has grown and is marked, while 30 to 30
	// has not and shows neither mark nor old value.
	open("UI_shengji", LevelUp{{1, 5, 4, 30, 0, 0, 30, 30, 5, 6}});
	play(1);
	shot("level_up");
	EXPECT_TRUE(shown("naili_grew") && shown("weituomax_grew"));
	EXPECT_FALSE(shown("enymax_grew") || shown("enymax_yuan") || shown("wujiangnum_grew"));
	tap("close");
	EXPECT_FALSE(GameUIManager::isOpen("UI_shengji"));

	// Apart from its last pair the record below is the same as above, where no new partner was
	// announced, so the announcement has to come from the level set here.
	player().m_level = 12; // a fourth partner may join
	open("UI_shengji", LevelUp{{1, 5, 4, 30, 0, 0, 30, 30, 5, 5}});
	EXPECT_TRUE(shown("wujiangnum_grew"));
	EXPECT_EQ(textOf("wujiangnum_yuan"), "3");
}
