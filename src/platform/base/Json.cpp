/*
 * Reads JSON from a file or a text and turns a parse error into a log line and an empty result, so
 * callers test for a value instead of catching.
 */
#include "platform/base/Json.h"

#include "platform/base/Log.h"

#include <fstream>
#include <sstream>

std::optional<Json> parseJson(std::string_view text, const std::string &name)
{
	try {
		return Json::parse(text);
	} catch (const Json::parse_error &fault) {
		// Kept within the text, since the line breaks are counted up to here.
		size_t end = std::min(fault.byte, text.size());
		auto line = 1 + std::count(text.begin(), text.begin() + end, '\n');
		logLine(name + ":" + std::to_string(line) + ": " + fault.what());
		return {};
	}
}

std::optional<Json> readJson(const std::string &path)
{
	std::ifstream file(path, std::ios::binary);
	if (!file) {
		logLine(path + ": no such file");
		return {};
	}
	std::ostringstream text;
	text << file.rdbuf();
	return parseJson(text.view(), path);
}
