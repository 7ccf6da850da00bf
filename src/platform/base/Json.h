#pragma once

#include <optional>
#include <string>

#include <nlohmann/json.hpp>

using Json = nlohmann::json;

// Reads a JSON file. A file that is missing or doesn't parse gives nothing and a log line with file and place.
std::optional<Json> readJson(const std::string &path);

// The same for a text that came from elsewhere; `name` stands in the log line.
std::optional<Json> parseJson(std::string_view text, const std::string &name);
