/*
 * Keeps the families: their members, levels, tokens, log and shared dungeon. familiesOf() founds
 * the people's families at the first call and hands out the one map that the rest works on. Every
 * second live() makes up for the hours since a family's last one, in which its people knock, open
 * chapters and fight, and answerRequests() lets in those who have waited long enough. Players
 * reach the same state through beActive(), beginChapter() and strikeStage(), so both sides wear
 * down the same stages.
 */
#include "Families.h"

#include "Chat.h"
#include "EverySecond.h"
#include "Game/tables/Tables.h"
#include "Mail.h"
#include "message/ids/Ui.h"
#include "Neighbour.h"
#include "News.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- a family ----

Family::Member *Family::member(int player)
{
	// The pointer leads into the vector, so it may not be kept across take() or drop().
	auto found = std::ranges::find(members, player, &Member::player);
	return found == members.end() ? nullptr : &*found;
}

int Family::chief() const
{
	auto found = std::ranges::find(members, int(Chief), &Member::post);
	return found == members.end() ? 0 : found->player;
}

void Family::take(int player, Post post)
{
	// A request is settled by coming in. Taking a member once more changes nothing else: he keeps
	// his old post.
	std::erase_if(requests, [=](const Request &request) { return request.player == player; });
	if (!member(player))
		members.push_back({player, post, {}});
}

void Family::drop(int player)
{
	std::erase_if(members, [=](const Member &member) { return member.player == player; });
}

void Family::write(const std::string &text)
{
	constexpr size_t most = 100;
	log.push_back({Clock::localDay(), text});
	if (log.size() > most)
		log.erase(log.begin());
}

// Thresholds count the whole activity, not the step from the level before: 40000 for level 2,
// 120000 for level 3, and 0 for level 1.
int devserver::activityFor(int nextLevel) { return 20000 * nextLevel * (nextLevel - 1); }

void Family::gain(int more)
{
	activity += more;
	// One large gain may bring several levels. The increment inside the text is what moves the
	// loop on.
	while (level < highestFamilyLevel && activity >= activityFor(level + 1))
		write("家族升到" + std::to_string(++level) + "级，大灯换了根粗灯芯。");
	if (tokens >= mostTokens)
		return;
	// With 39000 gathered, a gain of 2000 brings a token and leaves 1000 toward the next.
	towardsToken += more;
	while (towardsToken >= activityPerToken && tokens < mostTokens) {
		towardsToken -= activityPerToken;
		write("活跃攒满了，得1枚令牌，现在有" + std::to_string(++tokens) + "枚。");
	}
	// At the limit nothing is saved up, so the next token takes the full amount once one has been
	// spent.
	if (tokens >= mostTokens)
		towardsToken = 0;
}

// Names stand in gold; what could be taken for a tag doesn't.
std::string devserver::logName(World &world, int player)
{
	std::string name = nameOf(world, player);
	// An opening bracket in a name would otherwise start a tag in the client's text.
	std::ranges::replace(name, '[', '(');
	return "[c 0xFFC35A]" + name + "[c 0xFFFFFF]";
}

void devserver::welcome(World &world, Family &family, int player, Post post)
{
	// Comes before the log line, which needs a chief to name. It doesn't take him out of another
	// family; the caller sees to that.
	family.take(player, post);
	family.write(logName(world, player) + "进了家族，" + logName(world, family.chief()) + "添的碗筷。");
	if (!accountOf(world, player))
		return;
	sendMail(world, player,
			 {.occasion = "family_in", .words = {{"family", family.name}, {"who", nameOf(world, family.chief())}}});
	if (auto guest = world.online.find(player); guest != world.online.end())
		guest->second->say("「" + family.name + "」给您添了一副碗筷，进门吧");
	remark(world, "joined", 0, player);
}

// ---- the dungeon ----

static const std::string &chapterName(int chapter) { return recordOrEmpty<FuBenCfg>(chapter).name; }

static bool isCleared(const Family &family, int chapter)
{
	// A killer marks a chapter as ended; one that was never opened counts as not cleared.
	auto open = family.dungeon.find(chapter);
	return open != family.dungeon.end() && open->second.killer != 0;
}

bool devserver::isReached(const Family &family, int chapter)
{
	// A chapter that has been opened stays within reach even when the one before it is begun again
	// and so loses its killer.
	return chapter >= firstFamilyChapter && chapter <= lastFamilyChapter &&
		   family.level >= recordOrEmpty<FuBenCfg>(chapter).desclv &&
		   (chapter == firstFamilyChapter || family.dungeon.contains(chapter) || isCleared(family, chapter - 1));
}

static Family::Chapter freshChapter(const World &world, int chapter)
{
	// Each stage begins with the same life: in the first chapter 150 * 3575 = 536250.
	return {std::vector<int>(world.stages(chapter).size(), familyStageLife(chapter - firstFamilyChapter)), {}, 0, ""};
}

void devserver::beginChapter(World &world, Family &family, int chapter, int player)
{
	// Has to be asked before the new chapter is put in. Whether there is a token and the chapter
	// is reached is for the caller to check.
	bool again = family.dungeon.contains(chapter);
	family.tokens--;
	family.dungeon[chapter] = freshChapter(world, chapter);
	family.write(logName(world, player) + "花了1枚令牌，" +
				 (again ? chapterName(chapter) + "从头再来。" : "今天开张的是" + chapterName(chapter) + "。"));
}

// Everybody who fought in a chapter has his part of its end, the best three a larger one.
static void share(World &world, int id, const Family::Chapter &chapter)
{
	// Damage stands first in the pair, so that sorting ranks by it; among equals the higher id
	// leads.
	std::vector<std::pair<int, int>> fighters;
	for (auto [player, damage] : chapter.best)
		fighters.push_back({damage, player});
	std::ranges::sort(fighters, std::greater());
	for (int rank = 1; rank <= std::ssize(fighters); rank++) {
		// 200, 150 and 100 coins for the first three, 50 for the others.
		int player = fighters[size_t(rank) - 1].second, coins = familyShare * std::max(1, 5 - rank);
		auto account = accountOf(world, player);
		// People without an account get nothing but still take up their rank.
		if (!account)
			continue;
		account->grant({{FamilyCoins, 0, coins}});
		sendMail(world, player,
				 {.occasion = "family_share",
				  .words = {
					  {"chapter", chapterName(id)}, {"rank", std::to_string(rank)}, {"coins", std::to_string(coins)}}});
	}
}

// Everybody hears of a chapter's end, and the family talks of it. What happened before the world began is no news.
static void spreadTheWord(World &world, const Family &family, int chapter)
{
	// The hour stays 0 while founded() plays out the past.
	if (family.hour == 0)
		return;
	for (const Family::Member &member : family.members)
		if (accountOf(world, member.player))
			remark(world, "family_dungeon", 0, member.player);
	for (auto &[player, guest] : world.online)
		guest->tell(REC_UI, S_MSG_CHATSYSTEM_NEW,
					ByteWriter().i(1).s(family.name + "打通了" + chapterName(chapter) + "，今晚全家加菜。"));
}

bool devserver::strikeStage(World &world, Family &family, int id, int stage, int player, int64_t damage)
{
	// The chapter must be open and the stage within it, for the index would otherwise make an
	// empty chapter.
	Family::Chapter &chapter = family.dungeon[id];
	int &life = chapter.life[size_t(stage)], &best = chapter.best[player];
	// The record is taken before this fight counts. A newcomer's entry is already there with 0, so
	// the very first fight leaves the record at 0 and writes no line.
	int record = 0;
	for (auto [who, dealt] : chapter.best)
		record = std::max(record, dealt);
	best = int(std::max<int64_t>(best, damage));
	if (best > record && record > 0)
		family.write(logName(world, player) + "一场打出" + std::to_string(best) + "点伤害，墙抖了抖。");
	// A blow at a fallen stage can still raise somebody's best, but it can't end the stage or the
	// chapter a second time.
	if (life == 0)
		return false;
	// Reckoned in 64 bits, as the damage may be larger than an int holds; life stops at 0.
	life = int(std::max<int64_t>(0, life - damage));
	if (life > 0)
		return false;
	if (std::ranges::all_of(chapter.life, [](int left) { return left == 0; })) {
		chapter.killer = player;
		chapter.killTime = dateText(Clock::wallSeconds());
		family.write(chapterName(id) + "打通了，最后一下是" + logName(world, player) + "打的。");
		share(world, id, chapter);
		spreadTheWord(world, family, id);
	}
	return true;
}

// ---- what the people do ----

static int firstAlive(const Family::Chapter &chapter)
{
	// Gives the number of stages when none is left. fightOn() asks only about chapters without a
	// killer.
	auto alive = std::ranges::find_if(chapter.life, [](int left) { return left > 0; });
	return int(alive - chapter.life.begin());
}

// One of the people goes into the dungeon.
static void fightOn(World &world, Family &family)
{
	// The lot is drawn among all members. If it falls on somebody who isn't one of the world's
	// people, nobody fights this time.
	const Person *person = nullptr;
	if (!family.members.empty())
		person = world.person(family.members[size_t(randomBetween(0, int(family.members.size()) - 1))].player);
	if (!person)
		return;
	for (auto &[id, chapter] : family.dungeon)
		if (chapter.killer == 0) {
			// Somebody of level 40 deals 126750 to 253500, so a fresh stage of the first chapter
			// lasts three to five such blows.
			int damage = grownFighter(person->level).att * randomBetween(15, 30);
			strikeStage(world, family, id, firstAlive(chapter), person->id, damage);
			return;
		}
}

// A chief of theirs opens what can be opened, and in the end the last chapter once more.
static void spendToken(World &world, Family &family)
{
	// Where a player is chief, the tokens are his to spend.
	if (family.tokens == 0 || !world.person(family.chief()))
		return;
	for (int chapter = firstFamilyChapter; chapter <= lastFamilyChapter; chapter++) {
		if (!isReached(family, chapter))
			break;
		// An unfinished chapter is fought to its end before another token goes.
		if (!isCleared(family, chapter) && family.dungeon.contains(chapter))
			return;
		if (!family.dungeon.contains(chapter))
			return beginChapter(world, family, chapter, family.chief());
	}
	// Everything within reach is cleared. If 73002 still needs a higher level, 73001 begins again.
	if (!family.dungeon.empty())
		beginChapter(world, family, family.dungeon.rbegin()->first, family.chief());
}

// A family that a player leads gets about: whoever has no family, or not a good reason to stay in his, knocks.
static void knock(std::map<int, Family> &all, World &world, Family &family)
{
	constexpr size_t mostRequests = 4;
	// Only a player's family is knocked at, and only while it has room and fewer than four are
	// waiting.
	if (!accountOf(world, family.chief()) || family.requests.size() >= mostRequests ||
		int(family.members.size()) >= family.places())
		return;
	auto fits = [&](const Person &person) {
		auto asked = std::ranges::find(family.requests, person.id, &Family::Request::player);
		if (person.level < family.joinLevel || asked != family.requests.end() || family.member(person.id))
			return false;
		// Somebody may leave if he is a plain member and his chief isn't a player. So players
		// don't lose people to each other this way.
		return std::ranges::none_of(all, [&](auto &each) { // chiefs and elders stay
			Family::Member *member = each.second.member(person.id);
			return member && (member->post != PlainMember || accountOf(world, each.second.chief()));
		});
	};
	std::vector<int> candidates;
	for (const Person &person : world.people())
		if (fits(person))
			candidates.push_back(person.id);
	if (candidates.empty())
		return;
	int who = candidates[size_t(randomBetween(0, int(candidates.size()) - 1))];
	// Whoever has to ask stays in his old family while he waits.
	if (family.asks) {
		family.requests.push_back({who, Clock::wallSeconds()});
		return;
	}
	// welcome() only adds, so without this he would belong to two families.
	for (auto &[id, other] : all)
		other.drop(who);
	welcome(world, family, who);
}

// A chief of theirs lets people wait until he has put his chopsticks down.
static void answerRequests(std::map<int, Family> &all, World &world, Family &family)
{
	constexpr int seconds = 20;
	if (!world.person(family.chief()))
		return;
	// A copy, since both the erasing and welcome() change the family's own list during the loop.
	auto waiting = family.requests;
	for (const Family::Request &request : waiting) {
		if (Clock::wallSeconds() - request.since < seconds)
			continue;
		// Whoever has found a family in the meantime loses his request without a word. One who is
		// still free gets in, or a letter if the house is full.
		bool free = std::ranges::none_of(all, [&](auto &each) { return each.second.member(request.player); });
		std::erase_if(family.requests, [&](auto &each) { return each.player == request.player; });
		if (free && int(family.members.size()) < family.places())
			welcome(world, family, request.player);
		else if (free)
			sendMail(world, request.player, {.occasion = "family_refused", .words = {{"family", family.name}}});
		world.changed = true;
	}
}

static void live(std::map<int, Family> &all, World &world, Family &family, int64_t now)
{
	constexpr int activityPerHour = 500;
	constexpr int64_t most = 48;							// what lies longer ago is forgotten
	// After a long pause at most 48 hours are made up for. An hour ahead of the clock is pulled
	// back to now.
	family.hour = std::clamp(family.hour, now - most, now); // a clock may have been put back
	for (; family.hour < now; family.hour++) {
		// At 500 an hour, the people alone earn a token in 80 hours.
		family.gain(activityPerHour);
		knock(all, world, family);
		// The local hour of the one being made up for, not of now: at 3 o'clock, five hours behind
		// gives 3 - 5 + 24 = 22. Before the dungeons wake, the family gains and people knock, but
		// nobody fights.
		int hour = int(Clock::localHour() - (now - family.hour) % 24 + 24) % 24;
		if (hour < dungeonsWake)
			continue;
		// Goes first, so that a chapter opened now is fought in the same hour.
		spendToken(world, family);
		fightOn(world, family);
	}
}

// ---- all of them ----

// What the people's families have behind them when the world begins.
static Family founded(World &world, const PeoplesFamily &record)
{
	Family family{.id = record.id, .name = record.name, .manifesto = record.manifesto, .notice = record.notice};
	family.joinLevel = record.joinLevel;
	family.asks = record.joinType != 0;
	// The chief comes first, because welcome() names him in the log. The next one in finds a
	// single member and becomes an elder.
	family.take(record.chief, Chief);
	for (const Person &person : world.people())
		if (person.family == record.id && person.id != record.chief)
			welcome(world, family, person.id, family.members.size() == 1 ? Elder : PlainMember);

	family.level = record.level;
	// Halfway to the next level: a family of level 3 begins with (120000 + 240000) / 2 = 180000.
	family.activity = (activityFor(record.level) + activityFor(record.level + 1)) / 2;
	// Sets families at different distances from their next token: id 7 begins at 55433 % 40000 =
	// 15433.
	family.towardsToken = record.id * 7919 % activityPerToken;
	constexpr int hoursBefore = 40;
	for (int chapter = firstFamilyChapter; isReached(family, chapter); chapter++) {
		family.dungeon[chapter] = freshChapter(world, chapter);
		// Up to 40 fights for each chapter. If they don't clear it, the next isn't reached, the
		// outer loop ends, and this one stays open half fought.
		for (int hour = 0; hour < hoursBefore && family.dungeon[chapter].killer == 0; hour++)
			fightOn(world, family);
	}
	family.tokens = record.id % 3;

	constexpr int64_t days = 6; // over which all this happened
	auto lines = std::ssize(family.log);
	// Spreads the lines over six days, oldest first. Of twelve, the first two move back five days
	// and the last two stay today.
	for (ptrdiff_t k = 0; k < lines; k++)
		family.log[size_t(k)].day -= days - 1 - days * k / lines;
	return family;
}

std::map<int, Family> &devserver::familiesOf(World &world)
{
	auto &all = world.own<std::map<int, Family>>("families");
	if (all.empty())
		for (const PeoplesFamily &record : world.families()) {
			Family &family = all[record.id] = founded(world, record);
			// Set only after the founding, since 0 keeps its victories quiet; from here on live()
			// counts.
			family.hour = Clock::wallSeconds() / 3600;
		}
	return all;
}

static const EverySecond life([](World &world) {
	auto &all = familiesOf(world);
	for (auto &[id, family] : all) {
		live(all, world, family, Clock::wallSeconds() / 3600);
		answerRequests(all, world, family);
	}
});

Family *devserver::familyOf(World &world, int player)
{
	// The map doesn't move its entries, so the pointer holds while other families are added.
	for (auto &[id, family] : familiesOf(world))
		if (family.member(player))
			return &family;
	return nullptr;
}

std::string devserver::familyNameOf(World &world, int player)
{
	Family *family = familyOf(world, player);
	return family ? family->name : "";
}

void devserver::beActive(World &world, int player, int stamina)
{
	Family *family = familyOf(world, player);
	if (!family)
		return;
	Family::Member &member = *family->member(player);
	int &today = member.activity[Clock::localDay()];
	// Somebody with 380 today who spends 50 adds only 20.
	int more = std::min(stamina, activityPerDay - today);
	today += more;
	family->gain(more);
	// Days are in order, so the oldest goes first and seven remain.
	while (member.activity.size() > 7)
		member.activity.erase(member.activity.begin());

	// Who keeps at it is noticed.
	if (more > 0 && today == activityPerDay && member.post == PlainMember && world.person(family->chief())) {
		// Reached on the step that fills the day's limit, not by spending more afterwards, and
		// only under a chief from among the people; a player who is chief gives out the posts
		// himself.
		member.post = Elder;
		family->write(logName(world, player) + "当上长老，往后吃饭坐上首。");
	}
}
