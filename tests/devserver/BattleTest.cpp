/*
 * Fights small battles on the game's own tables and judges them from outside, either by counting a
 * byte pattern in the records of the waves or by comparing damage. Fighters come from a hand-made
 * Strength, or from an Account by way of lineUp() where gear and costumes matter. The patterns are
 * built with ByteWriter and must follow a record's layout field by field. Where luck plays a part,
 * damage is summed over many battles or rounds and held against a second sum within loose bounds.
 */
#include "Battle.h"

#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"

#include <gtest/gtest.h>

using namespace devserver;

// Goes on one byte behind each find, so overlapping ones count too: "aa" is in "aaa" twice.
static int countOf(const std::string &part, const std::string &whole)
{
	int count = 0;
	for (size_t at = whole.find(part); at != std::string::npos; at = whole.find(part, at + 1))
		count++;
	return count;
}

// The two of a pair strike together, once in a battle however many waves it has, and only while both are there.
TEST(Battles, APairStrikesTogetherOnce)
{
	World world(SOURCE_DIR "/data");
	constexpr int launcher = 13000, partner = 13003, skill = 2400005, pairSkillUsed = 8;
	auto someone = [&](int place, int card, int attack) {
		Strength strength{{1'000'000, attack, 100}};
		// The test expects exactly one strike, so the chance must leave nothing to luck.
		strength.gifts[PairSkillChance] = 10000;
		return fighter(world, place, card, strength);
	};
	// Joins the records of both waves, so a second strike in the second wave would make the count
	// 2.
	auto record = [&](const Side &own) {
		std::string all;
		for (const Battle::Wave &wave : fight(own, {{someone(0, 10000, 100)}, {someone(0, 10000, 100)}}).waves)
			all += wave.record.bytes;
		return all;
	};
	// The 1 and the 4 before the skill are the places where the two stand below; other places need
	// other bytes here.
	std::string together = ByteWriter().b(pairSkillUsed).b(1).b(2).b(1).b(4).i(skill).bytes;
	EXPECT_EQ(countOf(together, record({someone(1, launcher, 300'000), someone(4, partner, 300'000)})), 1);
	// Looks for the bare id, so the skill would be found in a record of whatever kind.
	std::string look = ByteWriter().i(skill).bytes;
	EXPECT_EQ(countOf(look, record({someone(1, launcher, 300'000), someone(4, 13001, 300'000)})), 0);
}

TEST(Battles, ShowAPartnerInWhatHeWears)
{
	World world(SOURCE_DIR "/data");
	constexpr int card = 13100, costume = 1310000;
	Account account;
	account.grant({{CardReward, card, 1}});
	account.cards[0].costume = costume;
	account.order[0] = account.cards[0].guid;
	Battle battle = fight(lineUp(world, account), {{fighter(world, 0, card, {{1000, 100, 10}})}});
	// Both sides field the same card, but the costume's id stands right behind the card's only for
	// the one who wears it.
	EXPECT_EQ(countOf(ByteWriter().i(card).i(costume).bytes, battle.waves[0].record.bytes), 1);
}

TEST(Battles, CountWhatTheHammerDidToTheGear)
{
	World world(SOURCE_DIR "/data");
	Account account;
	account.grant({{CardReward, 13100, 1}, {GearReward, 20001, 1}});
	// Gear goes with a slot, not with a card: the two meet because both name slot 0.
	account.cards[0].slot = account.gears[0].ownerSlot = 0;
	account.order[0] = account.cards[0].guid;
	// Averages over 200 rounds, so that a single lucky blow weighs little. The enemy's huge life
	// and attack of 1 keep the fight from ending early. lineUp() runs anew in each call and so
	// picks up the level that is changed in between.
	auto blow = [&] {
		constexpr int life = 1'000'000'000, rounds = 200;
		return fight(lineUp(world, account), {{fighter(world, 0, 13100, {{life, 1, 10}})}}, rounds).damage / rounds;
	};
	int64_t before = blow();
	account.gears[0].level = 100;
	EXPECT_GT(blow(), before * 3 / 2);
}

// The battle screen counts no more and no less than the result gives.
TEST(Battles, SpreadWhatTheyBringOverTheEnemies)
{
	World world(SOURCE_DIR "/data");
	auto someone = [&](int place, int bossKind) {
		Fighter each = fighter(world, place, 10000, {{1000, 100, 10}});
		each.bossKind = bossKind;
		return each;
	};
	std::vector<Side> enemies = {{someone(0, 0), someone(2, 0)}, {someone(0, 0), someone(1, 1)}};
	spread({{Silver, 0, 900}, {Soul, 0, 476}, {ItemReward, advancePill, 1}, {GearReward, 20001, 1}}, enemies);
	int souls = 0, chests = 0;
	for (const Side &wave : enemies)
		for (const Fighter &each : wave) {
			souls += each.soulDrop;
			// If the pill and the gear lay with the same enemy, this would come to 1.
			chests += !each.drops.empty();
		}
	EXPECT_EQ(souls, 476);
	EXPECT_EQ(chests, 2) << "each thing in one of its own";
	// Were the three others given equal shares, each would have less than 68, as 3 * 68 + 4 * 68 =
	// 476.
	EXPECT_GT(enemies[1][1].soulDrop, 4 * enemies[0][0].soulDrop) << "the leader has most";
}

// A card, its gear and its bonds promise nothing that no battle does.
TEST(Talents, EveryPromiseHasItsRule)
{
	World world(SOURCE_DIR "/data");
	// add() tells whether it has a rule for the text. Each text gets a fresh Strength, so none
	// leans on an earlier one.
	auto expectKnown = [](const std::string &text, const std::string &owner) {
		EXPECT_TRUE(Strength().add(text)) << owner << ": " << text;
	};
	for (const CardCfg &card : tables().all<CardCfg>()) {
		// An id without a record is passed over: the search is for texts without a rule, not for
		// ids that lead nowhere.
		for (int talent : card.dower)
			if (const DowerSkillData *says = getDowerSkillData(talent))
				expectKnown(says->desc, card.name);
		for (int bond : card.jibanid)
			if (const TogetherCfg *together = getTogetherCfg(bond))
				expectKnown(together->dsc, card.name);
	}
	for (const GearsetCfg &set : tables().all<GearsetCfg>())
		for (int bonus : set.functions)
			if (const DowerSkillData *says = getDowerSkillData(bonus))
				expectKnown(says->desc, set.name);
	for (const TreasureCfg &treasure : tables().all<TreasureCfg>())
		for (const TreasureBond &bond : treasure.cooData)
			expectKnown(bond.text, treasure.name);
}

namespace {
struct TalentTest : testing::Test
{
	// Somebody with such a talent, whose blows take a tenth of a like one's life.
	Fighter someone(int place, const std::string &talent, int card = 13000, int life = 10000)
	{
		Strength strength{{life, 1500, 750}};
		strength.add(talent);
		return fighter(world, place, card, strength);
	}

	static std::string record(const Battle &battle)
	{
		std::string all;
		for (const Battle::Wave &wave : battle.waves)
			all += wave.record.bytes;
		return all;
	}

	World world{SOURCE_DIR "/data"};
};
}

// What each is worth: the damage that a fighter with the talent deals, or that is dealt to him, against one without.
TEST_F(TalentTest, MakeBlowsHarderAndLighterWhileTheirConditionHolds)
{
	struct Case
	{
		std::string own, others;
		double least, most;
	};
	// The target's 20'000 life outlasts the one round, and being twice the striker's 10'000 it
	// also decides the case about higher life below.
	auto dealt = [this](const std::string &own, const std::string &others) {
		int64_t all = 0;
		for (int i = 0; i < 400; i++)
			all += fight({someone(0, own)}, {{someone(0, others, 13000, 20'000)}}, 1).damage;
		return double(all);
	};
	double plain = dealt("", "");
	// A bonus of 50% should give a share near 1.5, a halving one near 0.5, and a condition that
	// doesn't hold one near 1. The second case stays at 1 because 10'000 life isn't more than
	// 20'000, the fourth because nobody is paralysed. In the last one the target's talent takes
	// the certain critical hit away again.
	for (const Case &each : {Case{"上场后的第一回合，造成的伤害提高50%。", "", 1.35, 1.65},
							 Case{"自身生命高于目标时，造成的伤害提高50%。", "", 0.9, 1.1},
							 Case{"对怒气不高于50%的目标，造成的伤害提高50%。", "", 1.35, 1.65},
							 Case{"对【麻痹】的目标，造成的伤害提高50%。", "", 0.9, 1.1},
							 Case{"", "上场后的第一回合，受到的伤害降低50%。", 0.4, 0.6},
							 Case{"上场后的第一回合，攻击必定暴击。", "", 1.3, 1.6},
							 Case{"上场后的第一回合，攻击必定暴击。", "不会受到暴击。", 0.85, 1.1}}) {
		double share = dealt(each.own, each.others) / plain;
		EXPECT_GT(share, each.least) << each.own << each.others;
		EXPECT_LT(share, each.most) << each.own << each.others;
	}
}

// What somebody does by himself, as the client reads it.
TEST_F(TalentTest, AnswerBlowsAwakenAndStrikeALastTime)
{
	// In the patterns below the enemy in place 0 appears as 100, the own fighter in place 0 as 0.
	constexpr int awakened = 6, values = 2, skillUsed = 3;
	const std::string awakens = "生命低于50%时进入觉醒形态。", blocks = "格挡率+100%，格挡后的反击会波及目标所在一列。";

	std::string change = ByteWriter().b(awakened).i(100).bytes;
	EXPECT_EQ(countOf(change, record(fight({someone(0, "")}, {{someone(0, awakens)}}))), 1);
	EXPECT_EQ(countOf(change, record(fight({someone(0, "")}, {{someone(0, awakens, 13003)}}))), 0) << "has one form";

	std::string counter = ByteWriter().b(skillUsed).b(100).bytes;
	Battle battle = fight({someone(0, "")}, {{someone(0, blocks)}}, 1);
	EXPECT_EQ(countOf(counter, record(battle)), 2) << "his own blow and the one in return";
	EXPECT_EQ(countOf(counter, record(fight({someone(0, "攻击时目标无法反击。")}, {{someone(0, blocks)}}, 1))), 1);

	// Half of the 1500 attack that someone() gives is 750. The faller has 10 life and goes down at
	// the first blow; the striker has plenty and outlives the answer.
	std::string last = ByteWriter().b(values).b(0).i(750).bytes;
	battle = fight({someone(0, "", 13000, 1'000'000)},
				   {{someone(0, "倒下时，对一名敌人造成自身攻击50%的伤害。", 13000, 10)}});
	EXPECT_EQ(countOf(last, record(battle)), 1);
}

// Who is stunned by somebody whom he strikes misses the next turn, and only that one.
TEST_F(TalentTest, HinderTheNextTurn)
{
	auto dealt = [this](int rounds) {
		int64_t all = 0;
		for (int i = 0; i < 400; i++)
			all += fight({someone(0, "", 13000, 1'000'000)},
						 {{someone(0, "受到攻击时，有100%几率使攻击者【眩晕】1回合。", 13000, 1'000'000)}}, rounds)
					   .damage;
		return double(all);
	};
	// Blows land in the first and third rounds, so the totals after one, two and three rounds
	// stand about as 1 : 1 : 2. With a million life on both sides nobody falls before that.
	double once = dealt(1);
	EXPECT_NEAR(dealt(2) / once, 1, 0.1);
	EXPECT_GT(dealt(3) / once, 1.8);
}

// The client's bar follows: what the last enemy's fall brings is there in the next wave.
TEST_F(TalentTest, TellOfTheRageTheyGive)
{
	constexpr int silentValues = 9, full = 10000;
	// The enemy's 10 life is gone at the first blow and no turn follows, so the rage has to be
	// told along with the fall. All of it is written as 10000.
	Battle battle = fight({someone(0, "每击倒一名敌人，恢复自身100%的怒气。")}, {{someone(0, "", 13000, 10)}});
	EXPECT_EQ(countOf(ByteWriter().b(silentValues).b(0).h(full).h(full).bytes, record(battle)), 1);
}

TEST(Bonds, CountWhatThePartnerWears)
{
	World world(SOURCE_DIR "/data");
	constexpr int cook = 13100, lampSpear = 23001;
	Account account;
	account.grant({{CardReward, cook, 1}, {GearReward, lampSpear, 1}});
	// One of each treasure is owned before the first count, which is still 0: a bond asks for
	// things worn, not just owned.
	for (const TreasureCfg &treasure : tables().all<TreasureCfg>())
		account.grant({{TreasureReward, treasure.id, 1}});
	// Taken after the last grant, so that no growth of the account can move the card away from
	// under the reference.
	Card &card = account.cards[0];
	card.slot = 0;
	auto held = [&] {
		int count = 0;
		for (size_t bond = 0; bond < recordOrEmpty<CardCfg>(cook).jiban.size(); bond++)
			count += holds(account, card, bond);
		return count;
	};
	EXPECT_EQ(held(), 0);
	account.gears[0].ownerSlot = 0;
	EXPECT_EQ(held(), 1);
	// Treasures are worn by slot, like gear. The weapon's bond stays and two more join it: 1 + 2 =
	// 3.
	for (Treasure &treasure : account.treasures)
		treasure.ownerSlot = 0;
	EXPECT_EQ(held(), 3) << "an amulet, and a ring of two";
}
