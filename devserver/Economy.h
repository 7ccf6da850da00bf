#pragma once

#include "Game/Cons/Prices.h"

#include <array>

// The game's numbers: what everything gives, costs and withstands. Every answer takes its gains, prices and opponents
// from here, so that the game is balanced in one place; what lies on a shelf or in a chest stands in its own list.
// Divisions drop the rest; chapters, stages, plates and grades count from 0 (C, B, A, S, SS).
namespace devserver {
// Hit points, attack and defence.
struct Stats
{
	int hp = 0, att = 0, def = 0;
};

// ---- levels ----

// What one victory over something of that level gives. All other sources pay in parts or multiples of it.
int expAt(int level);
int silverAt(int level);
int soulAt(int level);

// What leads a player from that level to the next: one victory before level 7, then more and more of them.
int expToNext(int level);

// What each new level brings.
constexpr int staminaPerLevel = 20, energyPerLevel = 5, goldPerLevel = 10;

// What every fifth level brings on top.
struct LevelGift
{
	int silver, soul, pills, gold, bronzeScrolls;
};
LevelGift levelGift(int level);

// ---- the story ----

constexpr int victoriesPerDay = 10, nightVictoriesPerDay = 3; // in each stage
constexpr int staminaPerStage = 5, energyPerRival = 2;

int levelToOpen(int chapter);

// The level that a stage is made for, and how much harder the same one is at night.
int stageLevel(int chapter, int stage, int stagesInChapter);
constexpr int nightLevels = 6, nightExpLevels = 2;

// The set of gear that a chapter gives, from 0.
int gearSetOf(int chapter);

// Chances in a hundred of what a won stage drops. Night stages that are named on a card give its soul stone.
constexpr int pillChance = 50, scrollChance = 5, gearChance = 20, gearPieceChance = 40, soulStoneChance = 33;

// ---- who stands in the way ----

// What a partner of that level can do who is dressed and advanced as is usual by then.
Stats grownFighter(int level);

Stats scaled(const Stats &stats, int hpPercent, int attPercent, int defPercent);

// A stage's enemies, before what defeats take off. Plates are bronze, silver and gold.
Stats passerBy(int chapter, int level);
Stats leader(int chapter, int level, int plate);
int passersBy(int chapter, int stage, int level);

// What a lost stage's enemies have left of their strength, in percent: nobody is stuck for ever.
int softened(int defeats, int nights);

constexpr int dungeonLevelsBelowSign = 6;
constexpr int towerFloors = 60, towerFighters = 6;
Stats towerFighter(int floor); // from 1

constexpr int pairSkillChance = 1500; // of 10,000, each turn; once in a battle

constexpr int bossRounds = 10, firstBossLevel = 45;
Stats eveningBoss(int playerLevel); // what he strikes with; his life is everybody's
int eveningBossLife(int bossLevel);
int familyStageLife(int chapter); // of the family's dungeon
int familyStageLevel(int chapter);

// Other players: how fast they grow, and how well they play.
enum class Temper
{
	Climber,
	Grudge,
	Merchant,
	Helper,
	Collector,
	Idler
};
int levelAfter(int level, Temper temper, int days);
Stats rival(int level, Temper temper, int grade);

// How far somebody's power is from what suits a player best, in percent of the player's own. Up to `fairFight`, from 70
// to 110 % of his power, either may win.
constexpr int fairFight = 20;
int unfairness(int playersPower, int rivalsPower);

// ---- what things cost ----

int partnerPrice(int level); // to the next level, in silver and as much soul

int gearPrice(int level, int grade); // a blow of the hammer, in silver
int levelsOfABlow(int luckyOne);	 // one in four is lucky, and brings at least so many

// Advancing a partner; the last step takes a copy of the card too.
constexpr int highestAdvance = 7;
int pillsToAdvance(int advance);
int silverToAdvance(int advance);

// The three arts of a partner, for hit points, attack and defence: what each adds at most at a stage.
constexpr int highestStage = 10;
std::array<int, 3> artLimits(int stage);
constexpr int booksForLesson(int stage) { return (stage + 1) / 2; }
constexpr int worstLesson = -10, bestLesson = 40; // percent of what the stage adds

// Each level of closeness to the player adds to one value of a partner, in turn: so much for each level that it stands
// at, or always as much to the chance of the skill that takes two.
constexpr int closest = 50;
constexpr Stats perCloseness{64, 8, 3};
constexpr int pairSkillPerCloseness = 50; // of 10,000

constexpr int highestTreasure = 40;
int treasureSilver(int level);
int treasureEssence(int level);
int oreToRefine(int refined);

// What the kiln gives for a partner or a treasure itself, by its grade, beside all that was spent on it.
int magatamaOf(int grade);
int essencesOf(int grade);

// What the bank takes for an exchange, and gives for it, before luck multiplies it.
constexpr int goldForExchange = 10;
int bankSilver(int playerLevel);

// Once more, sooner, or something else to choose from.
constexpr int goldToSweepOn = 10, goldForEggFight = 50, goldForPeakFight = 10;
constexpr int goldForClimb = 10, goldForFloor = 1, goldForReset = 20; // the tower; each reset costs so much more
constexpr int goldForPlaques = 10, goldForNewGoods = 20;			  // where an item doesn't pay
constexpr int goldToCallMerchant = 6888, goldForNewWares = 50;
constexpr int goldToDig = 40, goldForTenDigs = 360;
constexpr int goldForTruce = 20, goldForRoom = 20, goldForFund = 1000;

// Cheering on against the evening boss, and getting up again.
constexpr int goldToInspire = 10, goldToRevive = 5;
int silverToInspire(int playerLevel);

constexpr int goldChestPrice = 80, goldKeyPrice = 60; // in the shop; limited offers ask less
constexpr int honourPerWorth = 20;					  // in the arena's shop

// ---- chances ----

// A draw's chances of each grade from C to SS, in a thousand.
using Odds = std::array<int, 5>;
constexpr Odds bronzeDraw{500, 430, 68, 2, 0}, silverDraw{0, 750, 230, 18, 2}, goldDraw{0, 0, 870, 100, 30};
constexpr int silverDrawPrice = 100, goldDrawPrice = 300, tenGoldDrawsPrice = 2700, sureGoldDraw = 10;

// One of the entries, each as likely as its number says.
int drawn(const Odds &odds);

// ---- other sources ----

constexpr int goldForSigningIn = 20, staminaOfADish = 30;

// Exploring: each step.
int exploreExp(int playerLevel);
int exploreLuck(); // 0 to 3: as it is, twice, four and eight times as much
int exploreSilver(int playerLevel, int luck);
constexpr int secondsPerStep = 11 * 60, stepsHeld = 20;

int rivalExp(int playerLevel); // snatching and arena
int rivalSilver(int playerLevel);
constexpr int arenaHonour = 20;

int dungeonSilver(int signLevel);
int dungeonSoul(int signLevel);
int bossSilver(int playerLevel); // for an attack
constexpr int bossHonour = 25;
int peakExp(int playerLevel);
int towerSilver(int floor);
int damageForEgg(int egg); // the jewel dungeon's, from 1

// The market: what a stall of a grade from 1 to 6 has on its sign, and what an hour there pays.
constexpr int stallSign(int grade) { return 45 * (7 - grade); }
double stallSilver(int grade, int power);
constexpr int levelForStalls = 45, booksForStall = 10;

// Families: what a fight in their dungeon pays, and what it costs and brings to worship somebody.
constexpr int familyFightsPerDay = 2, familyFightRounds = 10, dungeonsWake = 8; // that hour
constexpr int familyShare = 50, familyLastBlow = 100;
int familySilver(int64_t damage);
struct Worship
{
	int silver, gold;
	int coins, stamina, honour;
};
constexpr Worship worships[] = {
	{silverForBow, 0, 20, 5, 5}, {0, goldForToast, 60, 10, 10}, {0, goldForFeast, 250, 20, 30}};
constexpr int worshipsPerDay = 3, silverForWorshipped = 2000;
constexpr int priceOfFamily = 500; // in gold
}
