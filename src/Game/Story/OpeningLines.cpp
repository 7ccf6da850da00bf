/*
 * Reads the opening texts at the first call and keeps them; after a failed read both lists stay
 * empty.
 */
#include "Game/Story/OpeningLines.h"

#include "Game/Story/ContentScripts.h"

const OpeningLines &openingLines()
{
	static const auto read = readScriptFile<OpeningLines>("script/opening_lines.json", [](const Json &file) {
		OpeningLines lines;
		for (const Json &line : file.at("lines"))
			lines.lines.push_back(readDialogLine(line));
		lines.quips = file.at("quips").get<std::vector<std::string>>();
		return lines;
	});
	return read;
}
