#pragma once

#include <stdexcept>
#include <string>
#include <vector>

#include "platform/base/Json.h"

// What is wrong with a row of a table.
struct BadRow : std::runtime_error
{
	using std::runtime_error::runtime_error;
};

// One record of a table file on its way into a struct. It is strict: a field that is missing, of another kind or out
// of its range ends the reading, and so does a field that nobody asked for.
class Row
{
public:
	explicit Row(Json &json);

	int number(const char *name, int low = INT32_MIN, int high = INT32_MAX);
	int numberOr(const char *name, int otherwise);
	double realOr(const char *name, double otherwise);
	bool flag(const char *name); // false when it is left out

	std::string text(const char *name); // never empty
	std::string textOr(const char *name, std::string otherwise = "");
	std::vector<std::string> texts(const char *name);

	// A list of numbers; `count` tells how many there must be, -1 any number.
	std::vector<int> numbers(const char *name, int count = -1);
	std::vector<int> numbersOrNone(const char *name);
	// A list of such lists.
	std::vector<std::vector<int>> tuples(const char *name, int width);

	// The field itself, taken out; null when it is left out.
	Json take(const char *name);

	// Ends the reading: nothing may be left over.
	void finish() const;

private:
	Json *find(const char *name);
	Json &need(const char *name);

	Json &json;
	size_t taken = 0;
};
