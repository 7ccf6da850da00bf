#pragma once

#include "Clauses.h"
#include "Technique.h"

#include <optional>
#include <set>

namespace devserver {
// What talents promise beyond plain numbers.
struct Talents
{
	// Something that somebody does by himself when something happens.
	enum class Moment
	{
		Strikes, // the others: whom he hit
		StrikesPlainly,
		UsesSkill,
		Fells, // somebody
		Falls, // himself
		Dodges,
		StrikesBack,
		IsStruck, // the other: who struck him
		IsStruckPlainly
	};
	struct Reaction
	{
		Moment moment;
		Technique does;
		int chance = 100;
		std::optional<Touch> onlyAt = {}; // others in that state
	};
	std::vector<Reaction> reactions;

	// Percent by which blows are harder, or lighter for who is hit, while something is so.
	enum class While
	{
		FirstRound,
		EachTenthLost, // of his life
		Stronger,	   // has more life left than the other
		Weaker,
		OtherIsCalm, // half of his rage at most
		OtherIsHurt, // half of his life at most
		OtherIs		 // in a certain state
	};
	struct Edge
	{
		While when;
		double percent;
		Touch state = Touch::Heals;
	};
	std::vector<Edge> harder, lighter;

	std::set<Touch> immune;
	bool immuneToAll = false;
	bool neverCritical = false; // is never hit so
	bool neverDodged = false, neverStruckBack = false;
	bool awakens = false; // below half of his life
	bool dodgesAfterSkill = false;
	int criticalRounds = 0;						// the first ones, in which every blow is critical
	int excitement = 0;							// chance in percent that the next two are
	int drainsPlainly = 0, drainsWithSkill = 0; // hundredths of the damage

	// Counter-blows: who blocks may strike back.
	bool strikesBack = false, strikesBackDouble = false;
	Aim strikesBackAt = Aim::Front;

	// Takes what the clauses from there on promise, and tells how many it has understood.
	size_t take(const std::vector<Clause> &clauses, size_t from);
};
}
