#pragma once

#include <optional>
#include <string>
#include <vector>

namespace devserver {
// What can happen to somebody in a battle besides blows. From Stunned on it lasts for some turns.
enum class Touch
{
	Heals, // percent of the helper's attack
	Cheers,
	Steals, // rage, for the one who strikes
	Cleanses,
	Mends, // percent of his own life

	Stunned,
	Frozen,
	Charmed,
	Sealed,
	Numb,
	Calmed,
	Burning,
	Poisoned,
	Bleeding,
	Weakened,
	Taunted,
	Uncared, // can't be healed
	firstGood,
	Shielded = firstGood, // percent of his hit points
	Fierce,
	Guarded,
	Cared // the next healing
};

// What a card calls 【眩晕】.
std::optional<Touch> stateNamed(const std::string &name);

enum class Whom
{
	Targets,
	User,
	Weakest, // of the user's own side
	OwnSide,
	Others // of it
};

enum class Aim
{
	Front,
	Column,
	Row,
	Three,
	All,
	Weakest
};

// What a card's attack or skill does, as its text says.
struct Technique
{
	struct Extra
	{
		Touch touch;
		Whom whom;
		int amount = 0, turns = 1, chance = 100;
		bool onlyAfterHit = false; // nothing when everybody dodges
	};

	Aim aim = Aim::Front;
	int least = 0, most = 0; // percent of the attack; 0: no blow
	int moreOnCritical = 0, moreOnWeak = 0;
	bool strikesBack = false; // after a block
	std::vector<Extra> extras;

	Technique() = default;
	explicit Technique(const std::string &text);
};
}
