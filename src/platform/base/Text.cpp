/*
 * Decodes, cuts, builds and converts UTF-8. Counting, cutting and checking all rest on
 * `takeCharacter`, which takes at least one byte at each call, so their loops come to an end. It
 * reads the first byte unasked: the text must not be empty.
 */
#include "platform/base/Text.h"

#include <algorithm>
#include <iconv.h>

char32_t takeCharacter(std::string_view &text)
{
	auto first = static_cast<unsigned char>(text[0]);
	// 0 stands for a byte that can't begin a character: one from the middle of a character, C0,
	// C1, or F5 and above.
	int length = first < 0x80					 ? 1
				 : first >= 0xC2 && first < 0xE0 ? 2
				 : first >= 0xE0 && first < 0xF0 ? 3
				 : first >= 0xF0 && first < 0xF5 ? 4
												 : 0;
	if (length == 0 || size_t(length) > text.size()) {
		text.remove_prefix(1);
		return 0xFFFD;
	}
	// Strips the length marks from the first byte: for three bytes the mask is 0F, so E4 leaves 4.
	char32_t character = length == 1 ? first : first & (0x7F >> length);
	for (int i = 1; i < length; i++) {
		auto next = static_cast<unsigned char>(text[i]);
		if ((next & 0xC0) != 0x80) {
			// Only the first byte goes, as the one that didn't fit may begin a good character.
			text.remove_prefix(1);
			return 0xFFFD;
		}
		character = character << 6 | (next & 0x3F);
	}
	static const char32_t smallest[] = {0, 0, 0x80, 0x800, 0x10000};
	// Refuses characters written longer than needed, such as E0 80 80, which comes to 0 where
	// three bytes must give at least 800 hex, and also surrogates and what lies beyond Unicode.
	if (character < smallest[length] || character > 0x10FFFF || (character >= 0xD800 && character < 0xE000)) {
		text.remove_prefix(1);
		return 0xFFFD;
	}
	text.remove_prefix(length);
	return character;
}

int countCharacters(std::string_view text)
{
	int count = 0;
	for (; !text.empty(); count++)
		takeCharacter(text);
	return count;
}

std::string firstCharacters(std::string_view text, int count)
{
	std::string_view rest = text;
	while (count-- > 0 && !rest.empty())
		takeCharacter(rest);
	return std::string(text.substr(0, text.size() - rest.size()));
}

void replaceAll(std::string &text, std::string_view from, std::string_view to)
{
	for (size_t at = 0; (at = text.find(from, at)) != std::string::npos; at += to.size())
		text.replace(at, from.size(), to);
}

std::string oneLine(std::string text)
{
	std::ranges::replace(text, '\n', ' ');
	return text;
}

void appendCharacter(std::string &text, char32_t character)
{
	if (character < 0x80) {
		text += char(character);
	} else if (character < 0x800) {
		text += char(0xC0 | character >> 6);
		text += char(0x80 | (character & 0x3F));
	} else if (character < 0x10000) {
		text += char(0xE0 | character >> 12);
		text += char(0x80 | (character >> 6 & 0x3F));
		text += char(0x80 | (character & 0x3F));
	} else {
		text += char(0xF0 | character >> 18);
		text += char(0x80 | (character >> 12 & 0x3F));
		text += char(0x80 | (character >> 6 & 0x3F));
		text += char(0x80 | (character & 0x3F));
	}
}

bool isUtf8(std::string_view text)
{
	while (!text.empty()) {
		// A U+FFFD that really stands in the text is no damage, though it decodes to the same
		// value.
		bool written = text.starts_with("\xEF\xBF\xBD");
		if (takeCharacter(text) == 0xFFFD && !written)
			return false;
	}
	return true;
}

std::string toUtf8(std::string text)
{
	if (isUtf8(text))
		return text;
	iconv_t converter = iconv_open("UTF-8//TRANSLIT", "GBK");
	// Without a converter the text comes back as it was.
	if (converter == iconv_t(-1))
		return text;
	std::string result(text.size() * 2 + 4, '\0');
	char *from = text.data(), *to = result.data();
	size_t left = text.size(), room = result.size();
	// `iconv` stops where it can't go on and leaves the pointers there. One byte then becomes a
	// question mark, and the next call starts behind it.
	while (left > 0 && iconv(converter, &from, &left, &to, &room) == size_t(-1) && left > 0 && room > 0) {
		from++, left--; // a damaged byte is left out
		*to++ = '?', room--;
	}
	iconv_close(converter);
	result.resize(result.size() - room);
	return result;
}
