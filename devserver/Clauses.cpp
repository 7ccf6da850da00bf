/*
 * Walks through a text once and sorts it into clauses, moving names and numbers into lists and
 * leaving marks in the words.
 */
#include "Clauses.h"

#include <cctype>
#include <cstdlib>

using namespace devserver;

std::vector<Clause> devserver::clausesOf(const std::string &text)
{
	std::vector<Clause> clauses(1);
	for (size_t at = 0; at < text.size();) {
		// Each sign looked for takes three bytes in UTF-8, hence the steps of 3.
		auto comes = [&](std::string_view sign) { return text.compare(at, sign.size(), sign) == 0; };
		// An unclosed bracket reaches to the end of the text.
		auto until = [&](std::string_view sign) { return std::min(text.find(sign, at), text.size()); };
		Clause &clause = clauses.back();
		if (comes("，") || comes("。")) {
			clauses.emplace_back();
			at += 3;
		} else if (comes("（")) {
			at = until("）") + 3;
		} else if (comes("【")) {
			size_t end = until("】");
			clause.names.push_back(text.substr(at + 3, end - at - 3));
			clause.words += "【】";
			at = end + 3;
		} else if (std::isdigit(static_cast<unsigned char>(text[at]))) {
			char *end = nullptr;
			// strtod takes "1.5" as one number; of "25%" the sign stays in the words.
			clause.numbers.push_back(std::strtod(text.c_str() + at, &end));
			clause.words += "#";
			at = size_t(end - text.c_str());
		} else {
			clause.words += text[at++];
		}
	}
	// Names and numbers leave marks, so a clause without words held neither.
	std::erase_if(clauses, [](const Clause &clause) { return clause.words.empty(); });
	return clauses;
}
