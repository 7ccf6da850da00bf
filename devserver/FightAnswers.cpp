/*
 * Answers the requests about stages: showing one, fighting it, sweeping it and claiming the reward
 * of a whole chapter. A fight checks the stage, charges for it through pay, then computes up to
 * three waves and sends them one by one; the result, the rewards and the newly opened stages
 * follow. A sweep charges and rewards in the same way, but computes no battle. What lasts is kept
 * in the account: progress by chapter and stage, the fights of the day, stamina and experience.
 */
#include "Answers.h"
#include "Battle.h"
#include "News.h"

#include "platform/base/Random.h"

#include <algorithm>
#include <filesystem>

using namespace devserver;

constexpr int fightsPerDay = 10, staminaCost = 5, lastWave = 3;

// A stage as requests name it: stages count from 0.
struct Stage
{
	int chapter, index;

	// How far along the road it lies, from 0; elite stages are harder.
	int depth() const { return (chapter % 1000) * 10 + index + (chapter >= 71000 ? 15 : 0); }
};

// Reads the chapter, then the index. The numbers mean nothing until the caller has checked
// in.ok().
static Stage readStage(ByteReader &in)
{
	int chapter = in.i();
	return {chapter, in.i()};
}

// Whether the stage exists and was reached; else the request is turned down.
static bool reached(Guest &guest, const Stage &stage)
{
	auto &progress = guest.account->progress;
	bool exists = stage.index >= 0 && size_t(stage.index) < guest.world.stages(stage.chapter).size();
	// The index is bounded by now, and contains() comes before the brackets, so asking for an
	// unreached chapter adds no entry to the progress.
	if (exists && progress.contains(stage.chapter) && progress[stage.chapter][stage.index] != Closed)
		return true;
	guest.say("关卡还没有开启");
	return false;
}

// Depends on the depth alone, so the preview, the fight and the sweep agree. At depth 12 it is
// 1100 silver, 220 soul and one item.
static Rewards rewardsOf(const Stage &stage)
{
	return {{Silver, 0, 500 + 50 * stage.depth()}, {Soul, 0, 100 + 10 * stage.depth()}, {ItemReward, 1003001, 1}};
}

static void tellStageInfo(Guest &guest, const Stage &stage)
{
	ByteWriter body;
	int fought = guest.account->foughtToday[{stage.chapter, stage.index}];
	body.i(stage.chapter).i(stage.index).i(fightsPerDay).i(fought).i(staminaCost).i(0);
	Rewards drops = rewardsOf(stage);
	body.i(std::ssize(drops));
	for (const Reward &drop : drops)
		write(body, drop);
	guest.tell(REC_FIGHT, S_CHAPTER_INFO, body);
}

static void showStage(Guest &guest, ByteReader &in)
{
	Stage stage = readStage(in);
	if (in.ok() && reached(guest, stage))
		tellStageInfo(guest, stage);
}

// Whether the player may fight there once more; the stamina is taken.
static bool pay(Guest &guest, const Stage &stage)
{
	Account &account = *guest.account;
	int &fought = account.foughtToday[{stage.chapter, stage.index}];
	// Both limits are tested before either value changes, so a refused fight costs nothing. When
	// both fail, the player hears about the daily limit.
	if (fought >= fightsPerDay || account.stamina.value < staminaCost) {
		guest.say(fought >= fightsPerDay ? "今天打够了，明天再来" : "体力不足");
		return false;
	}
	fought++;
	account.stamina.value -= staminaCost;
	return true;
}

// A place without a card is skipped, which is why each fighter carries his place instead of
// relying on his position in the list.
static Side ownSide(const Guest &guest)
{
	Side side;
	for (int place = 0; place < 6; place++)
		if (const Card *card = guest.account->card(guest.account->order[place])) {
			Stats stats = guest.world.statsOf(*card);
			side.push_back({place, card->dataId, stats, stats.hp});
		}
	return side;
}

static Side enemySide(const Guest &guest, const Stage &stage, int wave)
{
	// Index 2 of chapter 70001 has depth 12, which gives stats of 790, 204 and 24; the same index
	// in 71001 has depth 27.
	int depth = stage.depth();
	Stats stats{250 + 45 * depth, 60 + 12 * depth, 2 * depth};
	Side side;
	// One enemy at depth 0 or 1, two at 2 or 3, three from 4 on.
	for (int place : {0, 2, 4})
		if (int(side.size()) < 1 + std::min(2, depth / 2))
			side.push_back({place, 10000 + randomBetween(0, 42), stats, stats.hp, 0, 0, 1});
	// The last wave adds a leader in place 1 with twice the hp. The lookup needs an index that
	// reached() has let through.
	if (wave == lastWave) {
		stats.hp *= 2;
		side.push_back({1, guest.world.stages(stage.chapter)[stage.index], stats, stats.hp, 5000, 1, 5});
	}
	return side;
}

// Experience of the house; a new level refills the stamina.
static void tellProgress(Guest &guest)
{
	Account &account = *guest.account;
	int before = account.level;
	// One gain can lift several levels. The cost is taken off before the level rises, so each step
	// pays the maxExp() of the level it leaves.
	while (account.exp >= account.maxExp()) {
		account.exp -= account.maxExp();
		account.level++;
	}
	int gained = account.level - before;
	account.stamina.value += 20 * gained;
	tellPurse(guest);
	tellMeters(guest);
	tellLevel(guest);
	if (gained > 0)
		guest.tell(REC_PLAYER, S_PLAYER_UPDATALEVEL,
				   ByteWriter().i(10).i(gained).i(0).i(6).i(0).i(0).i(0).i(30).i(30).i(10).i(10));
}

// The lines that are spoken in a wave, if the stage has any: 72, chapter, stage and a number, odd before the wave and
// even after it.
static int scriptFor(const Stage &stage, int number)
{
	if (stage.chapter >= 71000)
		return 0;
	// Chapter 70001, index 2, number 3 gives 7201033. An id without a file becomes 0, so stages
	// can do without lines.
	int id = 7200000 + stage.chapter % 1000 * 1000 + (stage.index + 1) * 10 + number;
	return std::filesystem::exists("script/" + std::to_string(id) + ".json") ? id : 0;
}

static void openNext(Guest &guest, const Stage &stage)
{
	bool lastOne = size_t(stage.index) + 1 == guest.world.stages(stage.chapter).size();
	// After the last stage comes the first of the next chapter. The test for an empty chapter ends
	// the road, and the one for Closed keeps a replay from setting a cleared stage back to
	// Appeared.
	Stage next = lastOne ? Stage{stage.chapter + 1, 0} : Stage{stage.chapter, stage.index + 1};
	if (!guest.world.stages(next.chapter).empty() && guest.account->progress[next.chapter][next.index] == Closed)
		tellStage(guest, next.chapter, next.index, Appeared);
	// Finishing chapter 70001 opens the elite road too, besides chapter 70002.
	if (lastOne && stage.chapter == 70001 && guest.account->progress[71001][0] == Closed)
		tellStage(guest, 71001, 0, Appeared);
}

static void fight(Guest &guest, ByteReader &in)
{
	Stage stage = readStage(in);
	// pay() has to stay last in this chain: it takes the stamina, and a request that fails an
	// earlier test must not cost any.
	if (!in.ok() || !reached(guest, stage) || !pay(guest, stage))
		return;

	guest.tell(REC_FIGHT, S_FIGHT_FIGHT_BEGIN);
	Side own = ownSide(guest);
	bool won = true;
	int waves = 0;
	while (won && waves < lastWave) {
		waves++;
		Side enemies = enemySide(guest, stage, waves);
		// Whoever has no hp left doesn't enter the next wave; the side is built once and used for
		// all of them.
		std::erase_if(own, [](const Fighter &each) { return each.hp <= 0; });
		Wave wave(own, enemies);
		won = wave.won;
		ByteWriter body;
		// The two script ids, 1 and 2 for the first wave, 3 and 4 for the second, go ahead of the
		// record, whose bytes are appended as they are.
		body.i(won).i(scriptFor(stage, 2 * waves - 1)).i(scriptFor(stage, 2 * waves)).bytes += wave.record.bytes;
		guest.tell(REC_FIGHT, S_FIGHT_FIGHT_DATA, body);
	}

	// After a defeat the list is empty, so the same code below sends a count of 0 and grants
	// nothing.
	Rewards rewards = won ? rewardsOf(stage) : Rewards();
	ByteWriter over;
	over.b(won ? 1 : 2).s(won ? "" : "回去喝碗热汤，练练再来").h(std::ssize(rewards));
	for (const Reward &reward : rewards)
		write(over, reward);
	guest.tell(REC_FIGHT, S_FIGHT_OVER_DATA, over);
	grant(*guest.account, rewards);
	guest.account->exp += won ? 10 * staminaCost : 0;
	// Needed after a defeat as well, because the stamina is spent either way.
	tellProgress(guest);

	int map = 50001 + stage.chapter % 21;
	guest.tell(REC_FIGHT, S_FIGHT_MAP_DATA,
			   ByteWriter().i(1).i(map).i(waves).i(1).s(guest.account->roleName).s("灯影"));

	// What the client shows only after the battle comes behind it.
	if (won) {
		tellStage(guest, stage.chapter, stage.index, Cleared);
		openNext(guest, stage);
		tellItems(guest, guest.account->items);
	}
}

// Fights a cleared stage as often as the day and the stamina allow, without showing it.
static void sweep(Guest &guest, ByteReader &in)
{
	Stage stage = readStage(in);
	if (!in.ok() || !reached(guest, stage))
		return;
	Account &account = *guest.account;
	if (account.progress[stage.chapter][stage.index] != Cleared)
		return guest.say("先亲自打赢一次吧");
	int fought = account.foughtToday[{stage.chapter, stage.index}];
	// With 7 fights done and 12 stamina this is min(3, 2), so 2 runs.
	int runs = std::min(fightsPerDay - fought, account.stamina.value / staminaCost);
	if (runs <= 0) {
		pay(guest, stage); // says what is missing
		return;
	}
	ByteWriter list;
	list.i(runs);
	for (int run = 0; run < runs; run++) {
		// Can't be refused here, since runs respects both limits. Levels are counted after the
		// loop, so stamina from a new level doesn't lengthen this sweep.
		pay(guest, stage);
		Rewards rewards = rewardsOf(stage);
		grant(account, rewards);
		account.exp += 10 * staminaCost;
		list.i(std::ssize(rewards));
		for (const Reward &reward : rewards)
			write(list, reward);
	}
	tellProgress(guest);
	tellItems(guest, account.items);
	guest.tell(REC_FIGHT, S_FIGHT_LIST, list);
	tellStageInfo(guest, stage);
}

// The reward for clearing every stage of a chapter.
static void claimChapter(Guest &guest, ByteReader &in)
{
	int chapter = in.i();
	if (!in.ok())
		return;
	size_t stages = guest.world.stages(chapter).size();
	auto &states = guest.account->progress[chapter];
	// Counts only the slots before rewardSlot, which itself records whether the reward was
	// claimed.
	auto cleared = size_t(std::count(states.begin(), states.begin() + rewardSlot, Cleared));
	// The test for 0 stages is needed: in an unknown chapter, 0 cleared of 0 would pass as
	// complete.
	if (stages == 0 || cleared < stages || states[rewardSlot] == Cleared)
		return guest.say("现在还不能领取");
	// Chapter 70001 brings 40000 silver; the cap is reached at 70024.
	Rewards rewards{{Silver, 0, std::min(20000 * (chapter % 1000 + 1), 500000)}, {Gold, 0, 50}};
	grant(*guest.account, rewards);
	tellStage(guest, chapter, rewardSlot, Cleared);
	tellPurse(guest);
	tellRewards(guest, "通关奖励", "街坊们凑的谢礼：", rewards);
}

Answers devserver::fightAnswers()
{
	return {
		{C_ASK_CHAPTER_INFO, showStage},
		{C_FIGHT_CHAPTER, fight},
		{C_FIGHT_CHAPTER_FAST, sweep},
		{C_FIGHT_STAGE_REWARD, claimChapter},
	};
}
