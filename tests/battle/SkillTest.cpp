// Skills play out, and one that is cut short leaves the field as if it had.

#include "battle/BattleStage.h"

#include "Game/skill/Skill.h"
#include "Game/skill/SkillTable.h"

#include <gtest/gtest.h>

// One for every kind of step and every way to reach a target.
static const int skillsOfAllKinds[] = {2113000, 2313006, 2113015, 2119066, 2400001,
									   2400003, 2400010, 2400016, 1000402, 3000001};

// The state a skill has to hand back, whether it ran out or was cut short: the field lit, no skill
// playing, and the cards at home in their own size.
static void expectOrder(const FightLayer &battle)
{
	EXPECT_FALSE(battle.isDark());
	EXPECT_EQ(battle.playback.playingSkill(), nullptr);
	for (const auto &card : battle.m_fightCards) {
		EXPECT_EQ(card->getPosition(), card->m_home) << card->m_id;
		EXPECT_EQ(card->m_showNode->scaleX, card->m_scale) << card->m_id;
	}
}

// Waits until nothing flies or glows any more.
static void settle(BattleStage &screen, FightLayer &battle)
{
	// At most 100 frames, about 6.7 seconds, so an effect that never goes away fails the checks
	// below instead of hanging the test.
	for (int i = 0; i < 100 && !battle.m_effectLayer->children().empty(); i++)
		screen.frame(1 / 15.0f);
	EXPECT_TRUE(battle.m_effectLayer->children().empty());
	EXPECT_TRUE(battle.m_uieffectlayer->children().empty());
}

// Adds up what the numbers over the cards say; each is counted once.
struct ShownNumbers
{
	// Has to be called after each frame, since a pop-up is gone once it has played.
	void look(const FightLayer &battle)
	{
		for (const auto &popUp : battle.m_numbers->children()) {
			auto *effect = dynamic_cast<Armature *>(popUp.get());
			Node *number = effect ? effect->onBone("shuzi") : nullptr;
			// A pop-up is marked as seen only when its number hangs on the bone, so one that gets
			// it later is still counted. "-3000" adds 3000; other texts are seen but add nothing.
			if (number && seen.insert(popUp).second && number->name.starts_with('-'))
				lost += std::stoi(number->name.substr(1));
		}
	}
	// Holding the pointers keeps the pop-ups alive, so a new one cannot get the address of an old
	// one and be taken for it.
	std::set<std::shared_ptr<Node>> seen;
	int lost = 0;
};

TEST(Skill, EveryOnePlaysToItsEndAndHits)
{
	constexpr float step = 1 / 15.0f;
	StillBattle screen;
	std::set<const SkillCfg *> played;
	std::map<int, int> wrongNumbers;
	std::vector<int> tooLate; // the bars drop when a skill ends, and its numbers come after them
	for (const auto &[id, record] : SkillCfgTable()) {
		// Several ids may share one record, which is then played just once, under the first of
		// them.
		if (!played.insert(record.get()).second)
			continue;
		// Odd ids are used by card 1 and even ones by 101, so skills are tried from both sides.
		int user = id % 2 ? 1 : 101;
		SCOPED_TRACE(std::to_string(id) + " of " + std::to_string(user));
		for (const auto &card : screen.field->m_fightCards)
			card->setValue(10000, 0);
		auto skill = SkillManager::createSkill(id);
		// The skill is driven by hand instead of through playback, so that its end can be told
		// apart from that of its effects.
		skill->startCmd(*screen.field, sampleSkill(id, user));
		float seconds = 0;
		ShownNumbers shown;
		screen.field->m_numbers->removeChildren();
		for (; seconds < 12 && skill->runCmd(step); seconds += step) {
			// The skill has just been given one step, and the stage has to advance by the same
			// step at any timeScale.
			screen.frame(step / screen.stage.timeScale);
			shown.look(*screen.field);
		}
		EXPECT_LT(seconds, 12);
		if (record->hitsEnemies && shown.seen.empty())
			tooLate.push_back(id);
		// Blows may still fly after the skill has ended, and their numbers belong to the sum too.
		for (int i = 0; i < 100 && !screen.field->m_effectLayer->children().empty(); i++) {
			screen.frame(step);
			shown.look(*screen.field);
		}
		settle(screen, *screen.field);
		int damage = record->hitsEnemies ? 6 * 3000 : 0;
		// Six targets lose 3000 each, 18000 together. Split in 7 parts, 3000 shows as 7 times 428,
		// or 2996, which makes 24 less over six cards.
		if (std::abs(shown.lost - damage) > 60) // parts are rounded down
			wrongNumbers[id] = shown.lost;
		auto hurt = std::count_if(screen.field->m_fightCards.begin(), screen.field->m_fightCards.end(),
								  [](const auto &card) { return card->m_hp.getValue() < 10000; });
		EXPECT_EQ(hurt, record->hitsEnemies ? 6 : 0);
		skill->endCmd();
		expectOrder(*screen.field);
		// Stops at the first bad skill, as the next would be judged on a field that is already in
		// disorder.
		ASSERT_FALSE(HasFailure());
	}
	EXPECT_EQ(wrongNumbers, (std::map<int, int>()));
	EXPECT_EQ(tooLate, std::vector<int>());
}

TEST(Skill, ASkipAtAnyMomentLeavesNothingBehind)
{
	StillBattle screen;
	for (int id : skillsOfAllKinds) {
		// Nine moments, from 0.05 to 5.65 seconds.
		for (float moment = 0.05f; moment < 6; moment += 0.7f) {
			SCOPED_TRACE(std::to_string(id) + " after " + std::to_string(moment));
			screen.play(sampleSkill(id));
			screen.pass(moment);
			screen.field->playback.clear();
			expectOrder(*screen.field);
			// A skip still has to bring the result. It sets what remains instead of taking off
			// 3000 again, so the rounds can follow each other without again().
			EXPECT_EQ(screen.field->getFightCardById(101)->m_hp.getValue(), 7000);
			EXPECT_EQ(screen.field->getFightCardById(101)->m_mp.getValue(), 6000);

			// The attack is over: it must not strike when its user moves again.
			size_t before = screen.field->m_effectLayer->children().size();
			// This event makes an attacking card strike. An attack still listening for it would
			// put a new effect on the field.
			screen.field->getFightCardById(1)->frameEvents("attevent");
			EXPECT_EQ(screen.field->m_effectLayer->children().size(), before);
			settle(screen, *screen.field);
			ASSERT_FALSE(HasFailure());
		}
	}
}

TEST(Skill, OneThatNeverEndsIsGivenUp)
{
	StillBattle screen;
	screen.play(sampleSkill(2113000));
	screen.field->getFightCardById(1)->m_showNode->speed = 0; // its movement has no end
	screen.pass(8);
	// After 8 seconds the skill is still waited for; by 12 it must have been dropped and the field
	// put in order.
	EXPECT_TRUE(screen.field->playback.playingSkill());
	screen.pass(4);
	expectOrder(*screen.field);
}

TEST(Skill, WithoutARecordTargetsOrPartnersSkipsWhatNeedsThem)
{
	StillBattle screen;
	for (int id : skillsOfAllKinds) {
		// sampleSkill fills these lists; emptied, they leave the steps nobody to aim at or to act
		// with.
		auto lonely = sampleSkill(id);
		lonely->enemies.clear();
		lonely->ours.clear();
		lonely->partners.clear();
		screen.play(lonely);
		EXPECT_TRUE(screen.until([&] { return !screen.field->playback.isRuning(); }, 12)) << id;
		expectOrder(*screen.field);
	}
	screen.play(sampleSkill(9)); // unknown
	screen.pass(1);
	EXPECT_EQ(screen.field->getFightCardById(101)->m_hp.getValue(), 10000);
}

TEST(Skill, ALateHitDoesNotSwallowTheNextBlow)
{
	StillBattle screen;
	for (int late : {10001, 2119018, 2313100}) { // they hit on while the next skill plays
		// Card 101 died in the round before and has to stand again.
		screen.again();
		screen.play(sampleSkill(late, 101));
		screen.play(sampleSkill(2013004, 1, FS_V_SIWANG));
		EXPECT_TRUE(screen.until([&] { return !screen.field->playback.isRuning(); }, 30));
		screen.pass(1);
		EXPECT_TRUE(screen.field->getFightCardById(101)->m_deadEd) << late;
	}
}

TEST(Skill, ALateHitLeavesTheHitPointsAlone)
{
	StillBattle screen;
	screen.play(sampleSkill(2113015));
	// Cut only once something is in the air, or there would be no late hit to test.
	screen.until([&] { return !screen.field->m_effectLayer->children().empty(); });
	screen.field->playback.clear();
	FightCard &card = *screen.field->getFightCardById(101);
	card.setHp(1234); // by the next skill
	// Long enough for what was flying to land. It may show itself but must not write its own
	// result over 1234.
	screen.pass(6);
	EXPECT_EQ(card.m_hp.getValue(), 1234);
}

TEST(Skill, ALateHitMissesTheNextWave)
{
	StillBattle screen;
	screen.play(sampleSkill(2113015));
	screen.until([&] { return !screen.field->m_effectLayer->children().empty(); });
	screen.field->playback.clear();
	screen.field->m_step = 2;
	// The same wave comes again as the second, so new cards stand in the slots that the flying
	// attack was aimed at. A hit that went by slot alone would reach them.
	screen.field->session->waves.push_back(screen.field->session->waves[0]);
	screen.field->playback.placeWave();
	screen.pass(6);
	for (const auto &card : screen.field->m_fightCards)
		EXPECT_EQ(card->m_hp.getValue(), 10000) << card->m_id;
}
