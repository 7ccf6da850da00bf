#pragma once

#include "platform/native/ByteStream.h"

#include <variant>

// A list of numbers and texts that travels inside messages. The server's two-button board brings two of them and sends
// one back, unchanged, as the body of the request behind the button.
class Agreement
{
public:
	void addInt(int value) { entries.push_back({intType, value}); }
	void addString(std::string value) { entries.push_back({stringType, std::move(value)}); }

	// The entry at that place, counted from 1; 0 or "" when there is none of that kind.
	int getInt(int place) const;
	std::string getString(int place) const;

	bool empty() const { return entries.empty(); }

private:
	friend Agreement readAgreement(ByteReader &in);
	friend void writeAgreement(ByteWriter &out, const Agreement &agreement);

	static constexpr int intType = 1;
	static constexpr int stringType = 2;

	struct Entry
	{
		int type;
		std::variant<std::monostate, int, std::string> value; // nothing for a type that isn't known
	};
	std::vector<Entry> entries;
};

// None and an empty one look the same on the way: a count of 0.
Agreement readAgreement(ByteReader &in);
void writeAgreement(ByteWriter &out, const Agreement &agreement);
