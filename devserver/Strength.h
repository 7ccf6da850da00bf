#pragma once

#include "Account.h"
#include "Economy.h"
#include "Talents.h"

#include "Game/tables/CardRecords.h"

namespace devserver {
// What can make a partner stronger, numbered as everywhere. Percentages count in hundredths.
enum Attribute
{
	Life = 1,
	Attack,
	Defence,
	Rage,
	LifePercent,
	AttackPercent,
	DefencePercent,
	Damage,
	DamagePercent,
	Guard,
	GuardPercent,
	IgnorePercent,
	Ignore,
	CriticalDamage,
	CriticalChance,
	Toughness,
	DodgeChance,
	Accuracy,
	BlockChance,
	Pierce,
	Drain,
	DrainPercent,
	ReflectPercent,
	Reflect,
	CarePercent,
	Care,
	CaredPercent,
	Cared,
	PairSkillChance = 30,
	attributes = 33
};

// What a partner takes into a battle.
struct Strength
{
	Stats stats;
	std::array<int, attributes> gifts{};
	Talents talents{};

	int power() const { return stats.hp / 5 + stats.att + stats.def; }

	// Adds what a talent or a bond says: "暴击率+5%". False when it says something that no rule knows.
	bool add(const std::string &text);
};

// A bond counts when everybody whom it names fights or cheers.
bool isTogether(const Account &account, int bond);

// The same for any bond of a card, in their order; those with a treasure or a weapon count while he wears it.
bool holds(const Account &account, const Card &card, size_t bond);

// What a piece of gear adds.
Stats strengthOf(const Gear &gear);

// What a partner gains when he gets that close to the player.
AttributeValue giftOfCloseness(const CardCfg &card, int level);

// A card of an account with all that it wears, knows and is fond of.
Strength strengthOf(const Account &account, const Card &card);

// Somebody else's card: his strength is given, his talents are those of his advance.
Strength strengthOf(int cardId, const Stats &stats, int advance);
}
