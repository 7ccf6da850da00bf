#pragma once

#include <string>
#include <vector>

namespace devserver {
// One clause of what a card, a talent or a bond says about itself. "并有25%几率使其【流血】2回合" has the words
// "并有#%几率使其【】#回合", the numbers 25 and 2 and the name 流血. The rules go by these texts, so that everything
// does what it promises.
struct Clause
{
	std::string words;
	std::vector<double> numbers;
	std::vector<std::string> names;
};

// The clauses of a text, without what stands in brackets.
std::vector<Clause> clausesOf(const std::string &text);
}
