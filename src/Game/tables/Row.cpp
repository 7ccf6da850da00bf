/*
 * Reads one JSON object field by field into plain C++ values and throws `BadRow` at the first that
 * doesn't fit. Look-ups go through `find`, which counts the fields it meets, and `finish` compares
 * that count with the size of the object. So a reader must ask for a field once only and call
 * `finish` last. Texts are moved out of the JSON, which is used up by the reading.
 */
#include "Game/tables/Row.h"

namespace {
std::string quoted(const char *name) { return "\"" + std::string(name) + "\""; }

int toNumber(const Json &value, const char *name)
{
	if (!value.is_number_integer())
		throw BadRow(quoted(name) + " is not a whole number");
	// Read in 64 bits, so that 2147483648 is still seen as too large and isn't cut down to an int
	// first.
	auto number = value.get<int64_t>();
	if (number < INT32_MIN || number > INT32_MAX)
		throw BadRow(quoted(name) + " is too large");
	return int(number);
}

// Moves the text out instead of copying it; the element stays in the JSON but has lost its
// content.
std::string toText(Json &value, const char *name)
{
	if (!value.is_string())
		throw BadRow(quoted(name) + " is not a text");
	return std::move(value.get_ref<std::string &>());
}

std::vector<int> toNumbers(const Json &value, const char *name)
{
	if (!value.is_array())
		throw BadRow(quoted(name) + " is not a list");
	std::vector<int> numbers;
	numbers.reserve(value.size());
	for (const Json &element : value)
		numbers.push_back(toNumber(element, name));
	return numbers;
}
}

Row::Row(Json &json) : json(json)
{
	if (!json.is_object())
		throw BadRow("not a record");
}

Json *Row::find(const char *name)
{
	auto found = json.find(name);
	if (found == json.end())
		return nullptr;
	// Counts look-ups, not names: asking twice for one field would count it twice and upset the
	// comparison in `finish`.
	taken++;
	return &*found;
}

Json &Row::need(const char *name)
{
	if (Json *value = find(name))
		return *value;
	throw BadRow(quoted(name) + " is missing");
}

int Row::number(const char *name, int low, int high)
{
	int value = toNumber(need(name), name);
	if (value < low || value > high)
		throw BadRow(quoted(name) + " is " + std::to_string(value) + ", not from " + std::to_string(low) + " to " +
					 std::to_string(high));
	return value;
}

// The fallback is for a missing field only; one that is there with another kind still throws.
int Row::numberOr(const char *name, int otherwise)
{
	Json *value = find(name);
	return value ? toNumber(*value, name) : otherwise;
}

double Row::realOr(const char *name, double otherwise)
{
	Json *value = find(name);
	if (!value)
		return otherwise;
	// Whole numbers pass too, so a scale may be written as 1 or as 1.5.
	if (!value->is_number())
		throw BadRow(quoted(name) + " is not a number");
	return value->get<double>();
}

bool Row::flag(const char *name)
{
	Json *value = find(name);
	if (value && !value->is_boolean())
		throw BadRow(quoted(name) + " is not true or false");
	return value && value->get<bool>();
}

std::string Row::text(const char *name)
{
	std::string value = toText(need(name), name);
	if (value.empty())
		throw BadRow(quoted(name) + " is empty");
	return value;
}

std::string Row::textOr(const char *name, std::string otherwise)
{
	Json *value = find(name);
	return value ? toText(*value, name) : otherwise;
}

std::vector<std::string> Row::texts(const char *name)
{
	Json &value = need(name);
	if (!value.is_array())
		throw BadRow(quoted(name) + " is not a list");
	std::vector<std::string> list;
	for (Json &element : value)
		list.push_back(toText(element, name));
	return list;
}

std::vector<int> Row::numbers(const char *name, int count)
{
	std::vector<int> list = toNumbers(need(name), name);
	// A negative `count` switches the test off.
	if (count >= 0 && int(list.size()) != count)
		throw BadRow(quoted(name) + " holds " + std::to_string(list.size()) + " numbers, not " + std::to_string(count));
	return list;
}

std::vector<int> Row::numbersOrNone(const char *name)
{
	Json *value = find(name);
	return value ? toNumbers(*value, name) : std::vector<int>();
}

std::vector<std::vector<int>> Row::tuples(const char *name, int width)
{
	std::vector<std::vector<int>> list;
	Json *value = find(name);
	if (!value)
		return list;
	if (!value->is_array())
		throw BadRow(quoted(name) + " is not a list");
	for (const Json &element : *value) {
		list.push_back(toNumbers(element, name));
		// With width 2, [[1,2],[3]] fails at the second list; a missing field gave an empty result
		// above.
		if (int(list.back().size()) != width)
			throw BadRow(quoted(name) + " holds a list that is not " + std::to_string(width) + " long");
	}
	return list;
}

Json Row::take(const char *name)
{
	Json *value = find(name);
	// The key stays behind with a null value, so the size that `finish` looks at doesn't change.
	return value ? std::move(*value) : Json();
}

void Row::finish() const
{
	// An object of five fields of which four were asked for ends here.
	if (taken != json.size())
		throw BadRow("holds a field that is unknown here");
}
