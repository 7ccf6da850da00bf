#pragma once

#include "Economy.h"
#include "Reward.h"
#include "Things.h"

#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

// What the server remembers of an account.
namespace devserver {
// Stamina or energy: what was spent comes back, a point every few minutes.
struct Meter
{
	int value = 0, max = 0, secondsPerPoint = 60;
	int64_t counted = 0; // when `value` was right

	void refill(int64_t now);
	int toNext(int64_t now) const;
	int toFull(int64_t now) const;

	KEPT(Meter, value, max, secondsPerPoint, counted)
};

// A stage of a chapter, counted from 0.
struct Stage
{
	int chapter = 0, index = 0;

	auto operator<=>(const Stage &) const = default;

	KEPT(Stage, chapter, index)
};

// What a stage can be: see the client's stage map.
enum StageState : uint8_t
{
	Closed = 0,
	Appeared = 1, // the client makes it 2 once the player has seen it
	Entered = 3,
	Cleared = 4
};
constexpr int rewardSlot = 29; // of a chapter's states: whether its reward was claimed

// Counts of what was done today, by name. They are 0 again after midnight of the server's clock.
class Today
{
public:
	int &operator[](const std::string &what);

	KEPT(Today, day, counts)

private:
	int64_t day = 0;
	std::map<std::string, int> counts;
};

// A password as it may lie in a file: what it is can't be read from it.
class Password
{
public:
	Password() = default;
	explicit Password(const std::string &text);

	bool operator==(const std::string &text) const;

	KEPT(Password, salt, hash)

private:
	std::string salt, hash;
};

// What a client was told about the account: see `tellChanges`.
struct Told
{
	std::map<int, std::string> values;				  // by command
	std::map<int, std::map<int, std::string>> things; // by bag and guid
};

struct Account
{
	int id = 0;
	std::string name;
	Password password;
	std::string roleName; // none until a role was made
	int64_t firstDay = 0; // when it was made, as `Clock::localDay` counts
	int64_t lastSeen = 0; // when he left

	// The purse.
	int level = 1, exp = 0;
	int silver = 50000, gold = 500, soul = 5000, honour = 0, magatama = 0;
	int familyCoins = 0, peakCoins = 0, peakPoints = 0;
	Meter stamina{120, 120, 7 * 60}, energy{30, 30, 16 * 60};
	int vipLevel = 0, goldToNextVip = 100;

	int firstPartner = 13100; // the core of his team, even when he has left

	// The bag.
	std::vector<Card> cards;
	std::vector<Gear> gears;
	std::vector<Treasure> treasures;
	std::vector<Jewel> jewels;
	std::vector<Stack> items, pieces;
	std::vector<Costume> costumes;
	std::map<int, Closeness> closeness; // of everybody who ever was a partner, by card
	std::map<int, int> capacity;		// how much the bags have grown, by kind
	int lastGuid = 0;

	std::array<int, 6> order{-1, -1, -1, -1, -1, -1}; // guids, by place on the field
	std::map<int, std::array<uint8_t, 30>> progress;

	std::set<int> dots; // the red dots that are lit for him: see the client's RedDot

	Today today;
	int64_t sweepsFrom = 0; // when stages can be swept again
	Stage swept;			// the last one

	Told told;		// what the client holds, while the server runs
	Rewards gained; // by the answer that is being given

	// The role's first partner and belongings.
	void begin(const std::string &role, int partner);

	// How much there is of something: money by its kind alone, things by their id. Of cards, gear, treasures and jewels
	// only those count that can be given away: neither worn nor improved.
	int held(int kind, int id = 0) const;

	// Takes a price, all of it or nothing; false when something is short.
	bool pay(const Price &price);
	std::optional<Reward> shortOf(const Price &price) const;

	void grant(const Rewards &rewards);
	void give(int itemId, int count) { grant({{ItemReward, itemId, count}}); }

	// What has a guid, and the card at a place of the line-up; nothing when there is none. Pointers are good until
	// something is added or removed.
	Card *card(int guid);
	Gear *gear(int guid);
	Treasure *treasure(int guid);
	Jewel *jewel(int guid);
	Stack *stack(int guid); // of items or pieces
	Card *cardAt(int slot);

	// Takes whatever has the guid out of the bag.
	void remove(int guid);

	// How many pills for a meter, stamina or energy, were bought today: each costs more than the one before.
	int &pillsBought(int meter) { return today["pills " + std::to_string(meter)]; }

	StageState state(const Stage &stage) const;
	int maxExp() const { return expToNext(level); }

	// What a feature remembers of the account: a struct of its own, with a KEPT list, under a name of its own.
	//
	//     auto &tower = account.own<Tower>("tower");
	template <typename T> T &own(const std::string &feature) { return features.get<T>(feature); }

	KEPT(Account, id, name, password, roleName, firstDay, lastSeen, level, exp, silver, gold, soul, honour, magatama,
		 familyCoins, peakCoins, peakPoints, stamina, energy, vipLevel, goldToNextVip, firstPartner, cards, gears,
		 treasures, jewels, items, pieces, costumes, closeness, capacity, lastGuid, order, progress, dots, today,
		 sweepsFrom, swept, features)

private:
	// Where an amount of that kind is held; nothing for things.
	int *purse(int kind);

	Own features;
};
}
