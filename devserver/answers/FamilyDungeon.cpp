/*
 * Runs the dungeon that a family shares: members of rank open chapters, and everybody wears down
 * their stages, whose remaining life is kept in family.dungeon. Only the count of fights per day
 * lies in the member's own account. fightStage ties it together: it checks, takes stamina, fights,
 * lets strikeStage record the damage, grants the winnings and tells the members who are online.
 * The damage ranking is read from the same chapter records. Except for the list of drops, each
 * request first has to pass familyWhere.
 */
#include "answers/Answers.h"
#include "answers/Family.h"
#include "Battle.h"
#include "Neighbour.h"

#include "Game/tables/Tables.h"
#include "message/ids/Family.h"
#include "message/ids/Fight.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// The family's dungeon: everybody wears down the same foes, each with a few fights a day.

// ---- how far it has got ----

// In hundredths of a percent.
static int progress(int64_t left, int64_t all) { return int((all - left) * 10000 / std::max<int64_t>(1, all)); }

// Chapter ids start at firstFamilyChapter, while familyStageLife counts from 0.
static int lifeOfStage(int chapter) { return familyStageLife(chapter - firstFamilyChapter); }

// All stages of a chapter have the same full life, so the whole is that life times their number.
// With three stages of 1000, one cleared and one at 500, 1500 of 3000 are left: 5000, or 50
// percent.
static int progress(int id, const Family::Chapter &chapter)
{
	int64_t left = 0;
	for (int life : chapter.life)
		left += life;
	return progress(left, int64_t(lifeOfStage(id)) * std::ssize(chapter.life));
}

// Each chapter has a counter of its own. The reference lets fightStage raise it in place.
static int &foughtToday(Account &account, int chapter)
{
	return account.today["family chapter " + std::to_string(chapter)];
}

// The key that a member finds on a chapter.
enum class Key
{
	// Sent as numbers in this order, from 0 for none to 4 for wait, so inserting one in the middle
	// would change what the others mean to the client.
	none,
	open,
	enter,
	reset,
	wait // for an elder
};

static Key keyOf(const Family &family, int chapter, Post post)
{
	// An entry in the dungeon means that the chapter was opened. A set killer means that it's
	// cleared: an elder may then reset it, while others can still enter.
	auto open = family.dungeon.find(chapter);
	if (open != family.dungeon.end())
		return open->second.killer != 0 && post >= Elder ? Key::reset : Key::enter;
	if (!isReached(family, chapter))
		return Key::none;
	return post >= Elder ? Key::open : Key::wait;
}

static void tellDungeon(Guest &guest, Family &family)
{
	Account &account = *guest.account;
	ByteWriter body;
	// The last value is the number of rows that follow, one for each chapter, whether reached or
	// not.
	body.i(family.towardsToken).i(family.tokens).i(family.level).i(lastFamilyChapter - firstFamilyChapter + 1);
	for (int chapter = firstFamilyChapter; chapter <= lastFamilyChapter; chapter++) {
		auto open = family.dungeon.find(chapter);
		body.i(chapter).i(isReached(family, chapter));
		// The membership is dereferenced, so the guest must belong to this very family.
		body.i(int(keyOf(family, chapter, Post(family.member(account.id)->post))));
		body.i(std::max(0, familyFightsPerDay - foughtToday(account, chapter)));
		// A chapter that was never opened has no record and counts as 0.
		body.i(open == family.dungeon.end() ? 0 : progress(chapter, open->second));
	}
	guest.tell(REC_FAMILY, S_GUILD_CHAPTER_VIEW, body);
}

static void tellEveryMember(World &world, Family &family)
{
	// Members who aren't online are skipped. Each gets a message of his own, since keys and fights
	// left differ from one to another.
	for (const Family::Member &member : family.members)
		if (auto there = world.online.find(member.player); there != world.online.end())
			tellDungeon(*there->second, family);
}

static void showDungeon(Guest &guest)
{
	Family *family = familyWhere(guest);
	if (!family)
		return;
	tellDungeon(guest, *family);
	guest.tell(REC_FAMILY, S_GUILD_CHAPTER_VIEW_OPEN);
}

// Opens a chapter, or begins a cleared one anew.
static void begin(Guest &guest, int chapter)
{
	Family *family = familyWhere(guest, Elder);
	if (!family)
		return;
	// familyWhere has already made sure of the post, so Elder can be passed here. Opening and
	// resetting share this function; the key tells whether either is possible now.
	Key key = keyOf(*family, chapter, Elder);
	if (key != Key::open && key != Key::reset)
		return guest.say("现在还不能开启");
	// The tokens are only tested here, not taken.
	if (family->tokens == 0)
		return guest.say("没有家族令牌，大家再活动活动");
	beginChapter(guest.world, *family, chapter, guest.account->id);
	tellEveryMember(guest.world, *family);
}

// ---- a chapter ----

// Stages open one after another.
static void tellChapter(Guest &guest, int id, const Family::Chapter &chapter)
{
	enum
	{
		Hidden,
		Waiting,
		Done
	};
	ByteWriter body;
	body.i(id).i(std::ssize(chapter.life));
	// Starts as Done so that the first stage with life left becomes Waiting. Lives of 0, 0, 700
	// and 1000 give Done, Done, Waiting and Hidden.
	int state = Done;
	for (int life : chapter.life) {
		state = life == 0 ? state : state == Done ? Waiting : Hidden;
		body.i(state).i(progress(life, lifeOfStage(id)));
	}
	guest.tell(REC_FAMILY, S_GUILD_ASK_CHAPTER, body);
}

// Accepts the result of familyWhere as it is: without a family the player has already been told
// why, so only an unopened chapter gets a message here. The pointer leads into family->dungeon and
// holds as long as that entry does.
static Family::Chapter *openChapter(Guest &guest, Family *family, int id)
{
	if (!family)
		return nullptr;
	auto open = family->dungeon.find(id);
	if (open != family->dungeon.end())
		return &open->second;
	guest.say("这一章还没有开启");
	return nullptr;
}

static void enterChapter(Guest &guest, int id)
{
	if (Family::Chapter *chapter = openChapter(guest, familyWhere(guest), id)) {
		tellChapter(guest, id, *chapter);
		guest.tell(REC_FAMILY, S_GUILD_ASK_CHAPTER_OPEN);
	}
}

// The gear that is found there: a set for each chapter, in fragments where it has some.
static Rewards gearOf(int id)
{
	constexpr int firstSet = 3, setsBetween = 2;
	const auto &sets = tables().all<GearsetCfg>();
	// The first chapter takes the set at index 3, the second 5, the third 7. Past the end the last
	// set is used: with ten sets, everything from the fourth chapter on gets index 9.
	int set = std::min(firstSet + setsBetween * (id - firstFamilyChapter), int(sets.size()) - 1);
	Rewards gear;
	// An empty table makes the index -1, and the gear stays empty.
	if (set >= 0)
		for (int piece : (sets.begin() + set)->equips)
			gear.push_back(getPieceCfg(fragmentId(piece)) ? Reward{PieceReward, fragmentId(piece), 1}
														  : Reward{GearReward, piece, 1});
	return gear;
}

static Rewards promised(int id)
{
	// Silver for the whole life of a stage and the plain share of coins, without the extra for the
	// last blow. All the gear is listed, though winnings gives at most one piece of it.
	Rewards all = {{Silver, 0, familySilver(lifeOfStage(id))}, {FamilyCoins, 0, familyShare}};
	Rewards gear = gearOf(id);
	all.insert(all.end(), gear.begin(), gear.end());
	return all;
}

static void showDrops(Guest &guest, int id)
{
	// The id goes straight into the calculations here, without openChapter to turn away unknown
	// ones, so its range is tested first.
	if (id < firstFamilyChapter || id > lastFamilyChapter)
		return guest.say("没有这一章");
	ByteWriter body;
	guest.tell(REC_FAMILY, S_GUILD_CHAPTER_VIEW_INFO, write(body.i(id), promised(id)));
}

static void showStage(Guest &guest, int id, int stage)
{
	if (!openChapter(guest, familyWhere(guest), id))
		return;
	ByteWriter body;
	// Sends the fights already fought, whereas tellDungeon sends those left.
	body.i(id).i(stage).i(familyFightsPerDay).i(foughtToday(*guest.account, id)).i(staminaPerStage).i(0);
	guest.tell(REC_FAMILY, S_GUILD_ASK_MAP_INFO, write(body, promised(id)));
}

// ---- a fight ----

// Why nobody can fight there now; "" when he can.
static std::string obstacle(Account &account, int id, const Family::Chapter &chapter, int stage)
{
	if (Clock::localHour() < dungeonsWake)
		return "守关的睡了，八点以后再来";
	if (foughtToday(account, id) >= familyFightsPerDay)
		return "今天两趟都打过了，明天接着来";
	// Must stay ahead of the tests below, which use stage as an index.
	if (stage < 0 || stage >= std::ssize(chapter.life))
		return "没有这一关";
	if (chapter.life[size_t(stage)] == 0)
		return "已打通此关卡!";
	// Looks only at the stages before this one; for stage 0 there are none, and the test holds.
	bool reached = std::all_of(chapter.life.begin(), chapter.life.begin() + stage, [](int life) { return life == 0; });
	return reached ? "" : "先打通前面的关卡";
}

// Whoever holds the stage stands there alone, with the life that the family has left him.
static Side holder(const World &world, int id, int stage, int life)
{
	Stats stats = scaled(grownFighter(familyStageLevel(id - firstFamilyChapter)), 100, 200, 100);
	// The full life goes into the stats and what is left into hp, so he enters the fight already
	// wounded.
	stats.hp = lifeOfStage(id);
	Fighter boss = fighter(world, 1, world.stages(id)[size_t(stage)], {stats});
	boss.hp = life;
	boss.bossKind = 1;
	return {boss};
}

static Rewards winnings(int id, int64_t damage, int coins)
{
	constexpr int gearChance = 30;
	// Silver follows the damage; the coins are the same however little was done. They must stay
	// second, because fightStage reads them by index.
	Rewards rewards = {{Silver, 0, familySilver(damage)}, {FamilyCoins, 0, coins}};
	Rewards gear = gearOf(id);
	// Rolls of 1 to 30 out of 100 add one piece, each as likely as the others.
	if (!gear.empty() && randomBetween(1, 100) <= gearChance)
		rewards.push_back(gear[size_t(randomBetween(0, int(gear.size()) - 1))]);
	return rewards;
}

static std::string percent(int hundredths)
{
	std::string text = std::to_string(hundredths / 100);
	// A single digit needs its zero: 1205 becomes "12.05%", 1250 "12.50%" and 1200 just "12%".
	if (int rest = hundredths % 100)
		text += (rest < 10 ? ".0" : ".") + std::to_string(rest);
	return text + "%";
}

static void fightStage(Guest &guest, int id, int stage)
{
	Account &account = *guest.account;
	Family *family = familyWhere(guest);
	Family::Chapter *chapter = openChapter(guest, family, id);
	// Covers a missing family too, so both pointers can be used from here on.
	if (!chapter)
		return;
	// Asked before the stamina is taken, so a refusal costs nothing and doesn't use up one of the
	// day's fights.
	if (std::string reason = obstacle(account, id, *chapter, stage); !reason.empty())
		return guest.say(reason);
	if (!guest.pay({{Stamina, 0, staminaPerStage}}))
		return;
	foughtToday(account, id)++;
	account.today["family fights"]++;
	beActive(guest.world, account.id, staminaPerStage);

	// Ends after familyFightRounds at the latest. Whether it was won is never asked: the damage
	// alone counts.
	Battle battle = fight(lineUp(guest.world, account), {holder(guest.world, id, stage, chapter->life[size_t(stage)])},
						  familyFightRounds);
	// Must come before progress and tellChapter, which read the new life through chapter. That
	// pointer is used to the end, so strikeStage mustn't remove the entry.
	bool last = strikeStage(guest.world, *family, id, stage, account.id, battle.damage);
	Rewards rewards = winnings(id, battle.damage, familyShare + (last ? familyLastBlow : 0));
	account.grant(rewards);

	tellWaves(guest, battle);
	ByteWriter over;
	over.s("本次战斗造成伤害：" + std::to_string(battle.damage)).s("副本进度：" + percent(progress(id, *chapter)));
	over.s("获得家族币：" + std::to_string(rewards[1].count)).h(std::ssize(rewards));
	for (const Reward &reward : rewards)
		write(over, reward);
	guest.tell(REC_FIGHT, S_FIGHT_OVER_FAMILYFB, over);
	tellEveryMember(guest.world, *family);
	refreshFamily(guest.world, *family);
	tellChapter(guest, id, *chapter);
	tellChanges(guest);
	tellField(guest, {.map = guest.world.ground(id), .other = recordOrEmpty<FuBenCfg>(id).name}, battle);
}

// ---- who struck hardest ----

namespace {
// The family's name travels along because the first ranking mixes blows from all families.
struct Blow
{
	int damage, player;
	std::string family;
};
}

static std::vector<Blow> blows(const Family &family, int id)
{
	std::vector<Blow> all;
	// A family that hasn't opened this chapter simply adds nothing.
	if (auto open = family.dungeon.find(id); open != family.dungeon.end())
		for (auto [player, damage] : open->second.best)
			all.push_back({damage, player, family.name});
	return all;
}

static void writePlayer(ByteWriter &out, const Neighbour &who)
{
	write(out.i(who.id).s(who.name).i(who.level), who.team);
}

static void writeBlows(ByteWriter &out, World &world, std::vector<Blow> all, bool withFamily)
{
	constexpr size_t most = 50;
	// Stable, so equal blows keep the order in which they were gathered; they still get different
	// ranks.
	std::ranges::stable_sort(all, std::greater(), &Blow::damage);
	// Cut after sorting, so the hardest remain: 73 become 50, while 8 stay 8.
	all.resize(std::min(all.size(), most));
	out.i(std::ssize(all));
	for (size_t k = 0; k < all.size(); k++) {
		out.i(int64_t(k) + 1);
		writePlayer(out, neighbour(world, all[k].player).value_or(Neighbour()));
		// The family's own list leaves the name out, so a reader has to know which of the two
		// lists it's in.
		if (withFamily)
			out.s(all[k].family);
		out.i(all[k].damage);
	}
}

static void showDamage(Guest &guest, int id)
{
	Family *family = familyWhere(guest);
	Family::Chapter *chapter = openChapter(guest, family, id);
	if (!chapter)
		return;
	std::vector<Blow> everybody;
	for (auto &[other, each] : familiesOf(guest.world))
		for (Blow &blow : blows(each, id))
			everybody.push_back(std::move(blow));
	ByteWriter body;
	body.i(id).i(chapter->killer != 0);
	// The killer, his family and the time are there only if the flag before them is 1.
	if (chapter->killer != 0) {
		writePlayer(body, neighbour(guest.world, chapter->killer).value_or(Neighbour()));
		body.s(family->name).s(chapter->killTime);
	}
	writeBlows(body, guest.world, everybody, true);
	writeBlows(body, guest.world, blows(*family, id), false);
	guest.tell(REC_FAMILY, S_GUILD_DAMAGE_RANK, body);
}

// Opening and resetting both lead to begin, which decides by the state of the chapter and not by
// the request.
static const Answers dungeon = {
	{SEND_FAMILY, C_GUILD_CHAPTER_VIEW, showDungeon}, {SEND_FAMILY, C_GUILD_CHAPTER_OPEN, begin},
	{SEND_FAMILY, C_GUILD_CHAPTER_RESET, begin},	  {SEND_FAMILY, C_GUILD_CHAPTER_VIEW_INFO, showDrops},
	{SEND_FAMILY, C_GUILD_ASK_CHAPTER, enterChapter}, {SEND_FAMILY, C_GUILD_ASK_MAP_INFO, showStage},
	{SEND_FAMILY, C_GUILD_CHAPTER_PK, fightStage},	  {SEND_FAMILY, C_GUILD_DAMAGE_RANK, showDamage},
};
