/*
 * Keeps a map from key to a number, a text or nothing, and moves it to and from one file. Loading
 * fills the map once; getters and setters then work in memory until a save writes the whole map
 * back. The first load clears the map, so values set before it are lost.
 */
#include "Game/UserOption.h"

#include "platform/native/Files.h"
#include "platform/native/SealedText.h"

#include <map>
#include <variant>

namespace {
using Value = std::variant<std::monostate, int, std::string>;
enum Tag
{
	// These numbers stand in the saved file, so they must keep their meaning for old files to stay
	// readable.
	wholeNumber = 1,
	text = 2,
	nothing = 3
};

std::map<std::string, Value> options;
bool loaded = false;

constexpr const char *sealedKey = "password";

std::string filePath() { return VogFileUtils::getWritablePath() + "UserOption.data"; }

// One entry; what was cut off in the middle of it is left out.
bool readEntry(ByteReader &in)
{
	std::string key = in.s();
	int tag = in.b();
	Value value;
	if (tag == wholeNumber)
		value = in.i();
	else if (tag == text)
		value = in.s();
	if (!in.ok())
		return false;
	if (auto *sealed = std::get_if<std::string>(&value); sealed && key == sealedKey) {
		auto opened = unsealText(*sealed);
		// A text that can't be unsealed becomes nothing and is dropped below, so the getter gives
		// its standard value.
		value = opened ? Value(*opened) : Value();
	}
	if (value.index() != 0)
		options[key] = std::move(value);
	return true;
}
}

bool hasUserOption(const std::string &key)
{
	auto found = options.find(key);
	return found != options.end() && found->second.index() != 0;
}

int getUserOption(const std::string &key, int standard)
{
	auto found = options.find(key);
	const int *value = found == options.end() ? nullptr : std::get_if<int>(&found->second);
	return value ? *value : standard;
}

std::string getUserOption(const std::string &key, const char *standard)
{
	auto found = options.find(key);
	const std::string *value = found == options.end() ? nullptr : std::get_if<std::string>(&found->second);
	return value ? *value : standard;
}

void setUserOption(const std::string &key, int value) { options[key] = value; }
void setUserOption(const std::string &key, const std::string &value) { options[key] = value; }
// The key stays in the map without a value: it is saved with the tag `nothing`, and the next load
// leaves it out.
void forgetUserOption(const std::string &key) { options[key] = std::monostate(); }

void saveUserOption()
{
	ByteWriter out;
	out.i(int64_t(options.size()));
	for (auto &[key, value] : options) {
		out.s(key);
		if (auto *number = std::get_if<int>(&value))
			out.b(wholeNumber).i(*number);
		else if (auto *words = std::get_if<std::string>(&value))
			out.b(text).s(key == sealedKey ? sealText(*words) : *words);
		else
			out.b(nothing);
	}
	VogFileUtils::saveOutputstreamToFile(filePath(), out);
}

void loadUserOption()
{
	if (std::exchange(loaded, true))
		return;
	options.clear();
	auto file = VogFileUtils::loadOutputstreamToFile(filePath());
	if (!file)
		return;
	// Stops at the first broken entry and keeps those before it: of 5 entries with the third cut
	// off, two remain.
	for (int count = file->i(); count > 0 && readEntry(*file); count--)
		;
}

void resetUserOptions()
{
	options.clear();
	loaded = false;
}
