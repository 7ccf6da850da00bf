#include "answers/Answers.h"
#include "Battle.h"

#include "Game/Cons/Levels.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

constexpr int fightsPerDay = 10, staminaCost = 5, experience = 50;

// ---- the road ----

static bool isElite(int chapter) { return chapter >= 71000; }

static bool exists(const World &world, const Stage &stage)
{
	return stage.index >= 0 && size_t(stage.index) < world.stages(stage.chapter).size();
}

// Whether the stage exists and was reached; else the request is turned down.
static bool reached(Guest &guest, const Stage &stage)
{
	if (exists(guest.world, stage) && guest.account->state(stage) != Closed)
		return true;
	guest.say("关卡还没有开启");
	return false;
}

static bool isCleared(const Guest &guest, int chapter)
{
	int stages = int(guest.world.stages(chapter).size()), cleared = 0;
	while (cleared < stages && guest.account->state({chapter, cleared}) == Cleared)
		cleared++;
	return stages > 0 && cleared == stages;
}

// A chapter opens behind the one before it: in the story once the player's level is high enough, at night once its
// daytime twin is cleared too.
static bool isOpen(const Guest &guest, int chapter)
{
	int number = chapter % 1000;
	if (isElite(chapter))
		return isCleared(guest, chapter - 1000) && (number == 1 || isCleared(guest, chapter - 1));
	return isCleared(guest, chapter - 1) && guest.account->level >= 2 * number - 2;
}

// Shows the player the chapters that a victory or a new level has opened.
static void openChapters(Guest &guest)
{
	for (int first : {70001, 71001})
		for (int chapter = first; !guest.world.stages(chapter).empty(); chapter++)
			if (guest.account->state({chapter, 0}) == Closed && isOpen(guest, chapter))
				tellStage(guest, {chapter, 0}, Appeared);
}

// ---- a stage and what it brings ----

static int &foughtToday(Account &account, const Stage &stage)
{
	return account.today["stage " + std::to_string(stage.chapter) + "," + std::to_string(stage.index)];
}

// How hard a stage is: the story's stages in their order, and those at night like some that come much later.
static int depthOf(const World &world, const Stage &stage)
{
	return world.depthOf(stage) + (isElite(stage.chapter) ? 15 : 0);
}

static Rewards rewardsOf(const World &world, const Stage &stage)
{
	int depth = depthOf(world, stage);
	return {{Silver, 0, 500 + 50 * depth}, {Soul, 0, 100 + 10 * depth}, {ItemReward, 1104001, 1}};
}

static void writeRewards(ByteWriter &out, const Rewards &rewards)
{
	for (const Reward &reward : rewards)
		write(out, reward);
}

static void tellStageInfo(Guest &guest, const Stage &stage)
{
	Account &account = *guest.account;
	Rewards drops = rewardsOf(guest.world, stage);
	ByteWriter body;
	body.i(stage.chapter).i(stage.index).i(fightsPerDay).i(foughtToday(account, stage)).i(staminaCost);
	body.i(std::max<int64_t>(0, account.sweepsFrom - Clock::wallSeconds())).i(std::ssize(drops));
	writeRewards(body, drops);
	guest.tell(REC_FIGHT, S_CHAPTER_INFO, body);
}

static void showStage(Guest &guest, int chapter, int index)
{
	if (reached(guest, {chapter, index}))
		tellStageInfo(guest, {chapter, index});
}

// How often the player can still win there now; when he can't, he is told why.
static int victoriesLeft(Guest &guest, const Stage &stage)
{
	Account &account = *guest.account;
	account.stamina.refill(Clock::wallSeconds());
	int today = fightsPerDay - foughtToday(account, stage), now = account.stamina.value / staminaCost;
	if (today <= 0 || now <= 0)
		guest.say(today <= 0 ? "今天打够了，明天再来" : "体力不足");
	return std::min(today, now);
}

// A victory takes its stamina and gives its rewards. A lost battle costs nothing.
static void win(Account &account, const Stage &stage, const Rewards &rewards)
{
	foughtToday(account, stage)++;
	account.stamina.value -= staminaCost;
	account.exp += experience;
	account.grant(rewards);
}

// ---- levels ----

static int placesOpen(int level)
{
	return int(std::ranges::count_if(openOpsLevel, [=](int needed) { return needed <= level; }));
}

// Tells what the player has gained. New levels bring stamina, energy and gold, and are summed up for him.
static void tellProgress(Guest &guest)
{
	constexpr int snatching = 10, arena = 14; // the levels that open them
	Account &account = *guest.account;
	int before = account.level;
	while (account.exp >= account.maxExp()) {
		account.exp -= account.maxExp();
		account.level++;
	}
	int gained = account.level - before;
	Rewards gifts = {{Stamina, 0, 20 * gained}, {Energy, 0, 5 * gained}, {Gold, 0, 10 * gained}};
	account.grant(gifts);
	tellChanges(guest);
	if (gained == 0)
		return;
	auto opens = [&](int level) { return before < level && account.level >= level; };
	ByteWriter summary;
	summary.i(10).i(gained).i(gifts[1].count).i(placesOpen(account.level)).i(gifts[2].count);
	summary.i(opens(snatching)).i(opens(arena)).i(account.energy.max).i(account.energy.max).i(10).i(10);
	guest.tell(REC_PLAYER, S_PLAYER_UPDATALEVEL, summary);
}

// ---- battles ----

static Fighter fighter(const World &world, int place, int card, const Stats &stats)
{
	int attack = 2000000 + card, skill = 2100000 + card; // the plainer cards share theirs
	return {place, card, stats, world.hasSkill(attack) ? attack : 1, world.hasSkill(skill) ? skill : 2, stats.hp};
}

static Side ownSide(const Guest &guest)
{
	Side side;
	for (int place = 0; place < 6; place++)
		if (const Card *card = guest.account->card(guest.account->order[place]))
			side.push_back(fighter(guest.world, place, card->dataId, guest.world.statsOf(*guest.account, *card)));
	return side;
}

constexpr int leadersWave = 3;

// Passers-by, more of them the farther the road goes, and in the third wave the stage's leader. Every third leader is a
// tough one: past the first chapter he wants a stronger team. Whom a leader calls to his help after that are shadows: a
// touch, and they are gone.
static Side enemySide(const World &world, const Stage &stage, int wave)
{
	constexpr int passerBy = 10000, passersBy = 43, shadow = 19060;
	Side side;
	if (wave > leadersWave) {
		for (int place = 0; place < 6; place++)
			side.push_back(fighter(world, place, shadow + place, {40, 80, 0}));
		return side;
	}
	int depth = depthOf(world, stage);
	Stats stats{250 + 40 * depth, 60 + 10 * depth, 2 * depth};
	for (int place : {0, 2, 4})
		if (int(side.size()) < 1 + std::min(2, depth / 2))
			side.push_back(fighter(world, place, passerBy + randomBetween(0, passersBy - 1), stats));
	for (Fighter &each : side)
		each.soulDrop = 1;
	if (wave == leadersWave) {
		bool tough = stage.index % 3 == 2;
		stats.hp *= tough ? 3 : 2;
		stats.att = stats.att * (tough ? 5 : 3) / 3;
		Fighter leader = fighter(world, 1, world.stages(stage.chapter)[size_t(stage.index)], stats);
		leader.rage = 5000;
		leader.bossKind = 1;
		leader.soulDrop = 5;
		side.push_back(leader);
	}
	return side;
}

// The number of what is said in a wave, before its blows or after them: 72, chapter, stage and the place in the battle.
// Stages that were cleared before have nothing more to say.
static int dialogue(const Guest &guest, const Stage &stage, int place)
{
	int id = 7200000 + stage.chapter % 1000 * 1000 + (stage.index + 1) * 10 + place;
	bool silent = isElite(stage.chapter) || guest.account->state(stage) == Cleared;
	return !silent && guest.world.hasDialogue(id) ? id : 0;
}

struct Outcome
{
	bool won = true;
	int waves = 0;
};

// Fights wave after wave, until one is lost, and sends each.
static Outcome fightWaves(Guest &guest, const Stage &stage)
{
	Outcome outcome;
	int waves = dialogue(guest, stage, 2 * leadersWave + 1) ? leadersWave + 1 : leadersWave;
	Side own = ownSide(guest);
	while (outcome.won && outcome.waves < waves) {
		int number = ++outcome.waves;
		Side enemies = enemySide(guest.world, stage, number);
		std::erase_if(own, [](const Fighter &each) { return each.hp <= 0; });
		Wave wave(own, enemies);
		outcome.won = wave.won;
		ByteWriter body;
		body.i(wave.won).i(dialogue(guest, stage, 2 * number - 1)).i(dialogue(guest, stage, 2 * number)).bytes +=
			wave.record.bytes;
		guest.tell(REC_FIGHT, S_FIGHT_FIGHT_DATA, body);
	}
	return outcome;
}

static void fight(Guest &guest, int chapter, int index)
{
	Stage stage{chapter, index};
	if (!reached(guest, stage) || victoriesLeft(guest, stage) <= 0)
		return;
	guest.tell(REC_FIGHT, S_FIGHT_FIGHT_BEGIN);
	auto [won, waves] = fightWaves(guest, stage);

	Rewards rewards = won ? rewardsOf(guest.world, stage) : Rewards();
	ByteWriter over;
	over.b(won ? 1 : 2).s(won ? "" : "回去喝碗热汤，练练再来").h(std::ssize(rewards));
	writeRewards(over, rewards);
	guest.tell(REC_FIGHT, S_FIGHT_OVER_DATA, over);
	if (won)
		win(*guest.account, stage, rewards);
	tellProgress(guest);

	int map = 50001 + stage.chapter % 1000 % 21;
	guest.tell(REC_FIGHT, S_FIGHT_MAP_DATA,
			   ByteWriter().i(1).i(map).i(waves).i(1).s(guest.account->roleName).s("灯影"));

	// What the client shows only after the battle comes behind it.
	if (won) {
		Stage next{stage.chapter, stage.index + 1};
		tellStage(guest, stage, Cleared);
		if (exists(guest.world, next) && guest.account->state(next) == Closed)
			tellStage(guest, next, Appeared);
		openChapters(guest);
	}
}

// ---- sweeping ----

constexpr int sweepPause = 5 * 60, priceOfHaste = 10;

// Wins a cleared stage as often as the day and the stamina allow, without showing it. Then the brooms need a rest.
static void sweep(Guest &guest, int chapter, int index)
{
	Stage stage{chapter, index};
	if (!reached(guest, stage))
		return;
	Account &account = *guest.account;
	if (account.state(stage) != Cleared)
		return guest.say("先亲自打赢一次吧");
	int runs = victoriesLeft(guest, stage);
	if (runs <= 0)
		return;
	account.swept = stage;
	if (account.sweepsFrom > Clock::wallSeconds())
		return guest.tell(REC_FIGHT, S_FIGHT_SAODONG_INFO,
						  ByteWriter().s("花费" + std::to_string(priceOfHaste) + "金币，马上可以再扫荡？"));
	account.sweepsFrom = Clock::wallSeconds() + sweepPause;
	Rewards rewards = rewardsOf(guest.world, stage);
	ByteWriter list;
	list.i(runs);
	for (int run = 0; run < runs; run++) {
		win(account, stage, rewards);
		list.i(std::ssize(rewards));
		writeRewards(list, rewards);
	}
	guest.tell(REC_FIGHT, S_FIGHT_LIST, list);
	tellProgress(guest); // behind the results, over which the client opens the news of a new level
	openChapters(guest);
	tellStageInfo(guest, stage);
}

static void hurrySweeping(Guest &guest)
{
	Account &account = *guest.account;
	if (!reached(guest, account.swept))
		return;
	if (!guest.pay({{Gold, 0, priceOfHaste}}))
		return;
	account.sweepsFrom = 0;
	tellStageInfo(guest, account.swept);
}

// ---- the reward for a chapter ----

// As the client's list of chapters promises it; only the soul stones of the late elite chapters are missing.
static Rewards rewardsOf(int chapter)
{
	constexpr int energyPill = 1002002, advancePill = 1104001, bronzeTicket = 1101001, grannyDoctor = 12015;
	static const int gears[] = {21001, 21003, 21004, 21002};
	int number = chapter % 1000;
	bool elite = isElite(chapter);
	Rewards rewards = {{Silver, 0, std::min(20000 * (number + (elite ? 2 : 1)), 500000)},
					   {Gold, 0, elite ? std::min(50 + 10 * number, 100) : 50}};
	if (number == 4)
		rewards.push_back({CardReward, grannyDoctor, 1});
	rewards.push_back({ItemReward, energyPill, 1});
	if (elite)
		rewards.push_back({ItemReward, advancePill, std::min(140 + 10 * number, 500)});
	else if (number < int(std::size(gears)))
		rewards.push_back({GearReward, gears[number], 1});
	else
		rewards.push_back({ItemReward, advancePill, std::min(10 * number - 10, 50)});
	if (number > 0)
		rewards.push_back({ItemReward, bronzeTicket, elite ? (number <= 6 ? 3 : 5) : std::min(number, 3)});
	return rewards;
}

static void claimChapter(Guest &guest, int chapter)
{
	Account &account = *guest.account;
	if (!isCleared(guest, chapter) || account.state({chapter, rewardSlot}) == Cleared)
		return guest.say("现在还不能领取");
	Rewards rewards = rewardsOf(chapter);
	account.grant(rewards);
	tellStage(guest, {chapter, rewardSlot}, Cleared);
	tellRewards(guest, "通关奖励", "街坊们凑的谢礼：", rewards);
}

static const Answers fights = {
	{SEND_FIGHT, C_ASK_CHAPTER_INFO, showStage},	  {SEND_FIGHT, C_FIGHT_CHAPTER, fight},
	{SEND_FIGHT, C_FIGHT_CHAPTER_FAST, sweep},		  {SEND_FIGHT, C_FIGHT_RESET_TIME, hurrySweeping},
	{SEND_FIGHT, C_FIGHT_STAGE_REWARD, claimChapter},
};
