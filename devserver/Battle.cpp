#include "Battle.h"

#include "platform/base/Random.h"

#include <algorithm>

using namespace devserver;

namespace {
constexpr int fullRage = 10000;
enum Action
{
	SkillUsed = 3,
	RoundBegins = 5,
	Died = 7
};
enum Hit
{
	Landed = 1,
	Critical = 4,
	Deadly = 128
};

void writeSide(ByteWriter &out, const Side &side)
{
	out.b(std::ssize(side));
	for (const Fighter &each : side)
		out.b(each.place).i(each.cardId).i(0).i(each.shownHp()).i(each.rage).b(each.bossKind).i(each.soulDrop).h(0);
}

bool anyAlive(const Side &side)
{
	return std::ranges::any_of(side, [](const Fighter &each) { return each.hp > 0; });
}

// Who is hit: the enemy across first, then the front row from the left. A skill reaches three.
std::vector<Fighter *> targets(const Fighter &user, Side &enemies, int count)
{
	std::vector<Fighter *> alive;
	for (Fighter &each : enemies)
		if (each.hp > 0)
			alive.push_back(&each);
	std::ranges::sort(alive, {}, [&](Fighter *each) {
		return std::pair(each->place / 3 * 2 + (each->place % 3 != user.place % 3), each->place);
	});
	alive.resize(std::min<size_t>(alive.size(), size_t(count)));
	return alive;
}

// One fighter's turn. Places of the other side travel with 100 added.
int act(ByteWriter &out, Fighter &user, Side &enemies, int ownOffset, int enemyOffset)
{
	bool skill = user.rage >= fullRage;
	auto hit = targets(user, enemies, skill ? 3 : 1);
	std::vector<int> dead;
	out.b(SkillUsed).b(user.place + ownOffset).i(skill ? user.skill : user.attack);
	out.b(std::ssize(hit));
	for (Fighter *target : hit) {
		bool critical = randomBetween(1, 10) == 1;
		int damage = std::max(1, user.stats.att * randomBetween(90, 110) / 100 - target->stats.def);
		damage = damage * (skill ? 2 : 1) * (critical ? 3 : 2) / 2;
		target->hp = std::max(0, target->hp - damage);
		target->rage = std::min(fullRage, target->rage + 1500);
		int flags = Landed | (critical ? Critical : 0) | (target->hp == 0 ? Deadly : 0);
		out.b(target->place + enemyOffset).i(flags).i(damage).h(target->shownHp()).h(target->rage);
		if (target->hp == 0)
			dead.push_back(target->place + enemyOffset);
	}
	user.rage = skill ? 0 : std::min(fullRage, user.rage + 3500);
	out.b(0).h(user.shownHp()).h(user.rage);
	for (int place : dead)
		out.b(Died).b(place);
	return 1 + int(dead.size());
}
}

Wave::Wave(Side &own, Side &enemies)
{
	record.i(1).i(rounds);
	writeSide(record, own);
	writeSide(record, enemies);

	ByteWriter actions;
	int count = 0;
	for (int round = 1; round <= rounds && anyAlive(own) && anyAlive(enemies); round++) {
		actions.b(RoundBegins).h(round);
		count++;
		for (int place = 0; place < 6; place++)
			for (bool ours : {true, false})
				for (Fighter &user : ours ? own : enemies)
					if (user.place == place && user.hp > 0 && anyAlive(ours ? enemies : own))
						count += act(actions, user, ours ? enemies : own, ours ? 0 : 100, ours ? 100 : 0);
	}
	won = !anyAlive(enemies);
	record.i(count).bytes += actions.bytes;
}
