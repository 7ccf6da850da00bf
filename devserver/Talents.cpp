/*
 * Turns the sentences of talents into reactions and fields of `Talents`. The table `phrases` leads
 * from a sentence, with # for a number and 【】 for a name, to a function that gets the numbers and
 * names in the order in which they stand. `take` finds the longest run of clauses that the table
 * knows and calls its function once. Most functions come from templates whose parameters fix the
 * moment, the aim or the field, so where one fits, a new sentence takes just a line in the table.
 */
#include "Talents.h"

#include <algorithm>
#include <cmath>
#include <map>

using namespace devserver;

namespace {
using Moment = Talents::Moment;
using While = Talents::While;
using Numbers = std::vector<double>;
using Names = std::vector<std::string>;
using Phrase = void (*)(Talents &, const Numbers &, const Names &);

// The least and the most are the same, so the blow has one percentage; a fraction is cut off.
Technique blow(Aim aim, double percent)
{
	Technique technique;
	technique.aim = aim;
	technique.least = technique.most = int(percent);
	return technique;
}

// Carries a single extra. Unless told otherwise it lasts one turn and is certain.
Technique help(Touch touch, Whom whom, double amount, double turns = 1, double chance = 100)
{
	Technique technique;
	technique.extras = {{touch, whom, int(amount), int(turns), int(chance)}};
	return technique;
}

// Something for somebody, with its amount.
template <Moment moment, Touch touch, Whom whom> void gives(Talents &has, const Numbers &numbers, const Names &)
{
	has.reactions.push_back({moment, help(touch, whom, numbers[0])});
}

// With some chance a state for the others, for some rounds.
template <Moment moment> void hinders(Talents &has, const Numbers &numbers, const Names &names)
{
	// The sentence names the chance before the rounds, but `help` wants the turns first, hence
	// numbers[1] before numbers[0]. A state that `stateNamed` doesn't know adds no reaction,
	// though the clauses count as understood.
	if (auto state = stateNamed(names[0]))
		has.reactions.push_back({moment, help(*state, Whom::Targets, 0, numbers[1], numbers[0])});
}

// With some chance one more blow.
template <Moment moment, Aim aim> void strikesAgain(Talents &has, const Numbers &numbers, const Names &)
{
	// The chance belongs to the reaction and not to the blow: 30 and 80 in the sentence make a
	// blow of 80 percent that comes with a chance of 30.
	has.reactions.push_back({moment, blow(aim, numbers[1]), int(numbers[0])});
}

// A last blow.
template <Aim aim> void strikesFalling(Talents &has, const Numbers &numbers, const Names &names)
{
	Technique last = blow(aim, numbers[0]);
	// The short sentences have no name and one number, so numbers[1] and numbers[2] may be read
	// only when there is a name. They hold the chance and the rounds.
	if (auto state = names.empty() ? std::nullopt : stateNamed(names[0]))
		last.extras = {{*state, Whom::Targets, 0, int(numbers[2]), int(numbers[1])}};
	has.reactions.push_back({Moment::Falls, last});
}

template <While when> void harder(Talents &has, const Numbers &numbers, const Names &)
{
	// The last number is the increase. A threshold before it, as in 对生命不高于#%的目标, isn't stored:
	// `when` alone stands for the condition, and another threshold in the text changes nothing
	// here.
	has.harder.push_back({when, numbers.back()});
}

template <While when> void lighter(Talents &has, const Numbers &numbers, const Names &)
{
	has.lighter.push_back({when, numbers.back()});
}

void resists(Talents &has, const Numbers &, const Names &names)
{
	// Serves the sentences with one, two and four names alike.
	for (const std::string &name : names)
		if (auto state = stateNamed(name))
			has.immune.insert(*state);
}

// Passes over the numbers, so the life below which somebody awakens isn't taken from the text.
template <bool Talents::*promise> void is(Talents &has, const Numbers &, const Names &) { has.*promise = true; }
template <int Talents::*promise, int times> void counts(Talents &has, const Numbers &numbers, const Names &)
{
	// Adds to what is there, so several talents sum up. With `times` 100 a share of 25% becomes
	// 2500; rounds and chances use 1 and stay as they are.
	has.*promise += int(std::lround(numbers[0] * times));
}

// Grants striking back as well as its aim; a later talent replaces the aim of an earlier one.
template <Aim aim> void strikesBackAt(Talents &has, const Numbers &, const Names &)
{
	has.strikesBack = true;
	has.strikesBackAt = aim;
}

// Keys must match the joined clauses letter for letter, with the Chinese comma between them.
const std::map<std::string, Phrase> phrases = {
	{"上场后的第一回合，造成的伤害提高#%", harder<While::FirstRound>},
	{"自身生命每损失#%，造成的伤害提高#%", harder<While::EachTenthLost>},
	{"自身生命高于目标时，造成的伤害提高#%", harder<While::Stronger>},
	{"自身生命低于目标时，造成的伤害提高#%", harder<While::Weaker>},
	{"对怒气不高于#%的目标，造成的伤害提高#%", harder<While::OtherIsCalm>},
	{"对生命不高于#%的目标，造成的伤害提高#%", harder<While::OtherIsHurt>},
	{"对【】的目标，造成的伤害提高#%",
	 [](Talents &has, const Numbers &numbers, const Names &names) {
		 if (auto state = stateNamed(names[0]))
			 has.harder.push_back({While::OtherIs, numbers[0], *state});
	 }},
	{"上场后的第一回合，受到的伤害降低#%", lighter<While::FirstRound>},
	{"自身生命每损失#%，受到的伤害降低#%", lighter<While::EachTenthLost>},
	{"自身生命高于攻击者时，受到的伤害降低#%", lighter<While::Stronger>},
	{"自身生命低于攻击者时，受到的伤害降低#%", lighter<While::Weaker>},

	{"受到攻击时，有#%几率使攻击者【】#回合", hinders<Moment::IsStruck>},
	{"受到普通攻击时，有#%几率使攻击者【】#回合", hinders<Moment::IsStruckPlainly>},
	{"普通攻击和技能攻击有#%几率使目标【】#回合", hinders<Moment::Strikes>},
	{"怒气攻击后，目标无法受到治疗，持续#-#回合",
	 [](Talents &has, const Numbers &numbers, const Names &) {
		 // The text gives a range of rounds, and its second number is taken: 1-2 lasts 2.
		 has.reactions.push_back({Moment::UsesSkill, help(Touch::Uncared, Whom::Targets, 0, numbers[1])});
	 }},

	{"受到普通攻击时，夺走攻击者#%的怒气", gives<Moment::IsStruckPlainly, Touch::Steals, Whom::Targets>},
	{"反击时夺走目标#%的怒气",
	 [](Talents &has, const Numbers &numbers, const Names &names) {
		 // The theft happens when he strikes back, so the talent has to grant that too.
		 has.strikesBack = true;
		 gives<Moment::StrikesBack, Touch::Steals, Whom::Targets>(has, numbers, names);
	 }},
	{"攻击【】的目标时，夺走其#%的怒气",
	 [](Talents &has, const Numbers &numbers, const Names &names) {
		 // Always happens, with a chance of 100, but against a target in the named state.
		 has.reactions.push_back(
			 {Moment::Strikes, help(Touch::Steals, Whom::Targets, numbers[0]), 100, stateNamed(names[0])});
	 }},
	{"每击倒一名敌人，恢复自身#%的怒气", gives<Moment::Fells, Touch::Cheers, Whom::User>},
	{"每击倒一名敌人，恢复自身#%的生命", gives<Moment::Fells, Touch::Mends, Whom::User>},
	{"每次闪避后，其他同伴怒气提高#%", gives<Moment::Dodges, Touch::Cheers, Whom::Others>},

	{"普通攻击后，为自己恢复自身攻击#%的生命", gives<Moment::StrikesPlainly, Touch::Heals, Whom::User>},
	{"普通攻击后，为生命最少的同伴恢复自身攻击#%的生命", gives<Moment::StrikesPlainly, Touch::Heals, Whom::Weakest>},
	{"怒气攻击后，为我方全体恢复自身攻击#%的生命", gives<Moment::UsesSkill, Touch::Heals, Whom::OwnSide>},
	{"普通攻击将造成伤害的#%转为自身生命", counts<&Talents::drainsPlainly, 100>},
	{"怒气攻击将造成伤害的#%转为自身生命", counts<&Talents::drainsWithSkill, 100>},

	{"普通攻击后有#%几率追加一次单体攻击，造成自身攻击#%的伤害", strikesAgain<Moment::StrikesPlainly, Aim::Front>},
	{"怒气攻击后有#%几率追加一次单体攻击，造成自身攻击#%的伤害", strikesAgain<Moment::UsesSkill, Aim::Front>},
	{"怒气攻击后有#%几率追加一次全体攻击，造成自身攻击#%的伤害", strikesAgain<Moment::UsesSkill, Aim::All>},

	{"倒下时，对一名敌人造成自身攻击#%的伤害", strikesFalling<Aim::Front>},
	{"倒下时，对敌方全体造成自身攻击#%的伤害", strikesFalling<Aim::All>},
	{"倒下时对敌方全体造成自身攻击#%的伤害，并有#%几率使其【】#回合", strikesFalling<Aim::All>},
	{"倒下时，为生命最少的同伴恢复自身攻击#%的生命", gives<Moment::Falls, Touch::Heals, Whom::Weakest>},
	{"倒下时，为我方全体恢复自身攻击#%的生命", gives<Moment::Falls, Touch::Heals, Whom::OwnSide>},
	{"倒下时，我方全体怒气提高#%", gives<Moment::Falls, Touch::Cheers, Whom::OwnSide>},

	{"免疫所有减益效果", is<&Talents::immuneToAll>},
	{"免疫【】", resists},
	{"免疫【】和【】", resists},
	{"免疫【】、【】、【】和【】", resists},
	{"不会受到暴击", is<&Talents::neverCritical>},
	{"攻击不会被闪避", is<&Talents::neverDodged>},
	{"攻击时目标无法反击", is<&Talents::neverStruckBack>},
	{"怒气攻击后，必定闪避下一次攻击", is<&Talents::dodgesAfterSkill>},

	{"上场后的第一回合，攻击必定暴击",
	 [](Talents &has, const Numbers &, const Names &) { has.criticalRounds = std::max(has.criticalRounds, 1); }},
	{"上场后的前#回合，攻击必定暴击", counts<&Talents::criticalRounds, 1>},
	{"攻击时有#%几率进入兴奋，此后两次攻击必定暴击", counts<&Talents::excitement, 1>},

	{"格挡后的反击会波及目标所在一列", strikesBackAt<Aim::Column>},
	{"格挡后的反击会波及目标所在一排", strikesBackAt<Aim::Row>},
	{"格挡后的反击会波及敌方全体", strikesBackAt<Aim::All>},
	{"反击造成双倍伤害",
	 [](Talents &has, const Numbers &, const Names &) { has.strikesBack = has.strikesBackDouble = true; }},

	{"生命低于#%时进入觉醒形态", is<&Talents::awakens>},
	{"生命低于#%时，罩里的字浮出来，进入觉醒形态", is<&Talents::awakens>},
};
}

size_t Talents::take(const std::vector<Clause> &clauses, size_t from)
{
	// As many clauses as the longest key has; a longer key would never be found without raising
	// this.
	constexpr size_t longest = 3;
	Clause all;
	size_t understood = 0;
	Phrase says = nullptr;
	Clause what;
	// Goes on after a match, since a longer phrase may begin with a shorter one; the later match
	// replaces the earlier.
	for (size_t k = from; k < std::min(clauses.size(), from + longest); k++) {
		all.words += (k > from ? "，" : "") + clauses[k].words;
		all.numbers.insert(all.numbers.end(), clauses[k].numbers.begin(), clauses[k].numbers.end());
		all.names.insert(all.names.end(), clauses[k].names.begin(), clauses[k].names.end());
		if (auto phrase = phrases.find(all.words); phrase != phrases.end())
			understood = k - from + 1, says = phrase->second, what = all;
	}
	// Called after the search, so that a shorter phrase leaves no trace when a longer one wins.
	// Without a match nothing changes, and the 0 tells `Strength::add` to try its own table.
	if (says)
		says(*this, what.numbers, what.names);
	return understood;
}
