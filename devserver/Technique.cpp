/*
 * Turns the text of a card into numbers that a battle can use. The constructor cuts the text into
 * clauses and looks up the words of each in a table, whose entry then writes into the Technique:
 * the blow, a bonus or one more extra. Clauses work in the order of the text, since some of them
 * continue or change the extra that was added last. Words that the table lacks are logged and
 * skipped, and the rest still counts.
 */
#include "Technique.h"

#include "Clauses.h"
#include "platform/base/Log.h"

#include <map>

using namespace devserver;

namespace {
using Extra = Technique::Extra;
using Phrase = void (*)(Technique &says, const Clause &clause);
constexpr int untilUsed = 100; // turns: more than a battle has

// A blow against somebody.
template <Aim aim> void strikes(Technique &says, const Clause &clause)
{
	// There is room for one blow: a second such clause would overwrite the first. 90%-110% gives
	// least 90 and most 110.
	says.aim = aim;
	says.least = int(clause.numbers[0]);
	says.most = int(clause.numbers[1]);
}

// Something for somebody, with its amount if it has one.
template <Touch touch, Whom whom> void gives(Technique &says, const Clause &clause)
{
	says.extras.push_back({touch, whom, clause.numbers.empty() ? 0 : int(clause.numbers[0])});
}

// Something more for those whom the clause before was about.
template <Touch touch> void adds(Technique &says, const Clause &clause)
{
	// The last extra tells whom the clause before was about. After a healing for Whom::Weakest,
	// the cleansing goes to Whom::Weakest too.
	Whom whom = says.extras.empty() ? Whom::Targets : says.extras.back().whom;
	says.extras.push_back({touch, whom, clause.numbers.empty() ? 0 : int(clause.numbers[0])});
}

void hinders(Technique &says, const Clause &clause)
{
	// The text names the chance first, but Extra wants the turns before it: 30% for 2 turns
	// becomes turns 2, chance 30. A name that stands for no state adds nothing.
	if (auto state = stateNamed(clause.names[0]))
		says.extras.push_back({*state, Whom::Targets, 0, int(clause.numbers[1]), int(clause.numbers[0])});
}

void lasts(Technique &says, const Clause &clause)
{
	if (!says.extras.empty())
		says.extras.back().turns = int(clause.numbers[0]);
}

// A key must match all the words of a clause, with # where a number stood. The empty entries are
// lead-ins whose number comes with the next clause; without an entry they would be logged as
// unknown.
const std::map<std::string, Phrase> phrases = {
	{"对目标造成#%-#%伤害", strikes<Aim::Front>},
	{"对面前的敌人造成#%-#%伤害", strikes<Aim::Front>},
	{"对目标所在一列造成#%-#%伤害", strikes<Aim::Column>},
	{"对目标所在一排造成#%-#%伤害", strikes<Aim::Row>},
	{"对随机三名敌人造成#%-#%伤害", strikes<Aim::Three>},
	{"对敌方全体造成#%-#%伤害", strikes<Aim::All>},
	{"对生命最低的敌人造成#%-#%伤害", strikes<Aim::Weakest>},

	{"暴击时多造成#%伤害", [](Technique &says, const Clause &clause) { says.moreOnCritical = int(clause.numbers[0]); }},
	{"对残血目标更狠", [](Technique &, const Clause &) {}},
	{"伤害提高#%", [](Technique &says, const Clause &clause) { says.moreOnWeak = int(clause.numbers[0]); }},
	{"格挡后必定反击一次", [](Technique &says, const Clause &) { says.strikesBack = true; }},

	{"并有#%几率使其【】#回合", hinders},
	{"并使目标攻击降低#%", gives<Touch::Weakened, Whom::Targets>},
	{"并嘲讽目标#回合",
	 [](Technique &says, const Clause &clause) {
		 // The number means turns here, while gives would store it as the amount.
		 says.extras.push_back({Touch::Taunted, Whom::Targets, 0, int(clause.numbers[0])});
	 }},
	{"并夺取目标#%怒气", gives<Touch::Steals, Whom::Targets>},
	{"持续#回合", lasts},

	{"命中后自己恢复攻击#%的生命",
	 [](Technique &says, const Clause &clause) {
		 gives<Touch::Heals, Whom::User>(says, clause);
		 says.extras.back().onlyAfterHit = true;
	 }},
	{"为生命最少的同伴恢复相当于自身攻击#%的生命", gives<Touch::Heals, Whom::Weakest>},
	{"并为生命最少的同伴恢复攻击#%的生命", gives<Touch::Heals, Whom::Weakest>},
	{"为我方全体恢复相当于自身攻击#%的生命", gives<Touch::Heals, Whom::OwnSide>},
	{"并为我方全体恢复攻击#%的生命", gives<Touch::Heals, Whom::OwnSide>},
	{"并解除一个负面状态", adds<Touch::Cleanses>},
	{"并使其下次受到的治疗提高#%",
	 [](Technique &says, const Clause &clause) {
		 adds<Touch::Cared>(says, clause);
		 // adds has just pushed this extra, so back() is the right one. The default would be a
		 // single turn.
		 says.extras.back().turns = untilUsed;
	 }},

	{"并为自己积攒#%怒气", gives<Touch::Cheers, Whom::User>},
	{"并为其增加#%怒气", adds<Touch::Cheers>},
	{"并为我方全体增加#%怒气", gives<Touch::Cheers, Whom::OwnSide>},

	{"自己获得一层护盾", [](Technique &, const Clause &) {}},
	{"可抵挡相当于生命#%的伤害", gives<Touch::Shielded, Whom::User>},
	{"并使自己受到的伤害降低#%", gives<Touch::Guarded, Whom::User>},
	{"并使我方全体受到的伤害降低#%", gives<Touch::Guarded, Whom::OwnSide>},
	{"并使我方全体攻击提高#%", gives<Touch::Fierce, Whom::OwnSide>},
};
}

std::optional<Touch> devserver::stateNamed(const std::string &name)
{
	static const std::map<std::string, Touch> states = {
		{"眩晕", Touch::Stunned},  {"冰冻", Touch::Frozen},		{"魅惑", Touch::Charmed}, {"封技", Touch::Sealed},
		{"麻痹", Touch::Numb},	   {"封怒", Touch::Calmed},		{"燃烧", Touch::Burning}, {"中毒", Touch::Poisoned},
		{"流血", Touch::Bleeding}, {"降低怒气", Touch::Steals},
	};
	auto state = states.find(name);
	return state == states.end() ? std::nullopt : std::optional(state->second);
}

Technique::Technique(const std::string &text)
{
	for (const Clause &clause : clausesOf(text)) {
		auto phrase = phrases.find(clause.words);
		if (phrase == phrases.end())
			logLine("a card says what no rule knows: " + clause.words);
		else
			phrase->second(*this, clause);
	}
}
