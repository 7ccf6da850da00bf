/*
 * Shows the team of another player, who is either a Person of the world or has an account. A
 * Person has cards but no equipment of his own here, so belongingsOf makes up a passing Account
 * with gears, treasures and jewels that follow from his level, temper and id. Nothing is drawn at
 * random, so the same person looks the same at each visit.
 */
#include "answers/Answers.h"
#include "Neighbour.h"

#include "Game/Cons/Levels.h"
#include "Game/tables/Tables.h"
#include "message/ids/Player.h"

#include <algorithm>

using namespace devserver;

// ---- what the others wear ----

// The set that the story gives a player of that level.
static const GearsetCfg *setFor(int level)
{
	const auto &sets = tables().all<GearsetCfg>();
	// Level 25 gives chapter 10. The set is capped at the last one, and an empty table gives -1
	// and so no set.
	int chapter = std::max(0, (level - 5) / 2), set = std::min(gearSetOf(chapter), sets.size() - 1);
	return set < 0 ? nullptr : &*(sets.begin() + set);
}

// An amulet or a ring; who collects them has one on every partner, the others on the first ones.
static void wearTreasure(Account &owner, const Person &person, int slot, int place)
{
	int quality = person.level >= 45 ? Quality_S : person.level >= 25 ? Quality_A : Quality_B;
	std::vector<int> fitting;
	for (const TreasureCfg &treasure : getTreasureForm())
		if (treasure.posType == place && treasure.quality == quality)
			fitting.push_back(treasure.id);
	// How many slots wear one, counted from slot 0: at level 45 the first three, below 15 none.
	int worn = person.temper == Temper::Collector ? 6 : person.level / 15;
	if (slot < worn && !fitting.empty())
		owner.treasures.push_back({++owner.lastGuid, fitting[size_t(person.id + slot) % fitting.size()],
								   std::min(person.level, highestTreasure), slot, person.level / 20});
}

static void wearJewels(Account &owner, const Person &person, int slot)
{
	for (size_t place = 0; place < openJewelLevel.size() && person.level >= openJewelLevel[place]; place++) {
		// Each place gets its own kind, as a card wears one of each. If the first place opens at
		// level 20, a person of level 32 has jewel level 1 + 12 / 5 = 3 there, id 40103.
		int level = 1 + (person.level - openJewelLevel[place]) / 5, jewel = 40000 + 100 * (int(place) + 1) + level;
		if (getJewCfg(jewel))
			owner.jewels.push_back({++owner.lastGuid, jewel, slot, int(place)});
	}
}

static Account belongingsOf(const Person &person)
{
	constexpr int amulet = 4, ring = 5;
	Account owner;
	owner.cards = person.cards;
	owner.order = person.order;
	const GearsetCfg *set = setFor(person.level);
	for (const Card &card : person.cards) {
		if (set)
			for (int piece : set->equips)
				owner.gears.push_back({++owner.lastGuid, piece, person.level, card.slot});
		wearTreasure(owner, person, card.slot, amulet);
		wearTreasure(owner, person, card.slot, ring);
		wearJewels(owner, person, card.slot);
	}
	return owner;
}

// ---- a look at somebody's team ----

static void showLineUp(Guest &guest, int player)
{
	World &world = guest.world;
	// A Person's stats come from himself, not from the belongings made up for show.
	if (const Person *person = world.person(player))
		return tellLineUp(guest, belongingsOf(*person),
						  [&](const Card &card) { return person->strengthOf(card).stats; });
	if (auto owner = accountOf(world, player))
		return tellLineUp(guest, *owner, [&](const Card &card) { return strengthOf(*owner, card).stats; });
	guest.say("这位街坊今天不在");
}

static const Answers lineUps = {{SEND_PLAYER, C_PLAYER_CHPTER_FORM_VIEW, showLineUp}};
