// What a hit shows and leaves behind, by its flags and by how the attack splits it.

#include "battle/BattleStage.h"

#include "Game/Fight/NumEffect.h"
#include "Game/skill/DeadEffects.h"

#include <gtest/gtest.h>

// Strikes cards with hits written by hand and looks at what the field shows: pop-ups, movements,
// states, hit points, and the souls and chests on the counters. StillBattle provides the field and
// again() renews it between cases, but the counters run on, which is why the expected totals are
// added up over the rounds. Time passes only when a test asks for it, so a result can be read
// right after the blow and once more when the effects have gone.
struct HitCase
{
	int flags;
	int popUps;
	std::string movement;
	FightCard::State state;
};

TEST(Hit, ShowsWhatItsFlagsSay)
{
	// FS_V_SHANBI changes the movement and FS_V_GEDANG adds a pop-up, so the two together give 2
	// and "shanduo_down".
	const HitCase cases[] = {
		{0, 1, "hurt_down", FightCard::hurt},
		{FS_V_BAOJI, 1, "hurt_down", FightCard::hurt},
		{FS_V_SHANBI, 1, "shanduo_down", FightCard::hurt},
		{FS_V_GEDANG, 2, "hurt_down", FightCard::hurt},
		{FS_V_SHANBI | FS_V_GEDANG, 2, "shanduo_down", FightCard::hurt},
		{FS_V_FANJI | FS_V_XIXUE, 1, "hurt_down", FightCard::hurt},
		{FS_V_SIWANG, 1, "fen_down", FightCard::dying},
	};
	StillBattle screen;
	for (const HitCase &expected : cases) {
		SCOPED_TRACE(expected.flags);
		screen.again();
		FightCard &card = *screen.field->getFightCardById(101);
		// The hit names both the loss, 3000, and the hit points that remain, 7000; the card takes
		// over the latter. Death comes from the flag alone: the last case dies with 7000 left.
		card.behurt({101, expected.flags, 3000, 7000, 0}, {.action = "hurt"});
		EXPECT_EQ(screen.field->m_numbers->children().size(), size_t(expected.popUps));
		EXPECT_EQ(card.m_showNode->playing(), expected.movement);
		EXPECT_EQ(card.m_state, expected.state);
		EXPECT_EQ(card.m_hp.getValue(), 7000);

		// One that dies takes no more hits; any other stands again soon.
		card.behurt({101, 0, 3000, 4000, 0}, {.action = "hurt"});
		EXPECT_EQ(card.m_hp.getValue(), expected.state == FightCard::dying ? 7000 : 4000);
		screen.pass(1.5f);
		EXPECT_EQ(card.m_state, expected.state == FightCard::dying ? FightCard::dying : FightCard::normal);
	}
}

TEST(Hit, ASplitAmountIsRoundedDownOnBothSidesOfZero)
{
	struct Split
	{
		int amount, parts;
		int64_t shown;
	};
	// 750 in 4 parts is 187.5 and shows 187. -305 in 3 is -101.67 and shows -102, where plain
	// integer division would give -101. With 0 parts the amount stays whole.
	for (const Split &split : {Split{1000, 3, 333}, {750, 4, 187}, {1000, 0, 1000}, {1000, 1, 1000}, {-305, 3, -102}})
		EXPECT_EQ(FightCard::share(split.amount, split.parts), split.shown);
}

TEST(Hit, EachWayToDieEndsAndFreesTheField)
{
	StillBattle screen;
	int souls = 0;
	for (DeadEffect end : {DeadEffectChopHCard, DeadEffectChopVCard, DeadEffectBurn, DeadEffectThrowOut}) {
		screen.again();
		for (int slot : {100, 101, 1})
			screen.field->getFightCardById(slot)->behurt({slot, FS_V_SIWANG, 10, 0, 0}, {.end = end});
		EXPECT_FALSE(screen.field->getFightCardById(100)->dead(end)); // once is enough
		screen.pass(6);
		EXPECT_TRUE(screen.field->m_effectLayer->children().empty());
		EXPECT_FALSE(screen.field->getFightCardById(100)->m_showNode->visible);
		// The addition happens inside the check, so souls holds the new total afterwards.
		EXPECT_EQ(screen.field->controls.m_hunyunum, souls += 40);

		// Against a player, too, what was cut or burnt stays gone.
		screen.again();
		screen.field->fighttype = FIGHT_TYPE_PVP;
		FightCard &card = *screen.field->getFightCardById(101);
		card.behurt({101, FS_V_SIWANG, 10, 0, 0}, {.end = end});
		// This wait is meant to run out: the card must not become visible at any time within the 4
		// seconds.
		EXPECT_FALSE(screen.until([&card] { return card.m_showNode->visible; }, 4));
		screen.field->fighttype = FIGHT_TYPE_PVE;
		screen.pass(2);
		// What the second fight added is not checked, but the next round has to count from there.
		souls = screen.field->controls.m_hunyunum;
	}
}

TEST(Hit, AChestIsCountedThoughTheNextWaveHasCome)
{
	StillBattle screen;
	auto wave = sampleWave();
	wave->oteam[0].drops = {{1, 1, 1}};
	screen.field->session->waves = {wave};
	int chests = 0;
	for (DeadEffect end : {DeadEffect(DeadEffectBurn), DeadEffect()}) { // who just falls leaves one too
		screen.again();
		screen.field->getFightCardById(100)->behurt({100, FS_V_SIWANG, 10, 0, 0}, {.end = end});
		// The next wave is placed right after the deadly blow, before any time has passed for the
		// chest to be counted.
		screen.field->playback.placeWave();
		screen.pass(3);
		EXPECT_EQ(screen.field->controls.m_baoxiangnum, ++chests);
	}
}

TEST(Hit, NothingGainedOrLostShowsNoNumber)
{
	StillBattle screen;
	FightCard &card = *screen.field->getFightCardById(1);
	// The loss is 0 and the hit points stay at 10000, so there is no number to show.
	card.behurt({1, FS_V_MINGZHONG, 0, 10000, 0}, {});
	EXPECT_TRUE(screen.field->m_numbers->children().empty());
	card.behurt({1, FS_V_MINGZHONG | FS_V_GEDANG, 0, 10000, 0}, {});
	EXPECT_EQ(screen.field->m_numbers->children().size(), 1u); // the word for a block
}

TEST(Souls, ReachTheCounterAtAnyFrameRate)
{
	StillBattle screen;
	int souls = 0;
	for (float rate : {15.0f, 20.0f, 60.0f}) {
		for (int i = 0; i < 60; i++)
			screen.field->dropSoul({float(100 + i * 7), 640}, 1);
		// Ten seconds at each rate, 150 frames at 15 and 600 at 60. Dividing by timeScale makes
		// one frame advance the field by 1 / rate at whatever speed the battle runs.
		for (int i = 0; i < int(rate * 10); i++)
			screen.frame(1 / rate / screen.stage.timeScale);
		EXPECT_EQ(screen.field->controls.m_hunyunum, souls += 60) << rate;
	}
	screen.field->dropSoul({100, 640}, 40);
	screen.field->Over(); // what still flies is counted before the result comes
	EXPECT_EQ(screen.field->controls.m_hunyunum, souls + 40);
}

TEST(Buff, ThatCameTwiceGoesTwice)
{
	StillBattle screen;
	FightCard &card = *screen.field->getFightCardById(101);
	// Gives the card one buff command and returns how many effects it then shows.
	auto tell = [&card](int state) {
		FightCmd cmd(FightCmdId::Effect);
		cmd.m_effectid = 10012;
		cmd.m_state = state;
		card.addEffect(cmd);
		return card.m_EffectCard.node->children().size();
	};
	enum
	{
		comes = 1,
		goes = 2
	};
	EXPECT_EQ(tell(comes), 1u);
	EXPECT_EQ(tell(comes), 1u);
	// Two arrivals show one effect but are both counted: the first departure leaves it, the second
	// removes it. A third changes nothing and is not held against the next arrival, which shows
	// again.
	EXPECT_EQ(tell(goes), 1u);
	EXPECT_EQ(tell(goes), 0u);
	EXPECT_EQ(tell(goes), 0u);
	EXPECT_EQ(tell(comes), 1u);
}
