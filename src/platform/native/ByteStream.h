#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

// Reads the body of a message or a small file: little-endian numbers and texts, in the order in which they were
// written. It remembers its first failure: from then on every read gives 0 or "", so a whole record can be read
// first and `ok()` asked once at its end.
//
//     int level = in.i();
//     std::vector<Card> cards = in.list(in.count(), readCard);
//     if (!in.ok())
//         return; // damaged: change nothing
class ByteReader
{
public:
	explicit ByteReader(std::string bytes) : bytes(std::move(bytes)) {}

	// The next whole number of 32 bits, with its sign.
	int i();

	// The next whole number of 16 bits, with its sign.
	int h();

	// The next byte, 0 to 255.
	int b();

	// The next text, as UTF-8 whatever the sender used.
	std::string s();

	// The length of a list that follows, sent as 32 bits, as 16 or as one byte. A list can't have more entries than
	// there are bytes left: such a length, or a negative one, is a failure and gives 0.
	int count() { return checked(i()); }
	int shortCount() { return checked(h()); }
	int byteCount() { return checked(b()); }

	// Reads `count` entries with `read(ByteReader &)` and ends early at a failure.
	template <typename Read> auto list(int count, Read read)
	{
		std::vector<decltype(read(*this))> entries;
		for (; count > 0 && ok(); count--)
			entries.push_back(read(*this));
		return entries;
	}

	// Whether everything so far could be read.
	bool ok() const { return !failed; }

	// Makes everything that follows read as 0 and "": for a value that can't be right.
	void fail() { failed = true; }

	// How many bytes were not read yet.
	size_t left() const { return failed ? 0 : bytes.size() - position; }

private:
	uint32_t number(size_t width);
	int checked(int count);

	std::string bytes;
	size_t position = 0;
	bool failed = false;
};

// Builds the body of a message or a small file, in the form that ByteReader reads:
//
//     ByteWriter().i(guid).b(kind).s(name).bytes
class ByteWriter
{
public:
	// Appends a whole number of 32 bits.
	ByteWriter &i(int64_t value) { return number(value, 4); }

	// Appends a whole number of 16 bits.
	ByteWriter &h(int64_t value) { return number(value, 2); }

	// Appends a byte.
	ByteWriter &b(int64_t value) { return number(value, 1); }

	// Appends a text.
	ByteWriter &s(std::string_view text);

	// Everything written so far.
	std::string bytes;

private:
	ByteWriter &number(int64_t value, int width);
};
