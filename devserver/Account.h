#pragma once

#include <array>
#include <cstdint>
#include <map>
#include <string>
#include <vector>

// What the server remembers of an account, for as long as it runs.
namespace devserver {
struct Card
{
	int guid;
	int dataId;
	int level = 1;
	int slot = -1; // place in the line-up, 0 to 5 the team and 6 to 11 the cheer team
	int advance = 0;
};

// A piece of equipment. Its id tells the place on a card where it is worn: 0 head, 1 body, 2 weapon, 3 hands.
struct Gear
{
	int guid;
	int dataId;
	int level = 1;
	int ownerSlot = -1;

	int kind() const { return std::array{2, 1, 0, 3}[size_t(dataId - 1) % 4]; }
};

// Things of one kind, such as potions.
struct Stack
{
	int guid;
	int dataId;
	int count;
};

// Stamina or energy: what was spent comes back, a point every few minutes.
struct Meter
{
	int value, max, secondsPerPoint;
	int64_t counted = 0; // when `value` was right

	void refill(int64_t now);
	int toNext(int64_t now) const;
	int toFull(int64_t now) const;
};

// A stage of a chapter, counted from 0.
struct Stage
{
	int chapter = 0, index = 0;

	auto operator<=>(const Stage &) const = default;
};

// What a stage can be: see the client's stage map.
enum StageState : uint8_t
{
	Closed = 0,
	Appeared = 1,
	Cleared = 4
};
constexpr int rewardSlot = 29; // of a chapter's states: whether its reward was claimed

struct Account
{
	int id;
	std::string name, password;
	std::string roleName; // none until a role was made

	int level = 1, exp = 0;
	int silver = 50000, gold = 500, soul = 5000;
	Meter stamina{120, 120, 7 * 60}, energy{30, 30, 16 * 60};

	std::vector<Card> cards;
	std::array<int, 6> order{-1, -1, -1, -1, -1, -1}; // guids, by place on the field
	std::vector<Gear> gears;
	std::vector<Stack> items;
	std::map<int, int> capacity; // of the bags, by kind
	std::map<int, std::array<uint8_t, 30>> progress;

	std::map<Stage, int> foughtToday;
	int64_t today = 0;		// the day that this was, since the epoch
	int64_t sweepsFrom = 0; // when stages can be swept again
	Stage swept;			// the last one

	int lastGuid = 0;

	// The role's first partner and belongings.
	void begin(const std::string &role, int partner);

	int maxExp() const { return 100 * level; }
	StageState state(const Stage &stage) const;
	int held(int itemId) const;
	void give(int itemId, int count);
	Card *card(int guid);
};
}
