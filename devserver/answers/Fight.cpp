#include "answers/Answers.h"
#include "answers/Guide.h"
#include "Battle.h"
#include "Chapters.h"
#include "Families.h"
#include "Room.h"

#include "Game/Cons/Levels.h"
#include "Game/tables/ItemIds.h"
#include "Game/tables/Tables.h"
#include "message/ids/Fight.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the road ----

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

// ---- a stage and what it brings ----

static std::string nameOf(const Stage &stage)
{
	return "stage " + std::to_string(stage.chapter) + "," + std::to_string(stage.index);
}

static int &foughtToday(Account &account, const Stage &stage) { return account.today[nameOf(stage)]; }

// How often a stage was lost since it was last won, and on which day first.
struct Defeats
{
	int count = 0;
	int64_t since = 0;

	KEPT(Defeats, count, since)
};
static Defeats &defeats(Account &account, const Stage &stage)
{
	return account.own<std::map<std::string, Defeats>>("defeats")[nameOf(stage)];
}

static int fightsPerDay(const Stage &stage) { return isElite(stage.chapter) ? nightVictoriesPerDay : victoriesPerDay; }

static int levelOf(const World &world, const Stage &stage)
{
	return stageLevel(stage.chapter % 1000, stage.index, int(world.stages(stage.chapter).size()));
}

// 1 bronze, 2 silver, 3 gold.
static int plateOf(const Stage &stage)
{
	const FuBenCfg *chapter = getFuBenCfg(stage.chapter);
	return chapter && size_t(stage.index) < chapter->subfuben.size() ? chapter->subfuben[size_t(stage.index)].plate : 1;
}

static Reward silverOf(const World &world, const Stage &stage)
{
	return {Silver, 0, silverAt(levelOf(world, stage) + (isElite(stage.chapter) ? nightLevels : 0))};
}

static Reward soulOf(const World &world, const Stage &stage)
{
	return {Soul, 0, soulAt(levelOf(world, stage) + (isElite(stage.chapter) ? nightLevels : 0))};
}

// The piece of gear that belongs to a stage: the plates that weigh something give weapon, clothes, hat and gauntlets in
// turn, and so do the stages between them. The opening chapter dresses beginners.
static int gearOf(const Stage &stage)
{
	int number = stage.chapter % 1000, place = 0;
	bool weighty = plateOf(stage) > 1;
	for (int before = 0; before < stage.index; before++)
		place += (plateOf({stage.chapter, before}) > 1) == weighty;
	static const int plain[] = {20001, 20002, 20003, 20004};
	if (number == 0)
		return plain[place % 4];
	const auto &sets = tables().all<GearsetCfg>();
	int set = std::min(gearSetOf(number), sets.size() - 1);
	return set < 0 ? 0 : (sets.begin() + set)->equips[size_t(place % 4)];
}

static bool happens(int percent) { return randomBetween(1, 100) <= percent; }

// Whoever is found at a stage at night: his card names it.
static int soulStoneOf(const Stage &stage)
{
	for (const CardCfg &card : tables().all<CardCfg>())
		for (const DropSource &source : card.dropfrom)
			if (source.chapter == stage.chapter && source.stage0 == stage.index)
				return card.fragment;
	return 0;
}

// What a victory brings. The first one on a silver or gold plate surely brings its piece of gear; later the better ones
// come in fragments.
static Rewards winnings(const World &world, const Stage &stage, bool first)
{
	Rewards rewards = {silverOf(world, stage), soulOf(world, stage)};
	if (isElite(stage.chapter) || happens(pillChance))
		rewards.push_back({ItemReward, advancePill, 1});
	if (!isElite(stage.chapter) && happens(scrollChance))
		rewards.push_back({ItemReward, bronzeScroll, 1});
	int gear = gearOf(stage);
	const PieceCfg *fragment = getPieceCfg(fragmentId(gear));
	if (gear && ((first && plateOf(stage) > 1) || (!fragment && happens(gearChance))))
		rewards.push_back({GearReward, gear, 1});
	else if (fragment && happens(gearPieceChance))
		rewards.push_back({PieceReward, fragment->id, 1});
	if (int stone = isElite(stage.chapter) ? soulStoneOf(stage) : 0; stone && happens(soulStoneChance))
		rewards.push_back({PieceReward, stone, 1});
	return rewards;
}

// What the preparation screen promises: whole gear only where it comes whole.
static Rewards promised(const World &world, const Stage &stage, bool first)
{
	Rewards rewards = {silverOf(world, stage), soulOf(world, stage), {ItemReward, advancePill, 1}};
	if (int stone = isElite(stage.chapter) ? soulStoneOf(stage) : 0)
		rewards.insert(rewards.begin(), {PieceReward, stone, 1});
	int gear = gearOf(stage);
	const PieceCfg *fragment = getPieceCfg(fragmentId(gear));
	if (fragment && !(first && plateOf(stage) > 1))
		rewards.push_back({PieceReward, fragment->id, 1});
	else if (gear)
		rewards.push_back({GearReward, gear, 1});
	return rewards;
}

static void writeRewards(ByteWriter &out, const Rewards &rewards)
{
	for (const Reward &reward : rewards)
		write(out, reward);
}

static void tellStageInfo(Guest &guest, const Stage &stage)
{
	Account &account = *guest.account;
	Rewards drops = promised(guest.world, stage, account.state(stage) != Cleared);
	ByteWriter body;
	body.i(stage.chapter).i(stage.index).i(fightsPerDay(stage)).i(foughtToday(account, stage)).i(staminaPerStage);
	body.i(std::max<int64_t>(0, account.sweepsFrom - Clock::wallSeconds())).i(std::ssize(drops));
	writeRewards(body, drops);
	guest.tell(REC_FIGHT, S_CHAPTER_INFO, body);
}

static void showStage(Guest &guest, int chapter, int index)
{
	if (!reached(guest, {chapter, index}))
		return;
	tellStageInfo(guest, {chapter, index});
	if (isElite(chapter))
		didWhatIsShown(guest, EliteGuide);
}

// How often the player can still win there now; when he can't, he is told why.
static int victoriesLeft(Guest &guest, const Stage &stage)
{
	Account &account = *guest.account;
	account.stamina.refill(Clock::wallSeconds());
	int today = fightsPerDay(stage) - foughtToday(account, stage), now = account.stamina.value / staminaPerStage;
	if (today <= 0)
		guest.say("今天打够了，明天再来");
	else if (now <= 0)
		guest.lacks(Stamina);
	return std::min(today, now);
}

// A victory takes its stamina and gives its rewards. A lost battle costs nothing.
static void win(World &world, Account &account, const Stage &stage, const Rewards &rewards)
{
	foughtToday(account, stage)++;
	account.today["stages won"] += !isElite(stage.chapter);
	account.stamina.value -= staminaPerStage;
	beActive(world, account.id, staminaPerStage);
	account.exp += expAt(levelOf(world, stage) + (isElite(stage.chapter) ? nightExpLevels : 0));
	account.grant(rewards);
}

// ---- battles ----

constexpr int leadersWave = 3;

// Before that level nobody meets enemies of a higher one than his own.
constexpr int beginnersEnd = 12;

// What a beginner's enemies use of their strength, in percent: all of it against a team that is better trained than
// usual. They hold back less while places are empty, since to fill them is what such a defeat teaches.
static int heldBack(const Account &account)
{
	int own = 0, taken = 0, places = 0;
	for (const Card &card : account.cards)
		if (card.slot >= 0 && card.slot < 6) {
			own += strengthOf(account, card).power();
			taken++;
		}
	for (int level : openOpsLevel)
		places += account.level >= level;
	int usual = places * Strength{grownFighter(account.level)}.power();
	constexpr int trained = 110;
	int least = taken < places ? 75 : 50;
	return std::clamp(int(100LL * 100 * own / usual / trained), least, 100);
}

// Passers-by, more of them the farther the road goes, and in the third wave the stage's leader. Whom a leader calls to
// his help after that are shadows: a touch, and they are gone. What is lost again and again gets easier.
static Side enemySide(const Guest &guest, const Stage &stage, int wave)
{
	constexpr int shadow = 19060;
	const World &world = guest.world;
	Side side;
	auto add = [&](int place, int card, const Stats &stats) { side.push_back(fighter(world, place, card, {stats})); };
	int chapter = stage.chapter % 1000, level = levelOf(world, stage) + (isElite(stage.chapter) ? nightLevels : 0);
	if (wave > leadersWave) {
		Stats weak = scaled(passerBy(chapter, level), 5, 200, 0);
		for (int place = 0; place < 6; place++)
			add(place, shadow + place, weak);
		return side;
	}
	auto [lost, since] = defeats(*guest.account, stage);
	int left = softened(lost, lost > 0 ? int(Clock::localDay() - since) : 0);
	if (chapter > 0 && guest.account->level < beginnersEnd) {
		level = std::min(level, guest.account->level);
		left = left * heldBack(*guest.account) / 100;
	}
	std::vector<int> strangers = passersByIn(guest, stage.chapter);
	for (int place : {0, 2, 4, 3})
		if (size_t count = side.size(); int(count) < passersBy(chapter, stage.index, level))
			add(place, strangers[count], scaled(passerBy(chapter, level), left, left, left));
	if (wave == leadersWave) {
		add(1, world.stages(stage.chapter)[size_t(stage.index)],
			scaled(leader(chapter, level, plateOf(stage) - 1), left, left, left));
		side.back().bossKind = 1;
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

static Battle fightStage(Guest &guest, const Stage &stage, const Rewards &loot)
{
	int waves = dialogue(guest, stage, 2 * leadersWave + 1) ? leadersWave + 1 : leadersWave;
	std::vector<Side> enemies;
	Dialogues dialogues;
	for (int number = 1; number <= waves; number++) {
		enemies.push_back(enemySide(guest, stage, number));
		dialogues.push_back({dialogue(guest, stage, 2 * number - 1), dialogue(guest, stage, 2 * number)});
	}
	spread(loot, enemies);
	Battle battle = fight(lineUp(guest.world, *guest.account), enemies);
	tellWaves(guest, battle, dialogues);
	return battle;
}

static void enterStage(Guest &guest, int chapter, int index)
{
	Stage stage{chapter, index};
	if (!reached(guest, stage) || victoriesLeft(guest, stage) <= 0 || !hasRoom(guest, GearBag))
		return;
	Account &account = *guest.account;
	if (account.state(stage) == Appeared)
		tellStage(guest, stage, Entered);
	Rewards rewards = winnings(guest.world, stage, account.state(stage) != Cleared);
	Battle battle = fightStage(guest, stage, rewards);
	bool won = battle.won;
	tellResult(guest, won, rewards, "回去喝碗热汤，练练再来");
	if (won) {
		win(guest.world, account, stage, rewards);
		defeats(account, stage) = {};
	} else if (Defeats &lost = defeats(account, stage); lost.count++ == 0) {
		lost.since = Clock::localDay();
	}
	tellChanges(guest);
	tellField(guest, {.map = guest.world.ground(stage.chapter), .other = "灯影"}, battle);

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

constexpr int sweepPause = 5 * 60;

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
	if (runs <= 0 || !hasRoom(guest, GearBag))
		return;
	account.swept = stage;
	if (account.sweepsFrom > Clock::wallSeconds())
		return guest.tell(REC_FIGHT, S_FIGHT_SAODONG_INFO,
						  ByteWriter().s((account.held(ItemReward, sweepScroll) > 0
											  ? "用一张扫荡卷轴"
											  : "花费" + std::to_string(goldToSweepOn) + "金币") +
										 "，马上可以再扫荡？"));
	account.sweepsFrom = Clock::wallSeconds() + sweepPause;
	ByteWriter list;
	list.i(runs);
	for (int run = 0; run < runs; run++) {
		Rewards rewards = winnings(guest.world, stage, false);
		win(guest.world, account, stage, rewards);
		list.i(std::ssize(rewards));
		writeRewards(list, rewards);
	}
	guest.tell(REC_FIGHT, S_FIGHT_LIST, list);
	tellChanges(guest); // behind the results, over which the client opens the news of a new level
	openChapters(guest);
	tellStageInfo(guest, stage);
}

static void hurrySweeping(Guest &guest)
{
	Account &account = *guest.account;
	if (!reached(guest, account.swept))
		return;
	bool rests = account.sweepsFrom > Clock::wallSeconds(); // while he thought it over, the pause may have ended
	if (rests && !account.pay({{ItemReward, sweepScroll, 1}}) && !guest.pay({{Gold, 0, goldToSweepOn}}))
		return;
	account.sweepsFrom = 0;
	tellStageInfo(guest, account.swept);
}

// ---- the reward for a chapter ----

static void claimChapter(Guest &guest, int chapter)
{
	Account &account = *guest.account;
	if (!isCleared(guest, chapter) || account.state({chapter, rewardSlot}) == Cleared)
		return guest.say("现在还不能领取");
	Rewards rewards;
	for (auto [kind, id, count] : recordOrEmpty<FuBenCfg>(chapter).tongguan)
		rewards.push_back({kind, id, count});
	account.grant(rewards);
	tellStage(guest, {chapter, rewardSlot}, Cleared);
	tellRewards(guest, "通关奖励", "街坊们凑的谢礼：", rewards);
}

static const Answers fights = {
	{SEND_FIGHT, C_ASK_CHAPTER_INFO, showStage},	  {SEND_FIGHT, C_FIGHT_CHAPTER, enterStage},
	{SEND_FIGHT, C_FIGHT_CHAPTER_FAST, sweep},		  {SEND_FIGHT, C_FIGHT_RESET_TIME, hurrySweeping},
	{SEND_FIGHT, C_FIGHT_STAGE_REWARD, claimChapter},
};
