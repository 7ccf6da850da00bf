#pragma once

#include "World.h"

#include "platform/native/ByteStream.h"

namespace devserver {
// A card on the field, at one of the six places of its side.
struct Fighter
{
	int place;
	int cardId;
	Stats stats;
	int attack, skill; // which ones it uses
	int hp;			   // left of stats.hp
	int rage = 0;
	int bossKind = 0;
	int soulDrop = 0;

	// Hit points travel in ten-thousandths.
	int shownHp() const { return hp <= 0 ? 0 : std::max(1, int(int64_t(hp) * 10000 / stats.hp)); }
};
using Side = std::vector<Fighter>;

// One wave of a battle, fought to its end before the client sees anything of it: the client plays back what is written
// here. Both sides are left as the wave leaves them.
struct Wave
{
	Wave(Side &own, Side &enemies);

	bool won = false;

	// Teams and actions, as they follow the script ids in the reply.
	ByteWriter record;

	static constexpr int rounds = 30;
};
}
