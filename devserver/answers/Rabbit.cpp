#include "answers/Answers.h"
#include "Awards.h"
#include "Battle.h"
#include "Chat.h"
#include "Mail.h"
#include "Neighbour.h"

#include "message/ids/Gift.h"
#include "message/ids/Ui.h"
#include "message/ids/WorldBoss.h"
#include "message/RedDots.h"
#include "platform/base/Clock.h"
#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

// ---- the evening ----

constexpr int beginsAt = 21 * 3600, lasts = 15 * 60, restAfterAttack = 100; // seconds

// What somebody has done this evening, and what it has brought him.
struct Part
{
	int damage = 0, attacks = 0, bonus = 0; // percent of attack
	int64_t restedAt = 0;
	int silver = 0, honour = 0;

	KEPT(Part, damage, attacks, bonus, restedAt, silver, honour)
};

// The latest evening on which she came. Her life is everybody's to take.
struct Evening
{
	int64_t day = 0;
	int level = firstBossLevel; // rises when she is beaten, and falls when she isn't
	int life = 0, wholeLife = 0;
	int passed = 0; // seconds of it that have happened
	bool over = true;
	std::map<int, Part> parts; // by player
	int killer = 0, lastBlow = 0;
	std::vector<std::pair<std::string, int>> newBlows; // which those who watch haven't heard of yet

	KEPT(Evening, day, level, life, wholeLife, passed, over, parts, killer, lastBlow)
};

static Evening &eveningOf(World &world) { return world.own<Evening>("evening boss"); }

// How long ago she came today; below 0 she is still to come.
static int secondsSinceBegin()
{
	constexpr int day = 24 * 3600;
	return int(Clock::wallSeconds() - Clock::nextMidnight()) + day - beginsAt;
}

// The hardest hitters first.
static std::vector<int> ranking(const Evening &evening)
{
	std::vector<int> players;
	for (const auto &[player, part] : evening.parts)
		if (part.damage > 0)
			players.push_back(player);
	std::ranges::stable_sort(players, std::greater(), [&](int player) { return evening.parts.at(player).damage; });
	return players;
}

static int rankOf(const Evening &evening, int player)
{
	std::vector<int> players = ranking(evening);
	auto found = std::ranges::find(players, player);
	return found == players.end() ? 0 : int(found - players.begin()) + 1;
}

static void writeBest(ByteWriter &body, World &world)
{
	const Evening &evening = eveningOf(world);
	std::vector<int> best = ranking(evening);
	best.resize(std::min<size_t>(3, best.size()));
	body.i(std::ssize(best));
	for (int player : best)
		body.s(nameOf(world, player)).i(evening.parts.at(player).damage);
}

// Lights or puts out the red dot on the way to her, for whoever may go there.
static void tellDot(Guest &guest)
{
	constexpr int opens = 20;
	if (guest.account->level >= opens)
		guest.tell(REC_GIFT, S_ALL_RED_DOT,
				   ByteWriter().i(1).i(RD_LIMIT_ACT).i(1).i(RDLIMIT_WORLD_BOSS).i(!eveningOf(guest.world).over));
}

static const AtLogin dot(tellDot);

static void tellDots(World &world)
{
	for (auto [player, guest] : world.online)
		tellDot(*guest);
}

// ---- the end ----

static void announce(World &world, const std::string &text)
{
	for (auto [player, guest] : world.online)
		guest->tell(REC_UI, S_MSG_CHATSYSTEM_NEW, ByteWriter().i(1).s(text));
}

// The last blow and the best three count double: what the evening has brought them waits for them once more, with a
// letter, since nobody has to stay to the end.
static void end(World &world)
{
	Evening &evening = eveningOf(world);
	evening.over = true;
	tellDots(world);
	evening.level = std::max(1, evening.level + (evening.life <= 0 ? 1 : -1));
	std::string killer = nameOf(world, evening.killer);
	for (const auto &[name, account] : world.accounts) {
		Part part = evening.parts.contains(account->id) ? evening.parts[account->id] : Part();
		int rank = rankOf(evening, account->id);
		const std::string place = "第" + std::to_string(rank) + "名";
		const Rewards rewards = {{Silver, 0, part.silver}, {Honour, 0, part.honour}};
		if (bool best = rank >= 1 && rank <= 3; best || account->id == evening.killer) {
			const std::string feat = best ? place : "最后一下";
			keepAward(*account, "大娘的谢礼", "堤上那一架，您打了" + feat + "。", rewards);
			sendMail(world, account->id, {.occasion = "boss_pay", .words = {{"feat", feat}}});
		}
		auto guest = world.online.find(account->id);
		if (guest == world.online.end())
			continue;
		ByteWriter body;
		body.s(killer).i(part.damage).s(rank > 0 ? place : "在堤上看了一晚");
		guest->second->tell(REC_WORLD_BOSS, S_BOSS_CLOSE, write(body, part.attacks > 0 ? rewards : Rewards()));
	}
	announce(world,
			 killer.empty() ? "大娘没打够，约好明晚再打。" : "满潮睡着了，最后一下是" + killer + "打的，走路都轻点。");
	remark(world, "boss_after");
	world.changed = true;
}

// ---- blows ----

// Ten rounds against her. She strikes everybody as one of his own level would; her life is what the others have left.
static Battle attack(World &world, Side side, int level, int player)
{
	constexpr int card = 13017, inFront = 1, giant = 2;
	Evening &evening = eveningOf(world);
	Fighter boss = fighter(world, inFront, card, {eveningBoss(level)});
	boss.strength.stats.hp = evening.wholeLife;
	boss.hp = evening.life;
	boss.bossKind = giant;
	Part &part = evening.parts[player];
	for (Fighter &each : side)
		each.strength.stats.att = int(int64_t(each.strength.stats.att) * (100 + part.bonus) / 100);
	Battle battle = fight(side, {{boss}}, bossRounds);

	int damage = int(std::min<int64_t>(battle.damage, evening.life));
	evening.life = battle.won ? 0 : std::max(1, evening.life - damage);
	part.damage += damage;
	part.attacks++;
	evening.newBlows.push_back({nameOf(world, player), damage});
	if (battle.won) {
		evening.killer = player;
		evening.lastBlow = damage;
	}
	return battle;
}

static void tellBlows(World &world)
{
	auto blows = std::exchange(eveningOf(world).newBlows, {});
	if (blows.empty())
		return;
	ByteWriter body;
	body.i(eveningOf(world).life);
	writeBest(body, world);
	body.i(std::ssize(blows));
	for (const auto &[name, damage] : blows)
		body.s(name).i(damage);
	for (auto [player, guest] : world.online)
		guest->tell(REC_WORLD_BOSS, S_BOSS_BITDATA, body);
}

// Lets the evening go on up to now: she comes at nine, the people strike her, and she goes when she is beaten or has
// had enough.
static void pass(World &world)
{
	constexpr int secondsBetweenBlows = 8;
	Evening &evening = eveningOf(world);
	int64_t today = Clock::localDay();
	int now = secondsSinceBegin();
	if (evening.day == today && now < 0) // the clock was set back
		evening.day = 0, evening.over = true;
	if (!evening.over && (evening.day != today || now >= lasts))
		end(world);
	if (evening.day != today && now >= 0 && now < lasts) {
		evening = {.day = today,
				   .level = evening.level,
				   .life = eveningBossLife(evening.level),
				   .wholeLife = eveningBossLife(evening.level),
				   .over = false};
		tellDots(world);
	}
	for (; !evening.over && evening.passed < now; evening.passed++)
		if (randomBetween(1, secondsBetweenBlows) == 1) {
			const auto &people = world.people();
			const Person &person = people[size_t(randomBetween(0, int(people.size()) - 1))];
			attack(world, lineUp(world, person), person.level, person.id);
			if (evening.life <= 0)
				end(world);
		}
	tellBlows(world);
}

static const EverySecond evenings(pass);

static void callTogether(World &world)
{
	constexpr int early = 10 * 60;
	if (secondsSinceBegin() != -early)
		return;
	announce(world, "八点五十了，上堤的带好缆绳。");
	remark(world, "boss_soon");
}

static const EverySecond calls(callTogether);

// ---- what a player sees and does ----

constexpr int mostBonus = 100;

static void show(Guest &guest)
{
	World &world = guest.world;
	pass(world);
	Evening &evening = eveningOf(world);
	ByteWriter body;
	if (evening.over) {
		constexpr int day = 24 * 3600;
		int left = -secondsSinceBegin();
		std::vector<int> best = ranking(evening);
		best.resize(std::min<size_t>(3, best.size()));
		body.i(0).i(left > 0 ? left : left + day).i(evening.level).i(std::ssize(best));
		for (int player : best)
			body.s(nameOf(world, player));
		return guest.tell(REC_WORLD_BOSS, S_BOSS_UI, body);
	}
	const Part &part = evening.parts[guest.account->id];
	int64_t rest = part.restedAt - Clock::wallSeconds();
	body.i(evening.level).i(evening.life).i(evening.wholeLife).i(part.attacks).i(part.damage).i(part.bonus);
	body.i(rankOf(evening, guest.account->id)).i(lasts - secondsSinceBegin());
	body.i(silverToInspire(guest.account->level)).i(goldToInspire).i(rest > 0 ? rest : -1).i(goldToRevive);
	writeBest(body, world);
	guest.tell(REC_WORLD_BOSS, S_BOSS_FIGHT_UI, body);
}

// Whether she is there; else the player is told when she comes.
static bool isThere(Guest &guest)
{
	pass(guest.world);
	if (!eveningOf(guest.world).over)
		return true;
	guest.say("九点才开打，先热热身");
	return false;
}

static void strike(Guest &guest, int)
{
	if (!isThere(guest))
		return;
	World &world = guest.world;
	Account &account = *guest.account;
	Part &part = eveningOf(world).parts[account.id];
	if (part.restedAt > Clock::wallSeconds())
		return show(guest);
	int before = part.damage;
	Battle battle = attack(world, lineUp(world, account), account.level, account.id);
	Rewards rewards = {{Silver, 0, bossSilver(account.level)}, {Honour, 0, bossHonour}};
	account.grant(rewards);
	part.silver += rewards[0].count;
	part.honour += rewards[1].count;
	part.restedAt = Clock::wallSeconds() + restAfterAttack;
	account.today["tides fought"]++;

	guest.tell(REC_WORLD_BOSS, S_BOSS_FIGHT_DATA,
			   ByteWriter().i(battle.won).i(part.damage - before).i(rewards[1].count));
	tellWaves(guest, battle);
	tellChanges(guest);
	tellField(guest, {.map = 50009, .other = "满潮"}, battle);
	if (battle.won)
		end(world);
}

static void revive(Guest &guest)
{
	if (!isThere(guest))
		return;
	Part &part = eveningOf(guest.world).parts[guest.account->id];
	if (part.restedAt > Clock::wallSeconds() && guest.pay({{Gold, 0, goldToRevive}}))
		part.restedAt = 0;
	show(guest);
}

// Gold always helps; for silver only some voices carry.
static void inspire(Guest &guest, int currency)
{
	constexpr int gold = 1, chance = 60;
	if (!isThere(guest))
		return;
	Part &part = eveningOf(guest.world).parts[guest.account->id];
	if (part.bonus >= mostBonus)
		return guest.say("嗓子都喊哑了，鼓劲到此为止");
	bool withGold = currency == gold;
	if (!guest.pay(
			{withGold ? Reward{Gold, 0, goldToInspire} : Reward{Silver, 0, silverToInspire(guest.account->level)}}))
		return;
	bool helped = withGold || randomBetween(1, 100) <= chance;
	if (helped)
		part.bonus = std::min(mostBonus, part.bonus + (withGold ? 10 : 5));
	guest.tell(REC_WORLD_BOSS, S_BOSS_INSPIRE, ByteWriter().i(helped));
	show(guest);
}

static void showReport(Guest &guest)
{
	World &world = guest.world;
	const Evening &evening = eveningOf(world);
	std::vector<int> players = ranking(evening);
	auto write = [&](ByteWriter &body, int player, int damage, bool killer) {
		Neighbour seen = neighbour(world, player).value_or(Neighbour());
		body.i(player).s(seen.name).i(seen.level).i(damage).i(killer);
	};
	ByteWriter body;
	body.i(std::ssize(players) + (evening.killer > 0));
	if (evening.killer > 0)
		write(body, evening.killer, evening.lastBlow, true);
	for (int player : players)
		write(body, player, evening.parts.at(player).damage, false);
	guest.tell(REC_WORLD_BOSS, S_BOSS_LIST, body);
}

static const Answers boss = {
	{SEND_WORLD_BOSS, C_BOSS_UI, show},			{SEND_WORLD_BOSS, C_BOSS_HIT, strike},
	{SEND_WORLD_BOSS, C_BOSS_RECOVER, revive},	{SEND_WORLD_BOSS, C_BOSS_INSPIRE, inspire},
	{SEND_WORLD_BOSS, C_BOSS_List, showReport},
};
