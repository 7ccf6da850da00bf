/*
 * Answers the client's requests about three daily dungeons: one pays soul, one silver, and one
 * jewels for the damage done to a merchant's ship. A request to fight passes through mayFight, and
 * enter then hands it to fightForGold or fightForEggs. Both run the whole battle first, book the
 * gain and the fight on the account, and only then send the waves, the result and the field. The
 * counters live in the account's today; buying an egg fight lowers the same counter that a fight
 * raises.
 */
#include "answers/ActDun.h"

#include "answers/Answers.h"
#include "Battle.h"
#include "Chapters.h"
#include "Privileges.h"
#include "Room.h"

#include "Game/tables/Tables.h"
#include "message/ids/ActDun.h"
#include "message/ids/Fight.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

using namespace devserver;

// The client sends and receives these numbers, chapterOf uses them as an index and fightsOf puts
// them into its keys, so a change of one has to reach all three.
enum Dungeon
{
	SoulDungeon = 1,
	SilverDungeon = 2,
	JewelDungeon = 3
};

// eggSteps bounds both the list of damage goals sent to the client and the eggs that one battle
// can yield.
constexpr int fightsPerDay = 3, jewelFightsPerDay = 2, jewelRounds = 5, eggSteps = 6;

// The soul dungeon opens on Mondays, Wednesdays and Fridays, the silver one on the days between, and both on Sundays.
static bool isOpen(int dungeon)
{
	// Day 0 gives 4, a Thursday, and day 3 gives 0, a Sunday.
	int weekday = int((Clock::localDay() + 4) % 7); // from Sunday
	bool odd = weekday % 2 == 1;
	// On a Tuesday, 2, odd is false, which fits silver and not soul. A number outside the enum
	// would pass on even days, so whoever takes one from the client checks stageOf first.
	return dungeon == JewelDungeon || weekday == 0 || odd == (dungeon == SoulDungeon);
}

static const FuBenCfg *chapterOf(int dungeon)
{
	// Dungeons count from 1, so index 0 is a filler. The range test has to come before the lookup,
	// as the number may come straight from a request.
	static constexpr int chapters[] = {0, 75002, 75001, 75003};
	return dungeon >= SoulDungeon && dungeon <= JewelDungeon ? getFuBenCfg(chapters[dungeon]) : nullptr;
}

// Hands out the counter itself, so that callers change it in place. It drops below zero when an
// egg fight is bought before one was fought.
static int &fightsOf(Account &account, int dungeon) { return account.today["dungeon " + std::to_string(dungeon)]; }

// What is left of today's fights; those that were bought count as well.
static int fightsLeft(Account &account, int dungeon)
{
	// With one egg fight bought and none fought the counter is -1, and 2 - (-1) leaves 3.
	return (dungeon == JewelDungeon ? jewelFightsPerDay : fightsPerDay) - fightsOf(account, dungeon);
}

int devserver::dungeonFightsLeft(Account &account)
{
	int left = 0;
	// A closed dungeon adds nothing: an untouched Sunday gives 6, another untouched day 3.
	for (int dungeon : {SoulDungeon, SilverDungeon})
		left += isOpen(dungeon) ? fightsLeft(account, dungeon) : 0;
	return left;
}

int devserver::eggFightsLeft(Account &account) { return fightsLeft(account, JewelDungeon); }

static void tellList(Guest &guest)
{
	ByteWriter body;
	body.i(3);
	for (int dungeon : {SoulDungeon, SilverDungeon, JewelDungeon})
		body.i(dungeon).i(isOpen(dungeon)).i(fightsLeft(*guest.account, dungeon));
	body.i(eggSteps);
	for (int eggs = 1; eggs <= eggSteps; eggs++)
		body.s("伤害达到" + std::to_string(damageForEgg(eggs))).i(eggs);
	guest.tell(REC_ACTDUN, S_ACTDUN_DUNLIST, body);
}

static void showList(Guest &guest)
{
	tellList(guest);
	guest.tell(REC_ACTDUN, S_ACTDUN_OPEN_ACTDUN);
}

static const StageCfg *stageOf(int dungeon, int index)
{
	const FuBenCfg *chapter = chapterOf(dungeon);
	// The client counts stages from 0, the table from 1. Adding in 64 bits keeps the largest int
	// from overflowing, and the cap brings the sum back into range: index 0 asks for stage 1,
	// index 500 for stage 99.
	return chapter ? chapter->stage(int(std::min<int64_t>(int64_t(index) + 1, 99))) : nullptr;
}

// Whether the player's level is high enough for a stage; else he is told.
static bool hasLevelFor(Guest &guest, const StageCfg &stage)
{
	if (guest.account->level >= stage.level)
		return true;
	guest.say("需" + std::to_string(stage.level) + "级才能挑战");
	return false;
}

// A plain request names the dungeon; the yes to the question brings something more.
static void buyFight(Guest &guest, int, ByteReader &in)
{
	if (!hasLevelFor(guest, *stageOf(JewelDungeon, 0)))
		return;
	int &bought = guest.account->today["egg fights bought"];
	if (bought >= privilege(guest.account->vipLevel, "每天可额外挑战萨尔沃的宝藏"))
		return guest.say("今天讨够了，明天再来");
	// Nothing is charged or counted before the player has agreed.
	if (!agreed(in))
		return askFirst(guest, "花费" + std::to_string(goldForEggFight) + "金币，再找萨尔沃讨一次金蛋？", SEND_ACTDUN,
						C_ACTDUN_KICKBUYTIME);
	if (!guest.pay({{Gold, 0, goldForEggFight}}))
		return;
	bought++;
	// The limit stays at 2; one fight fewer on the counter is what makes room for another.
	fightsOf(*guest.account, JewelDungeon)--;
	tellList(guest);
}

// ---- a stage ----

static Reward gainOf(int dungeon, const StageCfg &stage)
{
	// showStage and fightForGold both ask here, so the soul or silver shown beforehand is what a
	// win pays.
	return dungeon == SoulDungeon ? Reward{Soul, 0, dungeonSoul(stage.level)}
								  : Reward{Silver, 0, dungeonSilver(stage.level)};
}

// Whether the player may fight there now; else he is told why not.
static bool mayFight(Guest &guest, int dungeon, int index)
{
	const StageCfg *stage = stageOf(dungeon, index);
	// The stage must be known to exist before hasLevelFor reads it. That one speaks to the player
	// itself and so returns at once; the messages here fall through to the end.
	if (!stage || !isOpen(dungeon))
		guest.say("今天不开，门上挂着锁");
	else if (!hasLevelFor(guest, *stage))
		return false;
	else if (fightsLeft(*guest.account, dungeon) <= 0)
		guest.say("今天打够了，明天再来");
	else
		return dungeon != JewelDungeon || hasRoom(guest, JewelBag);
	return false;
}

static void showStage(Guest &guest, int dungeon, int index)
{
	const StageCfg *stage = stageOf(dungeon, index);
	if (!stage || !isOpen(dungeon))
		return guest.say("今天不开，门上挂着锁");
	ByteWriter body;
	body.i(dungeon).i(index).i(fightsLeft(*guest.account, dungeon));
	guest.tell(REC_ACTDUN, S_ACTDUN_DUNINFO, write(body, Rewards{gainOf(dungeon, *stage)}));
}

// ---- battles ----

static Side guards(const Guest &guest, int chapter, const StageCfg &stage, int wave)
{
	constexpr int lateChapter = 10, bronze = 0;
	int level = stage.level - dungeonLevelsBelowSign;
	std::vector<int> strangers = passersByIn(guest, chapter);
	Side side;
	// side.size() is 0, 1 and 2 as the side grows, so each place takes the next stranger, and
	// passersByIn has to yield at least three. Place 1 stays free for the leader of the second
	// wave.
	for (int place : {0, 2, 4})
		side.push_back(fighter(guest.world, place, strangers[side.size()], {passerBy(lateChapter, level)}));
	if (wave == 2) {
		side.push_back(fighter(guest.world, 1, stage.card, {leader(lateChapter, level, bronze)}));
		side.back().bossKind = 1;
	}
	return side;
}

static void fightForGold(Guest &guest, int dungeon, const StageCfg &stage)
{
	int chapter = chapterOf(dungeon)->id;
	std::vector<Side> enemies = {guards(guest, chapter, stage, 1), guards(guest, chapter, stage, 2)};
	Rewards gain = {gainOf(dungeon, stage)};
	// Works on the enemies that fight receives next, so it has to come first.
	spread(gain, enemies, dungeon == SilverDungeon ? Silver : Soul);
	Battle battle = fight(lineUp(guest.world, *guest.account), enemies);
	// A lost battle brings nothing and costs nothing: the fight isn't counted either.
	if (battle.won) {
		guest.account->grant(gain);
		fightsOf(*guest.account, dungeon)++;
		guest.account->today["dungeons fought"]++;
	}
	tellWaves(guest, battle);
	tellResult(guest, battle.won, gain, "回去喝碗热汤，练练再来");
	constexpr int forSouls = 1, forSilver = 4;
	tellField(guest, {.kind = dungeon == SilverDungeon ? forSilver : forSouls, .map = 50010, .other = stage.name},
			  battle);
}

// An egg holds a jewel.
static Rewards opened(int eggs)
{
	std::map<int, int> jewels;
	for (int egg = 0; egg < eggs; egg++) {
		int level = 1 + drawn({60, 35, 5, 0, 0});
		std::vector<int> kinds;
		for (const JewCfg &jewel : tables().all<JewCfg>())
			if (jewel.level == level)
				kinds.push_back(jewel.id);
		// Counting by id merges equal jewels: two eggs with the same one become a single reward
		// with a count of 2.
		jewels[oneOf(kinds)]++;
	}
	Rewards rewards;
	for (auto [jewel, count] : jewels)
		rewards.push_back({JewelReward, jewel, count});
	return rewards;
}

// The merchant's ship can't be sunk: what counts is the damage of a few rounds.
static void fightForEggs(Guest &guest, const StageCfg &stage)
{
	Account &account = *guest.account;
	Stats ship = scaled(grownFighter(account.level), 100, 60, 100);
	// Replaces the scaled hit points, so that the limit of rounds ends the battle and not the
	// ship's defeat.
	ship.hp = 1'000'000'000;
	Fighter merchant = fighter(guest.world, 1, stage.card, {ship});
	merchant.bossKind = 2;
	Battle battle = fight(lineUp(guest.world, account), {{merchant}}, jewelRounds);
	int eggs = 0;
	// The goals are passed in order: damage between the third and the fourth gives 3 eggs, below
	// the first none, and beyond the sixth still 6.
	while (eggs < eggSteps && battle.damage >= damageForEgg(eggs + 1))
		eggs++;
	const Rewards rewards = opened(eggs);
	account.grant(rewards);
	// Counted whatever the damage was, while the other dungeons count only a win.
	fightsOf(account, JewelDungeon)++;
	account.today["dungeons fought"]++;

	tellWaves(guest, battle);
	ByteWriter over;
	over.s("造成伤害" + std::to_string(battle.damage) + "，金蛋" + std::to_string(eggs) + "颗").h(std::ssize(rewards));
	for (const Reward &reward : rewards)
		write(over, reward);
	guest.tell(REC_FIGHT, S_FIGHT_ACTDUN_FAILED, over);
	tellField(guest, {.map = 50011, .other = stage.name}, battle);
}

static void enter(Guest &guest, int dungeon, int index)
{
	if (!mayFight(guest, dungeon, index))
		return;
	// Can't be null here, since mayFight refuses a stage that doesn't exist.
	const StageCfg &stage = *stageOf(dungeon, index);
	if (dungeon == JewelDungeon)
		fightForEggs(guest, stage);
	else
		fightForGold(guest, dungeon, stage);
	tellList(guest);
}

static const Answers dungeons = {
	{SEND_ACTDUN, C_ACTDUN_ASKLIST, showList},
	{SEND_ACTDUN, C_ACTDUN_KICKBUYTIME, buyFight},
	{SEND_ACTDUN, C_ACTDUN_ASKDUN, showStage},
	{SEND_ACTDUN, C_ACTDUN_ACTDUN, enter},
};
