// A battle from wave to wave, to its result, and out of it in any way.

#include "battle/BattleStage.h"

#include "Game/Fight/BattleCommands.h"
#include "Game/Fight/FightSpeed.h"
#include "Game/objs/Player.h"
#include "message/Account.h"
#include "platform/scene/Decoder.h"

#include <gtest/gtest.h>
#include <SDL_timer.h>

// The wave has a single command, the one that ends it, so it passes without a blow. The outcome
// comes from iswin and not from the health of the cards.
static std::shared_ptr<FightData> shortWave(bool won = true)
{
	auto wave = sampleWave();
	wave->iswin = won;
	wave->cmdlist = {std::make_shared<FightCmd>(FightCmdId::StepOver)};
	return wave;
}

// The furthest wave that was reached before the screen closed by itself.
static int play(BattleStage &screen)
{
	int last = 0;
	EXPECT_TRUE(screen.until([&last] {
		auto battle = BattleStage::battle();
		last = battle ? battle->m_step : last;
		// A missing battle counts as closed only after one was seen; without the first condition
		// the wait would end before the battle opens.
		return last > 0 && !battle;
	}));
	return last;
}

TEST(Battle, GoesOnOnlyAfterAVictory)
{
	BattleStage screen;
	openBattle({shortWave(), shortWave(), shortWave()});
	EXPECT_EQ(play(screen), 3);
	// The second of three waves is lost, so the third is not reached.
	openBattle({shortWave(), shortWave(false), shortWave()});
	EXPECT_EQ(play(screen), 2);
}

TEST(Battle, AResultWithoutAScreenCountsAsConfirmed)
{
	struct Result
	{
		FightOverData over;
		int calls; // of the function that leads back
	};
	BattleStage screen;
	// BattleStage registers the battle itself but none of the result screens. Each result must
	// then lead back by itself, exactly once, and a battle without a result must not call the
	// function at all.
	for (const Result &result : {Result{std::monostate{}, 0},
								 {StageOver{1, "", {}}, 1},
								 {SnatchResult{}, 1},
								 {WorldBossOver{}, 1},
								 {FamilyDungeonOver{}, 1},
								 {ActDunFailed{}, 1}}) {
		int calls = 0;
		Fight_SetOverFun([&calls] { calls++; });
		openBattle({shortWave()}, FIGHT_TYPE_PVP);
		fightSession()->overdata = result.over;
		play(screen);
		EXPECT_EQ(calls, result.calls) << result.over.index();
	}
	// The function outlives this test and refers to a counter that is local to the loop, so it is
	// taken away again.
	Fight_SetOverFun({});
}

TEST(Battle, HoldsTheQueueUntilItHasClosed)
{
	BattleStage screen;
	bool next = false;
	openBattle({shortWave()});
	// Queued behind the battle, so it shows the moment at which the battle lets go of the queue.
	queueFunction([&next] { next = true; });
	screen.pass(1);
	EXPECT_FALSE(next);
	play(screen);
	screen.pass(0.1f);
	EXPECT_TRUE(next);
}

TEST(Battle, CanBeWatchedAgainFromItsFirstWave)
{
	BattleStage screen;
	openBattle({shortWave(), shortWave()});
	// With skipping forbidden, the key seen further down can come only from watching again.
	fightSession()->canjump = false;
	ASSERT_TRUE(screen.until([] { return BattleStage::battle() && BattleStage::battle()->m_step == 2; }));
	// Called in the second wave, so that the return to wave 1 is a visible change. fight_again
	// holds for the repetition and is dropped when that ends.
	Fight_Again();
	screen.pass(0.1f);
	ASSERT_TRUE(BattleStage::battle());
	EXPECT_EQ(BattleStage::battle()->m_step, 1);
	EXPECT_TRUE(fightSession()->fight_again);
	EXPECT_TRUE(findWidget(*BattleStage::battle()->layer, "skip")->visible);
	EXPECT_EQ(play(screen), 2);
	EXPECT_FALSE(fightSession()->fight_again);
	screen.pass(0.1f);
	EXPECT_FALSE(BattleStage::queue().isRuning());
}

TEST(Battle, OfTwoThatArriveTogetherEachIsPlayed)
{
	BattleStage screen;
	openBattle({shortWave()});
	openBattle({shortWave(), shortWave()});
	screen.pass(0.1f);
	// The first battle is on screen and the second is waiting. The repetition goes behind the
	// second one, so the plays reach wave 2 and then wave 1.
	Fight_Again();
	EXPECT_EQ(play(screen), 2);
	EXPECT_EQ(play(screen), 1) << "the first one again";
}

TEST(Battle, WithUnsoundValuesPlaysWhatIsSound)
{
	BattleStage screen;
	auto wave = shortWave();
	// Each of these values points at nothing: a slot that is not on the field, a card that no
	// table has, a full health of zero, an unknown kind of boss.
	wave->oteam.push_back({.slot = 777, .cardId = 13000, .hp = 10000});
	wave->oteam.push_back({.slot = 104, .cardId = 999999, .hp = 10000});
	wave->oteam[0].maxHp = 0;
	wave->oteam[1].bossKind = 99;
	auto nowhere = std::make_shared<FightCmd>(FightCmdId::CardDead);
	nowhere->m_pos = -5;
	// Placed before the command that ends the wave, or it would not be played at all.
	wave->cmdlist.insert(wave->cmdlist.begin(), nowhere);
	openBattle({wave});
	// The count says five but one wave exists, so the battle has to end after that one.
	fightSession()->group = 5; // more than there are
	fightSession()->map = -1;
	fightSession()->overdata = StageOver{3, "", {}}; // neither won nor lost
	EXPECT_EQ(play(screen), 1);
}

TEST(Battle, ANewCardDropsInAfterTheWalk)
{
	BattleStage screen;
	auto first = shortWave(), second = sampleWave();
	// sampleWave() lists the team by rising slot, so the last entry is slot 5.
	first->mteam.pop_back(); // slot 5 is empty at first
	// A long pause holds the second wave open while the test looks at it.
	second->cmdlist = {pauseFor(1000)};
	openBattle({first, second});
	ASSERT_TRUE(screen.until([] { return BattleStage::battle() && BattleStage::battle()->m_step == 2; }));
	auto battle = BattleStage::battle();
	EXPECT_TRUE(battle->getFightCardById(4)->m_showNode->visible);
	EXPECT_FALSE(battle->getFightCardById(5)->m_showNode->visible);
	screen.pass(4);
	EXPECT_TRUE(battle->getFightCardById(5)->m_showNode->visible);
	EXPECT_EQ(battle->getFightCardById(100)->getPosition(), battle->getFightCardById(100)->m_home);
}

// As in a player's window, where pictures come later than they are asked for.
TEST(Battle, ReadsItsArtBehindTheCurtain)
{
	BattleStage screen({.offscreen = true});
	Decoder::mayComeLater = true;
	// Skeletons still known from an earlier test would be there at once, and there would be
	// nothing to wait for.
	Skeletons::forgetAll();
	auto isBuilt = [] { return BattleStage::battle() && BattleStage::battle()->m_layer; };
	// The first round closes the battle while its art is being read, and it must not be built
	// afterwards. The second lets it wait until the art is there.
	for (bool closed : {true, false}) {
		openBattle({shortWave()});
		screen.frame();
		ASSERT_TRUE(BattleStage::battle());
		EXPECT_FALSE(isBuilt());
		if (closed)
			GameUIManager::closeUIFormByName("FightLayer");
		// At 5 ms a round this gives the threads at least ten seconds of real time; the stage's
		// own clock does not drive them.
		for (int i = 0; i < 2000 && !closed && !isBuilt(); i++) {
			SDL_Delay(5); // the threads' turn
			screen.frame();
		}
		EXPECT_EQ(isBuilt(), !closed);
	}
	EXPECT_EQ(play(screen), 1);
	// The switch is shared by all tests, so it is put back.
	Decoder::mayComeLater = false;
}

TEST(Battle, AgainstAPlayerNobodyWalks)
{
	BattleStage screen;
	auto wave = sampleWave();
	FightCmd death(FightCmdId::CardDead);
	death.m_pos = 101;
	wave->cmdlist = {std::make_shared<FightCmd>(death), pauseFor(1000)};
	openBattle({wave}, FIGHT_TYPE_PVP);
	screen.pass(0.1f);
	FightCard &card = *BattleStage::battle()->getFightCardById(101);
	// After a tenth of a second the card already stands at home, which leaves no time for a walk.
	EXPECT_EQ(card.getPosition(), card.m_home);
	screen.pass(0.9f); // the two blades are gone before the first blow
	EXPECT_TRUE(BattleStage::battle()->m_effectLayer->children().empty());
	screen.pass(1.1f);
	EXPECT_TRUE(card.m_deadEd);
	EXPECT_TRUE(card.m_showNode->visible); // it falls where it stood
}

TEST(Battle, CanBeSkippedOnceASkillHasStarted)
{
	BattleStage screen;
	// The flag is static and may still be set from an earlier battle.
	FightSpeed::canSkip = false;
	auto wave = sampleWave();
	wave->cmdlist = {sampleSkill(2400001), pauseFor(1000)};
	openBattle({wave, wave});
	screen.pass(0.5f);
	auto skip = [] { findWidget(*BattleStage::battle()->layer, "skip")->tap(); };
	// At half a second the skill has not started, so this tap must do nothing. The same tap four
	// seconds later ends the battle, the second wave included.
	skip();
	screen.pass(4);
	ASSERT_TRUE(BattleStage::battle());
	skip();
	screen.pass(0.1f);
	EXPECT_FALSE(BattleStage::battle());
	// Skipping may come while a skill has changed the pace, so the normal time scale must be back.
	EXPECT_EQ(screen.stage.timeScale, 1);
	EXPECT_FALSE(BattleStage::queue().isRuning());
}

TEST(Battle, ASpokenLineCanBeSkippedWithTheBattle)
{
	BattleStage screen;
	FightSpeed::canSkip = false;
	auto wave = sampleWave();
	wave->cmdlist = {std::make_shared<TalkCmd>(DialogLine{"苏帆", "灯还亮着。"}), pauseFor(1000)};
	auto line = [] { return VogGetMainScene().find("dialog"); };
	auto touch = [&screen](Point where) {
		screen.stage.touches.press(where);
		screen.stage.touches.release(where);
		screen.pass(0.1f);
	};
	openBattle({wave});
	ASSERT_TRUE(screen.until(line, 10));
	Rect key = findWidget(*BattleStage::battle()->layer, "skip")->windowRect();
	// The middle of the key. The spoken line lies over the screen, yet a touch on this spot has to
	// reach the key.
	touch({key.x + key.width / 2, key.y + key.height / 2});
	EXPECT_FALSE(BattleStage::battle());
	openBattle({wave});
	ASSERT_TRUE(screen.until(line, 10));
	// A touch right after a line appears is taken as meant for the line before, so some time
	// passes first.
	screen.pass(0.4f);
	touch({320, 700}); // elsewhere only the line ends
	EXPECT_FALSE(line());
	EXPECT_TRUE(BattleStage::battle());
}

// Some skills let whom they hit land as after a change; the change itself goes on.
TEST(Battle, WaitsForAnAwakeningThatAHitHasCaused)
{
	StillBattle screen;
	constexpr int skillWithALanding = 2111014, awakened = 1;
	FightCard &card = *screen.field->getFightCardById(awakened);
	// The skill is used from slot 100, so it hits places 0 to 5 and with them the card that
	// changes next.
	auto skill = sampleSkill(skillWithALanding, 100);
	skill->ours.clear();
	screen.play(skill);
	FightCmd change(FightCmdId::changeCard);
	change.m_pos = awakened;
	screen.play(std::make_shared<FightCmd>(change));
	bool isNext = false;
	// Runs when the playback gets to it, so isNext tells that the change has come to its end.
	screen.play(std::make_shared<FunCmd>([&isNext](FightLayer &) { isNext = true; }));
	ASSERT_TRUE(screen.until([&isNext] { return isNext; }, 20));
	EXPECT_FALSE(card.m_isCardA);
	EXPECT_EQ(card.getPosition(), card.m_home);
	EXPECT_TRUE(screen.field->m_effectLayer->children().empty()) << "the flood of light";
}

TEST(Battle, ClosedInTheMiddleOfAnythingLeavesTheClientAsItWas)
{
	auto wave = sampleWave();
	FightCmd change(FightCmdId::changeCard);
	change.m_pos = 1;
	// With this flag sampleSkill() leaves its targets no health, so the closings can also fall
	// among dying cards.
	wave->cmdlist = {std::make_shared<TalkCmd>(DialogLine{"苏帆", "……"}), sampleSkill(2400001, 1, FS_V_SIWANG),
					 std::make_shared<FightCmd>(change), pauseFor(1000)};
	BattleStage screen;
	// Seven closings at 0.05, 3.35, 6.65 and so on up to 19.85 s, spread over the line, the skill,
	// the change and the pause.
	for (float moment = 0.05f; moment < 20; moment += 3.3f) {
		// Counted anew in each round, so something left behind by one round is not blamed on the
		// next.
		size_t before = screen.stage.scene->children().size();
		openBattle({wave});
		screen.pass(moment);
		GameUIManager::closeAllUIForm();
		screen.pass(0.1f);
		EXPECT_FALSE(BattleStage::queue().isRuning()) << moment;
		EXPECT_EQ(screen.stage.timeScale, 1) << moment;
		EXPECT_LE(screen.stage.scene->children().size(), before + 1) << moment; // the shelf of layouts
	}
}

TEST(Battle, TheSpeedFollowsThePlayersLevel)
{
	BattleStage screen;
	struct Taps
	{
		int level, vip;
		std::vector<int> speeds;
	};
	// Level 4 stays at 1, level 20 goes between 1 and 2, and level 40 or a vip of 6 adds 3 before
	// it starts again at 1.
	for (const Taps &taps : {Taps{4, 0, {1, 1}}, {20, 0, {2, 1, 2}}, {20, 6, {2, 3, 1}}, {40, 0, {2, 3, 1}}}) {
		player().m_level = taps.level;
		player().m_vipLevel = taps.vip;
		FightSpeed::FIGHT_SPEED = 1;
		for (int speed : taps.speeds) {
			FightSpeed::next();
			EXPECT_EQ(FightSpeed::FIGHT_SPEED, speed) << taps.level << " " << taps.vip;
		}
	}

	// A beginner's battle on the same device leaves the choice as it was.
	FightSpeed::next();
	// The choice stands at 2. Level 4 gets 1, and keep() is called with that, yet level 40 must
	// find 2 again.
	for (auto [level, speed] : {std::pair(4, 1), {40, 2}}) {
		player().m_level = level;
		FightSpeed::restore();
		EXPECT_EQ(FightSpeed::FIGHT_SPEED, speed) << level;
		FightSpeed::keep();
	}
	FightSpeed::restore();
	// From 2 the taps lead over 3 to 1, which leaves later tests the slowest choice.
	while (FightSpeed::FIGHT_SPEED > 1)
		FightSpeed::next();
	FightSpeed::FIGHT_SPEED = 1;
	screen.stage.timeScale = 1;
	resetAccount();
}

TEST(Dialogue, LinesOfAGuideAndOfTheQueueEndApart)
{
	BattleStage screen;
	DialogCmd guided(DialogLine{"苏帆", "点这里。"});
	auto &dialogues = DialogManager::getInstance();
	// Started past the queue, as a guide does, while the queue shows a line of its own. Ending the
	// guide's line must end neither the queue's command nor its box.
	dialogues.startCmd(guided);
	BattleStage::queue().addCmd(std::make_shared<DialogCmd>(DialogLine{"苏帆", "灯还亮着。"}));
	screen.frame();
	dialogues.endCmd(guided);
	screen.frame();
	EXPECT_TRUE(BattleStage::queue().isRuning());
	EXPECT_TRUE(VogGetMainScene().childByName("dialog"));
	BattleStage::queue().clear();
}

TEST(Dialogue, EndsItsCommandHoweverItGoes)
{
	BattleStage screen;
	auto box = [] { return VogGetMainScene().childByName("dialog"); };
	auto say = [&] {
		BattleStage::queue().addCmd(std::make_shared<DialogCmd>(DialogLine{"苏帆", "灯还亮着。"}));
		screen.frame();
		ASSERT_TRUE(box());
	};
	say();
	// A line stands for at least two seconds, so at 1.5 s it is still there; at 3.5 s it is past
	// its longest time.
	screen.pass(1.5f);
	EXPECT_TRUE(BattleStage::queue().isRuning());
	screen.pass(2); // by itself
	EXPECT_FALSE(BattleStage::queue().isRuning());
	say();
	// The first tap comes one frame after the line and is ignored, so the queue still runs. The
	// second comes 0.4 s later and ends it.
	for (bool read : {false, true}) { // at a tap, unless that was still meant for the line before
		screen.stage.touches.press({320, 700});
		screen.stage.touches.release({320, 700});
		screen.pass(0.4f);
		EXPECT_EQ(BattleStage::queue().isRuning(), !read);
	}
	say();
	// Takes the box away without a tap or its time running out. The command must notice, or the
	// queue would stand still for good.
	screen.stage.clearScene(); // with everything else
	screen.pass(0.1f);
	EXPECT_FALSE(BattleStage::queue().isRuning());
}
