/*
 * Computes the game's balance numbers from a level, chapter, stage or grade. The curves expAt(),
 * silverAt(), soulAt() and grownFighter() carry most of it: rewards and opponents elsewhere are
 * multiples or percentages of them, so changing one curve moves all that rests on it. Nothing is
 * kept between calls, and chance enters only through levelsOfABlow() and drawn(). The arithmetic
 * is mostly in whole numbers, so the order of multiplying and dividing matters.
 */
#include "Economy.h"

#include "platform/base/Random.h"

#include <algorithm>
#include <cmath>
#include <numeric>

namespace devserver {
int expAt(int level) { return 40 + 10 * level; }
int silverAt(int level) { return 100 + 60 * level; }
int soulAt(int level) { return 300 + 16 * level; }

int expToNext(int level)
{
	// Level 7 takes 7 - 5 + 49 / 80 = 2 victories, level 20 takes 15 + 5 = 20, which is 20 * 240 =
	// 4800 experience.
	int victories = level < 7 ? 1 : level - 5 + level * level / 80;
	return victories * expAt(level);
}

LevelGift levelGift(int level)
{
	if (level % 5 != 0)
		return {};
	return {2000 * level, 300 * level, 2 * level, 50, 2};
}

int levelToOpen(int chapter) { return std::max(1, 2 * chapter - 2); }

int stageLevel(int chapter, int stage, int stagesInChapter)
{
	// Chapter 3 with ten stages is made for level 11, and from stage 5 on for level 12.
	return chapter == 0 ? stage + 1 : 2 * chapter + 5 + (stage >= stagesInChapter / 2);
}

int gearSetOf(int chapter) { return chapter / 3; }

Stats grownFighter(int level)
{
	int att = 450 + 5 * level * level;
	// At level 40 this gives 8450 attack, 8450 * 100 / 13 = 65000 hit points and 2816 defence.
	return {att * (60 + level) / 13, att, att / 3};
}

Stats scaled(const Stats &stats, int hpPercent, int attPercent, int defPercent)
{
	return {stats.hp * hpPercent / 100, stats.att * attPercent / 100, stats.def * defPercent / 100};
}

// The first chapters are for players who have just begun, and nobody loses his very first battle.
static Stats eased(int chapter, int level, const Stats &stats)
{
	// Percentages by chapter; defence shares those for life. From chapter 7 on the stats pass
	// unchanged.
	static constexpr int life[] = {35, 70, 64, 66, 74, 84, 92}, attack[] = {22, 56, 70, 72, 80, 88, 95};
	int first = level == 1 ? 70 : 100;
	return chapter >= int(std::size(life))
			   ? stats
			   : scaled(stats, life[chapter] * first / 100, attack[chapter] * first / 100, life[chapter] * first / 100);
}

Stats passerBy(int chapter, int level) { return eased(chapter, level, scaled(grownFighter(level), 55, 75, 100)); }

Stats leader(int chapter, int level, int plate)
{
	static constexpr int life[] = {160, 240, 280}, attack[] = {110, 125, 135};
	// Chapter 0 has bronze leaders whatever the plate says.
	int kind = chapter == 0 ? 0 : std::clamp(plate, 0, 2);
	return eased(chapter, level, scaled(grownFighter(level), life[kind], attack[kind], 100));
}

int passersBy(int chapter, int stage, int level)
{
	if (chapter == 0 && stage < 3)
		return 1;
	// Level 5 has three places and so meets two enemies. The cap of four is reached at level 16.
	int places = 2 + (level >= 5) + (level >= 12) + (level >= 16) + (level >= 22); // of the player's line-up
	return std::min(places - 1, 4);
}

int softened(int defeats, int nights) { return 100 - std::min(50, 5 * defeats + 10 * nights); }

Stats towerFighter(int floor) { return scaled(grownFighter(36 + floor), 90, 90, 90); }

Stats eveningBoss(int playerLevel) { return scaled(grownFighter(playerLevel), 100, 75, 100); }
int eveningBossLife(int bossLevel) { return 600000 * bossLevel; }
int familyStageLevel(int chapter) { return 25 + 10 * chapter; }
int familyStageLife(int chapter) { return 150 * grownFighter(familyStageLevel(chapter)).att; }
int familySilver(int64_t damage) { return int(std::min<int64_t>(damage / 50, 50000)); }

int levelAfter(int level, Temper temper, int days)
{
	int pace = temper == Temper::Climber ? 9 : temper == Temper::Collector ? 4 : temper == Temper::Idler ? 1 : 6;
	// Growth slows with the level: 30 at pace 6 becomes sqrt(900 + 120), so 31, after ten days.
	// Count from a fixed start, since feeding the result back daily would lose the fraction and
	// stay at 30.
	return int(std::sqrt(double(level) * level + 2.0 * pace * days));
}

Stats rival(int level, Temper temper, int grade)
{
	// In the order of Temper, which is the index.
	static constexpr int play[] = {110, 105, 100, 100, 95, 85};
	int percent = play[size_t(temper)] * (80 + 6 * grade) / 100;
	return scaled(grownFighter(level), percent, percent, percent);
}

int unfairness(int playersPower, int rivalsPower)
{
	constexpr int best = 90;
	// A rival with 1100 against a player's 1000 stands at 110 percent and gives 20. The wide
	// product can't overflow, and a power of 0 counts as 1.
	return std::abs(int(int64_t(rivalsPower) * 100 / std::max(1, playersPower)) - best);
}

int partnerPrice(int level) { return 20 + level * level * (level + 60) / 15; }
int gearPrice(int level, int grade) { return 40 * level * (grade + 1); }
int levelsOfABlow(int luckyOne) { return randomBetween(1, 4) == 1 ? randomBetween(luckyOne, luckyOne + 2) : 1; }
// 10, 40, 100, 200 and so on; three numbers in a row always divide by 6, so nothing is lost.
int pillsToAdvance(int advance) { return 10 * (advance + 1) * (advance + 2) * (advance + 3) / 6; }
int silverToAdvance(int advance) { return 200 * pillsToAdvance(advance); }

std::array<int, 3> artLimits(int stage)
{
	int attack = 25 * stage * (stage + 1);
	return {8 * attack, attack, attack / 3};
}

int treasureSilver(int level) { return 200 * level; }
int treasureEssence(int level) { return 1 + level / 4; }
int oreToRefine(int refined) { return 5 * (refined + 1); }

int magatamaOf(int grade)
{
	static constexpr int magatama[] = {2, 10, 50, 200, 500};
	return magatama[std::clamp(grade, 0, 4)];
}

int essencesOf(int grade) { return 2 * (grade + 1); }
int bankSilver(int playerLevel) { return 6 * silverAt(playerLevel); }
int silverToInspire(int playerLevel) { return 2 * silverAt(playerLevel); }

int drawn(const Odds &odds)
{
	// With the bronze odds, 600 less 500 leaves 100, and less 430 falls below 0: entry 1. An entry
	// of 0 is never drawn. At least one must be positive, and then the loop ends inside the array.
	int left = randomBetween(1, std::accumulate(odds.begin(), odds.end(), 0)), entry = 0;
	while ((left -= odds[size_t(entry)]) > 0)
		entry++;
	return entry;
}

int exploreExp(int playerLevel) { return expAt(playerLevel) / 10; }

int exploreLuck() { return drawn({400, 400, 150, 50, 0}); }
// Doubles once for each step of luck before dividing: at level 10, 175 without luck and 1400 with
// a luck of 3.
int exploreSilver(int playerLevel, int luck) { return (silverAt(playerLevel) << luck) / 4; }

int rivalExp(int playerLevel) { return expAt(playerLevel) * 3 / 10; }
int rivalSilver(int playerLevel) { return silverAt(playerLevel) / 2; }
int dungeonSilver(int signLevel) { return 5 * silverAt(signLevel); }
int dungeonSoul(int signLevel) { return 5 * soulAt(signLevel); }
int bossSilver(int playerLevel) { return silverAt(playerLevel) * 5 / 4; }
int peakExp(int playerLevel) { return expAt(playerLevel) / 5; }
int towerSilver(int floor) { return silverAt(36 + floor) / 6; }
int damageForEgg(int egg) { return 5000 * egg * egg; }
double stallSilver(int grade, int power) { return double(stallSign(grade)) * power / 10000; }
}
